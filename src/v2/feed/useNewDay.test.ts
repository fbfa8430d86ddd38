/*
 * Plays midnight for the hook with fake timers: the feed is first of today, then `isOfToday` turns
 * false, and the refresh must come either at once or only after the member leaves the tab or
 * returns to the application.
 */
import { act, renderHook } from '@testing-library/react-native';

import { deviceEvent } from '@/utils/deviceEvent';
import { noteTurned } from './cards/turnedCards';
import { useNewDay } from './useNewDay';

/**
 * Jest lifts `jest.mock` above this line, and its factory may name an outer variable only if that
 * begins with `mock`. It is read when somebody listens, not before.
 */
const mockPresence = deviceEvent<string>('presence');
jest.mock('@/device/appState', () => ({
  watchAppPresence: (listener: (presence: string) => void) => mockPresence.listen(listener),
}));
jest.mock('@/device/network/onReconnect', () => ({ onReconnect: () => () => {} }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The feed of a member at this place, a minute after midnight. */
function startDay({ offset = 0 }) {
  const refresh = jest.fn(async () => {});
  const given = { list: { current: null }, offset: { current: offset }, refresh };
  const { rerender } = renderHook(useNewDay, { initialProps: { ...given, isOfToday: true, isActive: true } });
  act(() => jest.advanceTimersByTime(60_000));
  expect(refresh).not.toHaveBeenCalled();
  rerender({ ...given, isOfToday: false, isActive: true });
  act(() => jest.advanceTimersByTime(60_000));
  return { refresh, leaveTab: () => rerender({ ...given, isOfToday: false, isActive: false }) };
}

it('brings the new day to a feed that lies open at its top', () => {
  expect(startDay({}).refresh).toHaveBeenCalledTimes(1);
});

it('waits for a member who is in the middle of the feed', () => {
  const further = startDay({ offset: 900 });
  expect(further.refresh).not.toHaveBeenCalled();
  further.leaveTab();
  expect(further.refresh).toHaveBeenCalledTimes(1);

  // A turned card holds the refresh back even at offset 0, until `release` is called.
  const release = noteTurned(() => {});
  const turned = startDay({});
  expect(turned.refresh).not.toHaveBeenCalled();
  act(() => mockPresence.emit('active'));
  // The hook begins in a timer without delay after `active`, so the fake clock has to run once.
  act(() => jest.advanceTimersByTime(0));
  expect(turned.refresh).toHaveBeenCalledTimes(1);
  release();
});
