import { useEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { swallowClick } from '@/device/gestures/swallowClick';
import { useStable } from '@/hooks/useStable';
import { DRAWER_CLOSE_DURATION } from '@/v2/growth/drawerTiming';

const OPEN_EASE = Easing.bezier(0.2, 0.8, 0.2, 1);
const OPENING = { duration: 280, easing: OPEN_EASE };
const CLOSING = { duration: DRAWER_CLOSE_DURATION, easing: Easing.bezier(0.4, 0, 0.8, 0.4) };
const BACK = { duration: 180, easing: OPEN_EASE };
const SCRIM = { duration: 200, easing: Easing.inOut(Easing.quad) };

/** Dragged up by more, or thrown up faster, the drawer closes. */
const CLOSE_FROM = 60;
const FLING = 500;
/** Hidden, it lies this much higher than its own height. */
const OVERSHOOT = 2;

/** The drawer slides down from under the header, and follows the finger up again. */
export function useDrawerMotion(isOpen: boolean, onClose: () => void, followsFinger: boolean) {
  const scrimOpacity = useSharedValue(0);
  /** 0 hidden, 1 fully shown. */
  const drawerProgress = useSharedValue(0);
  const drawerHeight = useSharedValue(700);
  const close = useStable(onClose);

  useEffect(() => {
    scrimOpacity.set(withTiming(isOpen ? 1 : 0, SCRIM));
    drawerProgress.set(withTiming(isOpen ? 1 : 0, isOpen ? OPENING : CLOSING));
  }, [scrimOpacity, drawerProgress, isOpen]);

  const closeGesture = Gesture.Pan()
    .enabled(isOpen && followsFinger)
    .activeOffsetY([-10, 10])
    .failOffsetX([-15, 15])
    .onUpdate(({ translationY }) => {
      const up = Math.min(0, translationY) / (drawerHeight.get() + OVERSHOOT);
      drawerProgress.set(Math.max(0, 1 + up));
    })
    .onEnd(({ translationY, velocityY }, isComplete) => {
      scheduleOnRN(swallowClick);
      if (isComplete && (translationY < -CLOSE_FROM || velocityY < -FLING)) scheduleOnRN(close);
      else drawerProgress.set(withTiming(1, BACK));
    });

  return {
    closeGesture,
    setHeight: (height: number) => drawerHeight.set(height),
    scrim: useAnimatedStyle(() => ({ opacity: scrimOpacity.get() })),
    drawer: useAnimatedStyle(() => ({
      // The hidden drawer is transparent as well: its shadow would still show below the header.
      opacity: Math.min(1, drawerProgress.get() * 20),
      transform: [{ translateY: -(1 - drawerProgress.get()) * (drawerHeight.get() + OVERSHOOT) }],
    })),
  };
}
