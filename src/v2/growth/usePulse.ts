import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

/** Grows and shrinks back each time the key has a new value that is not empty. */
export function usePulse(key: unknown, scale: number, growMs: number, shrinkMs: number) {
  const size = useSharedValue(1);
  useEffect(() => {
    if (key)
      size.set(withSequence(withTiming(scale, { duration: growMs }), withTiming(1, { duration: shrinkMs })));
  }, [size, key, scale, growMs, shrinkMs]);
  return useAnimatedStyle(() => ({ transform: [{ scale: size.get() }] }));
}
