/*
 * Checks daysUntil at its edges and takes PollSection through a vote, a refusal and a closed poll.
 * The show helper replaces getPoll with a mock that delivers one poll and no later update, so the
 * changes after a vote come from the kit's own state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PollRepository } from 'social-client/PollRepository';
import { SocialError } from 'social-client/SocialError';
import type { One, Poll } from 'social-client/types';

import { clock } from '@/utils/clock';
import { PollSection } from './PollSection';
import { daysUntil } from './usePoll';

/**
 * The counts are the indexes 0, 1 and 2, so the poll starts with 3 votes.
 */
const answers = ['Tea', 'Coffee', 'Water'].map((data, index) => ({
  id: data,
  data,
  dataType: 'text' as const,
  voteCount: index,
  isVotedByUser: false,
}));
const poll: Poll = { pollId: 'drinks', question: '?', answerType: 'multiple', status: 'open', answers };
const votePoll = jest.spyOn(PollRepository, 'votePoll');

async function show(stored: Poll) {
  jest.spyOn(PollRepository, 'getPoll').mockImplementation((_, callback: One<Poll>) => {
    // Answers only after getPoll has returned its unsubscribe function, never in the middle of the
    // call.
    void Promise.resolve().then(() => callback({ loading: false, data: stored }));
    return () => {};
  });
  render(<PollSection pollId={stored.pollId} />);
  await act(async () => {});
}
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

it.each([
  [84, 3],
  [30, 1],
  [20, 1],
  [0.5, 0],
  [-40, 0],
])('%d hours before its end a poll has %d days', (hours, days) => {
  // The extra second covers the time until daysUntil reads the clock. Without it, 84 hours could
  // be cut to 83.
  const closedAt = new Date(clock.now() + hours * 3_600_000 + 1000).toISOString();
  expect(daysUntil(closedAt)).toBe(days);
});

it('shows a vote at once, and offers the same choice again when it is refused', async () => {
  await show(poll);
  expect(screen.queryByText('Submit')).toBeNull();
  await press('1 more options');
  await press('Tea');
  await press('Coffee');
  await press('Water');
  // The second press takes Coffee out again, which leaves Tea and Water.
  await press('Coffee');

  let refuse = (_: Error) => {};
  votePoll.mockImplementationOnce(() => new Promise((_, reject) => (refuse = reject)));
  await press('Submit');
  expect(votePoll).toHaveBeenCalledWith('drinks', ['Tea', 'Water']);
  // The 3 stored votes and one each for Tea and Water.
  screen.getByText('5 votes');
  screen.getByText('View full results');

  await act(async () => refuse(new SocialError('failed')));
  screen.getByText('3 votes');
  const chosen = screen.getAllByRole('checkbox', { checked: true });
  expect(chosen).toHaveLength(2);
});

it('takes no votes once it is closed', async () => {
  await show({ ...poll, pollId: 'closed', status: 'closed' });
  screen.getByText('Final result');
  await press('View full results');
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(screen.queryByText('Submit')).toBeNull();
});
