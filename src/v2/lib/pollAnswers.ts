import type { PollResults } from '@/api/lessonPolls';
import { currentUser } from '@/services/auth';
import { deviceEvent } from '@/utils/deviceEvent';

export type PollAnswer = { lessonId: string; optionIndex: number; results?: PollResults };

/** One poll may be on screen in several places: an accepted answer reaches them all. */
export const POLL_ANSWER_EVENT = deviceEvent<PollAnswer>('poll_answer_submitted');

let member: string | undefined;
const published = new Map<string, PollAnswer>();

/** One member's answers are not shown to the next. */
function syncUser() {
  const uid = currentUser()?.uid;
  if (uid !== member) published.clear();
  member = uid;
}

export function publishPollAnswer(answer: PollAnswer) {
  syncUser();
  published.set(answer.lessonId, answer);
  POLL_ANSWER_EVENT.emit(answer);
}

/** What was answered in this run; it holds over an older reading of the backend. */
export function getPublishedPollAnswer(lessonId: string): PollAnswer | undefined {
  syncUser();
  return published.get(lessonId);
}

export const subscribeToPollAnswers = POLL_ANSWER_EVENT.listen;

type Totals = Pick<PollResults, 'counts' | 'total'>;

export const withOptimisticVote = <T extends Totals>(results: T | undefined, optionIndex: number) => {
  if (!results) return undefined;
  const counts = [...results.counts];
  counts[optionIndex] = (counts[optionIndex] ?? 0) + 1;
  return { ...results, counts, total: results.total + 1 };
};
