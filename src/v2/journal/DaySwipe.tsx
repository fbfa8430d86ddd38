import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

import { swallowClick } from '@/device/gestures/swallowClick';
import { useStable } from '@/hooks/useStable';

const SWIPE_THRESHOLD = 55;
/** So much further sideways than up or down. */
const DOMINANCE = 1.6;

type Props = PropsWithChildren<{
  enabled: boolean;
  /** 1: the finger went to the right. */ onSwipe: (direction: 1 | -1) => void;
}>;

/** Turns its content's days like pages. Up and down belong to the page. */
export function DaySwipe({ enabled, onSwipe, children }: Props) {
  const swiped = useStable(onSwipe);
  const pan = Gesture.Pan()
    .enabled(enabled)
    .activeOffsetX([-15, 15])
    .onEnd(({ translationX, translationY }, isComplete) => {
      scheduleOnRN(swallowClick);
      const way = Math.abs(translationX);
      if (!isComplete || way <= SWIPE_THRESHOLD || way <= DOMINANCE * Math.abs(translationY)) return;
      scheduleOnRN(swiped, translationX > 0 ? 1 : -1);
    });
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View>{children}</View>
    </GestureDetector>
  );
}
