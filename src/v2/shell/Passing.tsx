import { useEffect, useRef, useState, type PropsWithChildren } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from 'react-native-reanimated';

import { afterIdle } from '@/device/animation/afterIdle';
import { useInertOnceLeft } from '@/device/inert/useInertOnceLeft';
import { easeOut } from '@/v2/theme/motion';

const passings = {
  fade: { entering: FadeIn.duration(180), exiting: FadeOut.duration(160) },
  rise: {
    entering: SlideInDown.duration(280).easing(easeOut),
    exiting: SlideOutDown.duration(240).easing(easeOut),
  },
};

type Props = PropsWithChildren<{ by: keyof typeof passings; style?: StyleProp<ViewStyle> }>;

/** What opens over the tabs comes with a motion. What is left has gone at once: only its picture moves on. */
export function Passing({ by, ...view }: Props) {
  const ref = useRef<View>(null);
  useInertOnceLeft(ref);
  const { entering, exiting } = passings[by];
  // The browser measures the view for its way out: not while a press waits for its sound.
  const [isSettled, setSettled] = useState(false);
  useEffect(() => afterIdle(() => setSettled(true)), []);
  return <Animated.View entering={entering} exiting={isSettled ? exiting : undefined} {...view} ref={ref} />;
}
