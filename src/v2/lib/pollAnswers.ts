import type { PollResults } from '@/api/lessonPolls';
import { onMemberChange } from '@/services/auth';
import { deviceEvent } from '@/utils/deviceEvent';

export type PollAnswer = { lessonId: string; optionIndex: number; results?: PollResults };

/** One poll may be on screen in several places: an accepted answer reaches them all. */
export const POLL_ANSWER_EVENT = deviceEvent<PollAnswer>('poll_answer_submitted');

const published = new Map<string, PollAnswer>();
onMemberChange(() => published.clear());

export function publishPollAnswer(answer: PollAnswer) {
  published.set(answer.lessonId, answer);
  POLL_ANSWER_EVENT.emit(answer);
}

/** What was answered in this run; it holds over an older reading of the backend. */
export const getPublishedPollAnswer = (lessonId: string): PollAnswer | undefined => published.get(lessonId);

export const subscribeToPollAnswers = POLL_ANSWER_EVENT.listen;

type Totals = Pick<PollResults, 'counts' | 'total'>;

export const withOptimisticVote = <T extends Totals>(results: T | undefined, optionIndex: number) => {
  if (!results) return undefined;
  const counts = [...results.counts];
  counts[optionIndex] = (counts[optionIndex] ?? 0) + 1;
  return { ...results, counts, total: results.total + 1 };
};
