import { useState } from 'react';

import { useKeptTexts } from '@/hooks/useKeptTexts';

/** An answer in the member's own words. A reload finds it as it was, until it is taken. */
export function useTypedAnswer(field: string) {
  const kept = useKeptTexts();
  const [text, setText] = useState(() => kept.read(field) ?? '');
  return {
    text,
    type(typed: string) {
      setText(typed);
      kept.keep(field, typed);
    },
    taken: () => kept.taken(field, text.trim()),
  };
}
