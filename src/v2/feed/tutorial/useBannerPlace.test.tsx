/*
 * Checks in several window sizes whether the first steps float, stand in the list or are left out,
 * with and without the mini player. Both hooks are read together, because they must agree.
 */
import type { ReactNode } from 'react';
import { Dimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { act, renderHook } from '@testing-library/react-native';

import { miniPlayerRoom } from '@/v2/miniPlayer/miniPlayerRoom';
import { useBannerBottom, useIsBannerInList } from './useBannerPlace';

const inList = { bottom: undefined, isInList: true };
/**
 * Only the mini player takes the room here, so the list doesn't get the banner either.
 */
const leftOut = { bottom: undefined, isInList: false };
const floating = (bottom: number) => ({ bottom, isInList: false });

/**
 * The window and the player's state are set before the hooks are first drawn, so the first result
 * already counts. Both outlive a call, which is why each call sets them anew.
 */
function placeIn([width, height]: readonly number[], isPlaying = false) {
  const window = { width, height, scale: 2, fontScale: 1 };
  act(() => Dimensions.set({ window, screen: window }));
  act(() => miniPlayerRoom.set({ isTaken: isPlaying }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>{children}</SafeAreaInsetsContext>
  );
  return renderHook(() => ({ bottom: useBannerBottom(), isInList: useIsBannerInList() }), { wrapper }).result
    .current;
}

// Wherever the banner floats in both cases, the player lifts it by 68, as from 94 to 162.
test.each([
  [[320, 568], inList, inList],
  [[360, 640], inList, inList],
  [[375, 667], floating(94), leftOut],
  [[375, 812], floating(94), floating(162)],
  [[390, 844], floating(104), floating(172)],
  [[430, 932], floating(104), floating(172)],
  [[844, 390], inList, inList],
  [[820, 1180], floating(28), floating(96)],
])('in a window of %j the first steps lie on no counters and no player', (window, still, withPlayer) => {
  expect(placeIn(window)).toEqual(still);
  expect(placeIn(window, true)).toEqual(withPlayer);
});
