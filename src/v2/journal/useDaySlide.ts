/*
 * Gives an animated style and a play function that share two values, offset and opacity.
 */
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const ASIDE = 42;
const timing = { duration: 320, easing: Easing.bezier(0.3, 0.9, 0.3, 1) };

/** Another day comes in from the side on which it lies. */
export function useDaySlide() {
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  const slide = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: offset.get() }],
  }));
  return {
    slide,
    play(direction: 1 | -1) {
      // The jump must come before the timed move, which starts from it: 1 begins 42 to the right,
      // -1 begins 42 to the left.
      offset.set(direction * ASIDE);
      opacity.set(0.12);
      offset.set(withTiming(0, timing));
      opacity.set(withTiming(1, timing));
    },
  };
}
