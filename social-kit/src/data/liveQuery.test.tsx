/*
 * Drives `useMany` with a cloud whose answers the tests give by hand, and checks how a live query
 * is shared, kept and failed. Queries are held per opening function, so each test makes its own
 * `getRows`. That way two tests can ask the same `{ of: 'post' }` without seeing each other's
 * answers.
 */
import { act, renderHook } from '@testing-library/react-native';
import { SocialError, type SocialErrorKind } from 'social-client/SocialError';
import type { Many } from 'social-client/types';

import { MEMBER_CHANGED } from '../store/memberChange';
import { useMany } from './useMany';

type Row = { id: string; text: string };

/** A list of the cloud, answered by hand. */
function createCloud() {
  // Its size tells how many questions are open, because releasing one takes its callback out.
  const open = new Set<Many<Row>>();
  const getRows = jest.fn((_args: { of: string }, callback: Many<Row>) => {
    open.add(callback);
    return () => void open.delete(callback);
  });
  const tell = (delivery: { data?: Row[]; loading?: boolean; error?: SocialError }) =>
    act(() =>
      open.forEach((callback) =>
        callback({ loading: false, hasNextPage: false, onNextPage: () => {}, ...delivery }),
      ),
    );
  const fail = (kind: SocialErrorKind) => tell({ error: new SocialError(kind) });
  return { getRows, open, tell, fail };
}
/**
 * The id is the first letter, so 'b' and 'b2' are two versions of one record.
 */
const rows = (...texts: string[]) => texts.map((text) => ({ id: text[0], text }));

it('asks once for all who ask the same, and shows the last answer again on the way back', () => {
  const { getRows, open, tell } = createCloud();
  const show = () => renderHook(() => useMany(getRows, { of: 'post' }));
  const [first, second] = [show(), show()];
  expect(getRows).toHaveBeenCalledTimes(1);
  expect(first.result.current.state).toBe('loading');
  tell({ data: rows('a', 'b') });
  expect(second.result.current).toMatchObject({ state: 'ready', data: rows('a', 'b') });

  const [unchanged] = first.result.current.data ?? [];
  tell({ data: rows('a', 'b2', 'c') });
  // The second delivery brings a new but equal record for 'a', and `keepSame` puts the former
  // object back in its place.
  expect(first.result.current.data?.[0]).toBe(unchanged);
  expect(first.result.current.data).toHaveLength(3);

  first.unmount();
  second.unmount();
  // The last watcher's leaving releases the question. Showing it again opens it anew, but the
  // three kept rows are there before any answer.
  expect(open.size).toBe(0);
  expect(show().result.current.data).toHaveLength(3);
  expect(open.size).toBe(1);
});

it('shows the next member nothing that was answered to the former one', () => {
  const { getRows, tell } = createCloud();
  const show = () => renderHook(() => useMany(getRows, { of: 'mine' }));
  const first = show();
  tell({ data: rows('a') });
  expect(first.result.current.data).toHaveLength(1);
  first.unmount();
  MEMBER_CHANGED.emit();
  expect(show().result.current).toMatchObject({ state: 'loading', data: undefined });
});

it('keeps what it shows through a failure, offers a new try without it, and says what is gone', () => {
  const { getRows, tell, fail } = createCloud();
  const { result } = renderHook(() => useMany(getRows, { of: 'post' }));
  // `notSignedIn` leaves the held state alone, unlike 'offline' below.
  fail('notSignedIn');
  expect(result.current.state).toBe('loading');
  fail('offline');
  expect(result.current.state).toBe('failed');
  act(() => result.current.retry());
  expect(result.current.state).toBe('loading');
  expect(getRows).toHaveBeenCalledTimes(2);
  tell({ data: rows('a') });
  // With rows held, a failure leaves the state at 'ready'; only 'notFound' drops them.
  fail('failed');
  expect(result.current).toMatchObject({ state: 'ready', data: rows('a') });
  fail('notFound');
  expect(result.current).toMatchObject({ state: 'notFound', data: undefined });
});
