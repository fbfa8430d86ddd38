import { Dimensions } from 'react-native';
import {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const { width: WIDTH } = Dimensions.get('window');
const THROW = { damping: 20, stiffness: 90 };
const FADE_MS = 350;

/**
 * Throws a card off to one side; `onGone` runs once it is out of sight. A new card takes a new hook. Where the card
 * can be dragged, `offset` and `opacity` follow the finger, and stop a throw that is under way.
 */
export function useFlyOut(onGone: () => void) {
  const isStill = useReducedMotion();
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  const style = useAnimatedStyle(() => {
    const share = Math.min(1, Math.abs(offset.get()) / WIDTH);
    return {
      opacity: opacity.get(),
      transform: [
        { translateX: offset.get() },
        { translateY: 0.1 * WIDTH * share },
        { scale: 1 - 0.2 * share },
      ],
    };
  });

  function fly(side: 'left' | 'right') {
    if (!isStill) offset.set(withSpring(side === 'right' ? WIDTH : -WIDTH, THROW));
    opacity.set(
      withTiming(0, { duration: FADE_MS }, (isOver) => {
        if (isOver) scheduleOnRN(onGone);
      }),
    );
  }
  return { style, offset, opacity, fly };
}
