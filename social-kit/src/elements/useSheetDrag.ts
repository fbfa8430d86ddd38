import { useState } from 'react';
import { Animated, PanResponder } from 'react-native';

/** Pulled this far, or flicked, a sheet closes. */
const FAR = 48;
const FLICK = 0.6;

/** A sheet follows the finger that pulls its handle down. */
export function useSheetDrag(onClose: () => void) {
  const [drag] = useState(() => new Animated.Value(0));
  const goBack = () => Animated.spring(drag, { toValue: 0, bounciness: 0, useNativeDriver: true }).start();
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dy }) => drag.setValue(Math.max(dy, 0)),
    onPanResponderRelease: (_, { dy, vy }) => (dy > FAR || (dy > 0 && vy > FLICK) ? onClose() : goBack()),
    onPanResponderTerminate: goBack,
  });
  return { drag, panHandlers };
}
