/*
 * Gives a list of sessions one view of the shared poll store: results are loaded or seeded into
 * it, votes go through `usePollVote`, and the getters read the state of the latest render.
 */
import { useState } from 'react';

import { useStore } from '@/utils/createStore';
import { lessonPolls } from './lessonPolls';
import { usePollVote } from './usePollVote';
import { useStable } from './useStable';

/** The polls of a list of sessions. The three operations keep their identity. */
export function useSessionPollAnswers() {
  const states = useStore(lessonPolls.store, (polls) => polls);
  const submitAnswer = useStable(usePollVote());
  const [fetchResults] = useState(() => {
    const asked = new Set<string>();
    return async (lessonId: string) => {
      // The id is noted before the load is awaited, so rows that ask at the same moment cause one
      // load.
      if (asked.has(lessonId)) return;
      asked.add(lessonId);
      await lessonPolls.load(lessonId);
    };
  });
  return {
    fetchResults,
    seedResults: lessonPolls.seed,
    submitAnswer,
    // The stored answer goes before the one still being sent; `??` keeps option 0, which `||`
    // would drop.
    getAnsweredOptionIndex: (lessonId: string) =>
      states[lessonId]?.answeredOptionIndex ?? states[lessonId]?.submittingOptionIndex,
    getLiveTotals(lessonId: string) {
      const results = states[lessonId]?.results;
      return results && { counts: results.counts, total: results.total };
    },
    isSubmitting: (lessonId: string) => !!states[lessonId]?.isSubmitting,
    getSubmittingOptionIndex: (lessonId: string) => states[lessonId]?.submittingOptionIndex,
  };
}
