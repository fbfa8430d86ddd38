/*
 * Drives the hook with fake timers and hand-sent connections, and checks when a change of network
 * reaches the buffering tier.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { Connection } from '@/device/network/types';
import { deviceEvent } from '@/utils/deviceEvent';
import { NetworkQualityTier } from './buffering';
import { useAdaptiveBuffer } from './useAdaptiveBuffer';

const mockChanged = deviceEvent<Connection>('connection');
jest.mock('@/device/network', () => ({
  getConnection: async () => ({ kind: 'unknown' }),
  watchConnection: (listener: (connection: Connection) => void) => mockChanged.listen(listener),
}));

const { FAIR, GOOD, EXCELLENT } = NetworkQualityTier;

test('a better network counts soon, a worse one later, and a flicker not at all', async () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useAdaptiveBuffer());
  // Lets the answer of getConnection arrive first, so that it can't overwrite a connection sent
  // later.
  await act(async () => {});
  const after = (milliseconds: number, connection?: Connection) => {
    act(() => connection && mockChanged.emit(connection));
    act(() => jest.advanceTimersByTime(milliseconds));
    return result.current.currentNetworkTier;
  };
  expect(after(4999, { kind: 'cellular', generation: '3g' })).toBe(GOOD);
  expect(after(1)).toBe(FAIR);
  // 2000 ms are fewer than an upgrade's 3000, so the 3g that follows cancels it, and 9000 ms later
  // nothing has changed.
  expect(after(2000, { kind: 'cellular', generation: '4g' })).toBe(FAIR);
  expect(after(9000, { kind: 'cellular', generation: '3g' })).toBe(FAIR);
  expect(after(0, { kind: 'wifi' })).toBe(EXCELLENT);
  jest.useRealTimers();
});
