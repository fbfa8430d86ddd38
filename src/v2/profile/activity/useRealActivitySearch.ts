import { useEffect, useState } from 'react';

import { searchJournalHistory, type JournalHistory } from '@/api/journal';
import { useLoad } from '@/hooks/useLoad';

const QUIET_MS = 400;
const NOTHING: JournalHistory = { notes: [], reflections: [] };

/** Searches once the member stops typing. Until then the last answer stays. */
export function useRealActivitySearch(query: string) {
  const wanted = query.trim();
  const [asked, setAsked] = useState('');
  const [held, setHeld] = useState(NOTHING);
  useEffect(() => {
    const timer = setTimeout(() => setAsked(wanted), wanted ? QUIET_MS : 0);
    return () => clearTimeout(timer);
  }, [wanted]);

  const { data, state, retry } = useLoad(asked || undefined, searchJournalHistory, asked);
  const isAnswered = wanted === asked && state !== 'loading';
  const hasError = !!wanted && isAnswered && state === 'failed';
  // If a search fails, the answer to an earlier one must not be shown for it, nor come back with the next one.
  const shown = !wanted || hasError ? NOTHING : (data ?? held);
  if (shown !== held) setHeld(shown);
  return { result: shown, isLoading: !!wanted && !isAnswered, hasError, retry };
}
