/*
 * Mounts a small drawer on `useDrawerMotion`, opens and closes it, and reads its animated opacity
 * after each step.
 */
import { act, render, screen } from '@testing-library/react-native';
import Animated, { getAnimatedStyle } from 'react-native-reanimated';

import { useDrawerMotion } from './useDrawerMotion';

const Drawer = ({ isOpen }: { isOpen: boolean }) => (
  <Animated.View testID="drawer" style={useDrawerMotion(isOpen, () => {}, true).drawer} />
);

it('leaves nothing of a closed drawer, not even its shadow', () => {
  jest.useFakeTimers();
  const { rerender } = render(<Drawer isOpen={false} />);
  const opacity = () => getAnimatedStyle(screen.getByTestId('drawer')).opacity;
  const seen = [opacity()];
  // One second outlasts both the opening of 280 ms and the closing of 220 ms, so each value is
  // read at rest.
  for (const isOpen of [true, false]) {
    rerender(<Drawer isOpen={isOpen} />);
    act(() => jest.advanceTimersByTime(1000));
    seen.push(opacity());
  }
  expect(seen).toEqual([0, 1, 0]);
  jest.useRealTimers();
});
