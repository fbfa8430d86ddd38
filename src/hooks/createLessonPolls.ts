import { getPollResults, submitPollAnswer, type PollResults } from '@/api/lessonPolls';
import type { LessonPoll } from '@/api/lessons/types';
import { createStore } from '@/utils/createStore';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import {
  getPublishedPollAnswer,
  publishPollAnswer,
  withOptimisticVote,
  type PollAnswer,
} from '@/v2/lib/pollAnswers';

export type PollState = {
  results?: PollResults;
  answeredOptionIndex?: number;
  isLoading?: boolean;
  isSubmitting?: boolean;
  /** The option that waits for its answer, while there are no results to show it in. */
  submittingOptionIndex?: number;
};

/**
 * The polls of one screen, by lesson. Whatever comes late is put where it belongs, also when the screen has gone on
 * to another lesson. `onRefused` tells of a vote that was not taken.
 */
export function createLessonPolls(onRefused: () => void) {
  const store = createStore<Record<string, PollState | undefined>>({});
  const asked = new Set<string>();
  const seeds = new Map<string, string>();

  const stateOf = (lessonId: string): PollState => store.get()[lessonId] ?? {};
  const change = (lessonId: string, fields: PollState) =>
    store.set({ [lessonId]: { ...stateOf(lessonId), ...fields } });

  function answerIn({ myOptionIndex }: PollResults, lessonId: string) {
    const held = stateOf(lessonId);
    if (held.isSubmitting || myOptionIndex === undefined) return held.answeredOptionIndex;
    return getPublishedPollAnswer(lessonId)?.optionIndex ?? myOptionIndex ?? undefined;
  }

  const apply = (lessonId: string, results: PollResults) =>
    change(lessonId, { results, answeredOptionIndex: answerIn(results, lessonId) });

  async function load(lessonId: string) {
    asked.add(lessonId);
    change(lessonId, {
      isLoading: true,
      answeredOptionIndex:
        getPublishedPollAnswer(lessonId)?.optionIndex ?? stateOf(lessonId).answeredOptionIndex,
    });
    const results = await getPollResults(lessonId);
    if (results) apply(lessonId, results);
    change(lessonId, { isLoading: false });
  }

  async function submitAnswer(lessonId: string, optionIndex: number) {
    const before = stateOf(lessonId);
    if (before.isSubmitting) return;
    const shown = withOptimisticVote(before.results, optionIndex);
    change(lessonId, {
      isSubmitting: true,
      ...(shown
        ? { results: shown, answeredOptionIndex: optionIndex }
        : { submittingOptionIndex: optionIndex }),
    });
    const results = await submitPollAnswer(lessonId, optionIndex);
    const { results: former, answeredOptionIndex } = before;
    change(lessonId, {
      isSubmitting: false,
      submittingOptionIndex: undefined,
      ...(results ? { results, answeredOptionIndex: optionIndex } : { results: former, answeredOptionIndex }),
    });
    if (!results) {
      onRefused();
      return;
    }
    publishPollAnswer({ lessonId, optionIndex, results });
    requestLevelRefresh();
  }

  return {
    store,
    load,
    submitAnswer,
    /** An answer given anywhere. */
    receive: ({ lessonId, optionIndex, results }: PollAnswer) =>
      change(lessonId, { answeredOptionIndex: optionIndex, ...(results && { results }) }),
    /** Once a lesson, also when it fails. */
    fetchResults: async (lessonId: string) => {
      if (!asked.has(lessonId)) await load(lessonId);
    },
    /** Takes a poll that came with its lesson, in place of a call of its own. */
    async seedResults(lessonId: string, poll: LessonPoll) {
      const { question = '', options = [], counts = [], total = 0, myOptionIndex } = poll;
      const seed = JSON.stringify([total, counts, myOptionIndex]);
      if (seeds.get(lessonId) === seed) return;
      seeds.set(lessonId, seed);
      asked.add(lessonId);
      // The caller may be drawing just now.
      await Promise.resolve();
      apply(lessonId, { question, options, counts, total, myOptionIndex });
    },
  };
}
