import { executeCloudFunction } from '@/api';
import { PollSchema } from '@/api/lessons/schema';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { validateRecordObject } from '@/utils/validation';

/** The poll of a lesson as it stands. `counts` follows `options`. */
export type PollResults = {
  question: string;
  options: string[];
  counts: number[];
  total: number;
  /** Null: the member has not answered. Absent: not told. */
  myOptionIndex?: number | null;
};

async function ask(name: string, payload: { lessonId: string; optionIndex?: number }) {
  const answer = await executeCloudFunction<{ data?: PollResults | null }>(name, payload);
  if (!isProjectError(answer)) {
    const poll = answer?.data ?? undefined;
    return validateRecordObject(PollSchema, poll) ? poll : undefined;
  }
  log('[API]', `${name} error`, answer);
  return undefined;
}

/** Nothing for a lesson without a poll, and after a failure. */
export const getPollResults = async (lessonId?: string) =>
  lessonId ? ask('getPollResults', { lessonId }) : undefined;

/** Gives the poll with the vote in it, or nothing when the vote was not taken. */
export const submitPollAnswer = async (lessonId: string, optionIndex: number) =>
  lessonId && Number.isInteger(optionIndex) ? ask('submitPollAnswer', { lessonId, optionIndex }) : undefined;
