import { useEffect, useEffectEvent, useState } from 'react';

import type { QuestionAnswer } from '@/api/surveys/types';

const PAUSE_MS = 500;

/**
 * The text of a field. It is recorded when the member pauses and when the field is left, also together with the whole
 * screen, and it follows an answer that changes elsewhere.
 */
export function useTypedText(answer: QuestionAnswer | undefined, record: (text: string) => void) {
  const stored = String(answer?.data ?? '');
  const [text, setText] = useState(stored);
  const [followed, setFollowed] = useState(stored);
  if (followed !== stored) {
    setFollowed(stored);
    if (stored) setText(stored);
  }

  const recordRest = useEffectEvent(() => {
    if (text !== stored) record(text);
  });
  useEffect(() => () => recordRest(), []);
  useEffect(() => {
    if (!text) return undefined;
    const timer = setTimeout(recordRest, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  return { text, setText, recordText: () => record(text) };
}
