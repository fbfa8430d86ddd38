import { useLessonPolls } from './useLessonPolls';
import { useStore } from '@/utils/createStore';

/** The polls of a list of sessions. The three operations keep their identity. */
export function useSessionPollAnswers() {
  const { store, fetchResults, seedResults, submitAnswer } = useLessonPolls();
  const states = useStore(store, (all) => all);
  return {
    fetchResults,
    seedResults,
    submitAnswer,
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
