/*
 * Fades one row in while it rises by 36 points. arriveAt picks the row and starts the movement;
 * styleAt gives the style to that place alone.
 */
import { useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { easeOut } from '@/v2/theme/motion';

/** A card that takes the place of one that left comes in softly. */
export function useArrival() {
  const [position, setPosition] = useState<number>();
  const progress = useSharedValue(1);
  const style = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * 36 }],
  }));

  return {
    styleAt: (place: number) => place === position && style,
    arriveAt(place: number) {
      setPosition(place);
      // Back to 0 first, or a second arrival would start from wherever the value stands.
      progress.set(0);
      progress.set(withTiming(1, { duration: 360, easing: easeOut }));
    },
  };
}
