/*
 * Runs the hook against a mocked list and fake timers. Each `ask` rerenders with new props and
 * lets time pass, so the tests can check where the list was sent, that the request was consumed
 * once, and when the face request ends.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { FeedItem } from './types';
import { useFocusRequests } from './useFocusRequests';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The diagnostic card sets the two counts apart: the session with `index` 1 stands at position 2
 * of the list.
 */
const items = [
  { type: 'session', index: 0 },
  { type: 'diagnostic' },
  { type: 'session', index: 1 },
] as FeedItem[];

function setUp() {
  const scrollToIndex = jest.fn();
  const onConsumeFocus = jest.fn();
  const needs = { list: { current: { scrollToIndex } }, items, onConsumeFocus, isShowingSkeleton: false };
  const { result, rerender } = renderHook(
    (props: object) => useFocusRequests({ isActive: true, ...needs, ...props } as never),
    { initialProps: {} },
  );
  const ask = (props: object) => {
    rerender(props);
    // 200 ms outlasts the hook's wait of 150, but not the 2000 for which a face request lasts.
    act(() => jest.advanceTimersByTime(200));
  };
  return { scrollToIndex, onConsumeFocus, result, ask };
}

test('a request for the poll goes to the second session and turns it', () => {
  const { scrollToIndex, onConsumeFocus, result, ask } = setUp();
  ask({ focusRequest: { target: 'poll', n: 1 } });
  expect(scrollToIndex).toHaveBeenCalledWith(expect.objectContaining({ index: 2 }));
  expect(result.current.faceRequest).toEqual({ position: 2, face: 'poll' });
  expect(onConsumeFocus).toHaveBeenCalledTimes(1);
  ask({});
  act(() => jest.advanceTimersByTime(2000));
  expect(result.current.faceRequest).toBeUndefined();
});

test('a request waits until the feed is in view', () => {
  const { scrollToIndex, ask } = setUp();
  const focusRequest = { target: 'today', n: 1 };
  // The later `ask` leaves `isActive` out, so it is true again.
  ask({ focusRequest, isActive: false });
  expect(scrollToIndex).not.toHaveBeenCalled();
  ask({ focusRequest });
  expect(scrollToIndex).toHaveBeenCalledWith(expect.objectContaining({ index: 0 }));
});
