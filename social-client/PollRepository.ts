import { answer, done } from './core/ask';
import { openOne } from './core/queries';
import { toPoll } from './core/records';
import type { One, Poll } from './types';

export const PollRepository = {
  getPoll: (pollId: string, callback: One<Poll>) => openOne('getPoll', { pollId }, toPoll, callback),
  createPoll: (args: {
    question: string;
    answerType: Poll['answerType'];
    answers: { data: string; dataType: 'text' }[];
    /** Milliseconds, at most 30 days; null: as long as possible. */
    closedIn: number | null;
    /** Sending the same one again gives the poll that stands already. */
    sentId?: string;
  }) => answer('createPoll', args, toPoll),
  votePoll: (pollId: string, answerIds: string[]) => done('votePoll', { pollId, answerIds }),
};
