import { useEffect, useEffectEvent, useState } from 'react';

import type { QuestionAnswer } from '@/api/surveys/types';
import { useKeptTexts } from '@/hooks/useKeptTexts';

const PAUSE_MS = 500;

/**
 * The text of a field. It is recorded when the member pauses and when the field is left, also together with the whole
 * screen, and it follows an answer that changes elsewhere. A reload in the middle of a word finds that word.
 */
export function useTypedText(
  field: string,
  answer: QuestionAnswer | undefined,
  onRecord: (text: string) => void,
) {
  const kept = useKeptTexts();
  const place = `survey/${field}`;
  const stored = String(answer?.data ?? '');
  const [text, setText] = useState(() => kept.read(place, stored) ?? stored);
  const [followed, setFollowed] = useState(stored);
  if (followed !== stored) {
    setFollowed(stored);
    if (stored) setText(stored);
  }

  function record() {
    onRecord(text);
    kept.taken(place, text.trim());
  }
  const recordRest = useEffectEvent(() => {
    if (text !== stored) record();
  });
  useEffect(() => () => recordRest(), []);
  useEffect(() => {
    if (!text) return undefined;
    const timer = setTimeout(recordRest, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  return {
    text,
    setText(typed: string) {
      setText(typed);
      kept.keep(place, typed, stored);
    },
    recordText: record,
  };
}
