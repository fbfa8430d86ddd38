/*
 * Reads a poll and lays the member's fresh vote over it until the stored record contains one. The
 * chosen ids are local state, and the counts, the total and the voted flag are all derived from
 * the same resulting poll, so they change together. A refusal clears the ids, which brings the
 * stored poll back.
 */
import { useState } from 'react';
import { PollRepository } from 'social-client/PollRepository';
import type { Poll } from 'social-client/types';

import { useClock } from '@/device/clock/useClock';
import { clock } from '@/utils/clock';
import { useOne } from '../data/useOne';
import { useRefusal } from '../data/useRefusal';

const HOUR_MS = 3_600_000;

/** Whole days; the last one counts until its last hour. */
export function daysUntil(closedAt?: string) {
  // 84 hours give 3 days, 20 hours are raised from 0 to 1, and half an hour is cut to 0. A missing
  // or past end gives 0 too.
  const hours = closedAt ? Math.trunc((Date.parse(closedAt) - clock.now()) / HOUR_MS) : 0;
  return Math.max(Math.trunc(hours / 24), hours > 0 ? 1 : 0);
}

const withVote = (poll: Poll, answerIds: readonly string[]): Poll => ({
  ...poll,
  answers: poll.answers.map((answer) =>
    answerIds.includes(answer.id)
      ? { ...answer, voteCount: answer.voteCount + 1, isVotedByUser: true }
      : answer,
  ),
});

const hasVote = (poll?: Poll) => !!poll?.answers.some(({ isVotedByUser }) => isVotedByUser);

/** A poll as it is now. The member's vote counts at once, and no longer if the cloud refuses it. */
export function usePoll(pollId: string) {
  const { data: stored, state, retry } = useOne(PollRepository.getPoll, pollId);
  const sayRefused = useRefusal();
  const [chosen, setChosen] = useState<readonly string[]>();
  // Once the stored poll has the member's vote, adding it again would count it twice.
  const data = stored && chosen && !hasVote(stored) ? withVote(stored, chosen) : stored;
  const endDays = useClock(() => daysUntil(data?.closedAt));

  async function vote(answerIds: string[]) {
    if (!answerIds.length) return;
    setChosen(answerIds);
    try {
      await PollRepository.votePoll(pollId, answerIds);
    } catch (error) {
      setChosen(undefined);
      sayRefused(error, "Your vote wasn't counted. Please try again.");
    }
  }

  return {
    state,
    retry,
    data,
    endDays,
    isPollClosed: data?.status === 'closed',
    isAlreadyVoted: hasVote(data),
    totalVote: data?.answers.reduce((total, { voteCount }) => total + voteCount, 0) ?? 0,
    vote: (answerIds: string[]) => void vote(answerIds),
  };
}
