import { useEffect, useEffectEvent, useState } from 'react';

import type { QuestionAnswer } from '@/api/surveys/types';

/**
 * The text of a field that is recorded when it is left, also when that happens with the whole screen. It follows an
 * answer that changes elsewhere.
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

  return { text, setText, recordText: () => record(text) };
}
