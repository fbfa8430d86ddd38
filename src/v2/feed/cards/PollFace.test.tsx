/*
 * Checks the two ways `PollFace` handles a vote: kept by the face itself, or cast by a host. Both
 * tests press options by their accessible name and look for "your answer" to see which one is
 * chosen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { PollFace } from './PollFace';

// Fixed insets spare the tests a safe area provider around each render.
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

// With fake timers `useIsDrawn` stays false, so the shares never move. No test here needs them to.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const poll = {
  visible: true,
  question: 'Which?',
  total: 1234,
  options: [
    { label: 'This', sharePct: 75 },
    { label: 'That', sharePct: 25 },
  ],
  color: 'blue',
  onBack: () => {},
};
/**
 * Looks the button up afresh on each call, so it sees the latest render. It throws unless exactly
 * one button matches.
 */
const option = (name: RegExp) => screen.getByRole('button', { name });

test('a card without a lesson keeps the vote itself, and takes one', () => {
  const onVote = jest.fn();
  render(<PollFace {...poll} onVote={onVote} />);
  fireEvent.press(option(/^This/));
  fireEvent.press(option(/^That/));
  expect(onVote).toHaveBeenCalledTimes(1);
  expect(option(/your answer/)).toBeTruthy();
  expect(screen.getByText('COMMUNITY POLL')).toBeTruthy();
});

// The host's part is played by `rerender`: passing `votedOptionIndex` reports the vote, leaving it
// out again takes it back.
test('the poll of a lesson waits for its host, and can be answered again after a refusal', () => {
  const onVoteOption = jest.fn();
  const hosted = { ...poll, onVoteOption, isToday: true };
  const { rerender } = render(<PollFace {...hosted} />);
  expect(screen.getByText("TODAY'S POLL")).toBeTruthy();
  fireEvent.press(option(/^That/));
  expect(screen.queryByRole('button', { name: /your answer/ })).toBeNull();

  rerender(<PollFace {...hosted} votedOptionIndex={1} isSubmitting />);
  expect(option(/^That.*your answer/)).toBeTruthy();
  fireEvent.press(option(/^This/));
  rerender(<PollFace {...hosted} />);
  fireEvent.press(option(/^This/));
  // The first press on "This" came during submission and left no trace; only the one after the
  // refusal counts, hence 1 and then 0.
  expect(onVoteOption.mock.calls).toEqual([[1], [0]]);
});
