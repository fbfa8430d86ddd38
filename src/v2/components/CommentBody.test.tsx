/*
 * Checks that the age shown by `CommentBody` moves on as time passes, without the caller rendering
 * it again: from "now" to "5m" after five minutes of faked time.
 */
import { act, render, screen } from '@testing-library/react-native';

import { clock } from '@/utils/clock';
import { CommentBody } from './CommentBody';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
// Keeps the faked time out of later tests.
afterEach(() => jest.useRealTimers());

it('grows older on an open page', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 19, 9) });
  clock.reset();
  const createdAt = new Date(clock.now()).toISOString();
  render(<CommentBody comment={{ name: 'Ana', text: 'Well said.', createdAt }} />);
  screen.getByText('now');
  act(() => jest.advanceTimersByTime(5 * 60_000));
  screen.getByText('5m');
});
