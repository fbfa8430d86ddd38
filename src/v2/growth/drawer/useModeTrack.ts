/*
 * Moves a track with two slides, one `width` apart, so that the slide of the current mode is in
 * view. The mode belongs to the caller: a swipe only asks for another one through `onChangeMode`,
 * and the track moves there once the new mode comes back as a prop and `arrange` runs.
 * `translateX` is shared by the finger and by `arrange`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { DrawerMode } from '@/contexts/ShellContext';
import { swallowClick } from '@/device/gestures/swallowClick';
import { useStable } from '@/hooks/useStable';

/** In the order in which they stand side by side. */
export const SLIDES = ['growth', 'streak'] as const;

const SWIPE_THRESHOLD = 60;
const SLIDE = { duration: 340, easing: Easing.inOut(Easing.quad) };

type Props = {
  isOpen: boolean;
  mode: DrawerMode;
  width: number;
  onChangeMode: (mode: DrawerMode) => void;
};

/** Growth and streak side by side, turned by a swipe. The flame flares up when the streak is come back to. */
export function useModeTrack({ isOpen, mode, width, onChangeMode }: Props) {
  const index = mode === 'streak' ? 1 : 0;
  const translateX = useSharedValue(-index * width);
  const [igniteKey, setIgniteKey] = useState(0);
  const wasOpen = useRef(false);
  const hasBeenSeen = useRef(false);
  const change = useStable((to: number) => onChangeMode(SLIDES[to]));

  const arrange = useEffectEvent(() => {
    // Has to be worked out before `wasOpen` is overwritten. A drawer that has just opened jumps to
    // its slide; one that was open already glides there.
    const hasJustOpened = isOpen && !wasOpen.current;
    wasOpen.current = isOpen;
    if (!isOpen) return;
    const target = -index * width;
    translateX.set(hasJustOpened ? target : withTiming(target, SLIDE));
    // The first showing doesn't raise the key, even if it is the streak, because `hasBeenSeen` is
    // set only afterwards.
    if (hasBeenSeen.current && mode === 'streak') setIgniteKey((key) => key + 1);
    hasBeenSeen.current = true;
  });
  useEffect(() => arrange(), [mode, isOpen, width]);

  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onUpdate(({ translationX }) => translateX.set(-index * width + translationX))
    .onEnd(({ translationX }, isComplete) => {
      scheduleOnRN(swallowClick);
      // A finger going left brings the next slide. From growth, index 0, a swipe of -80 leads to
      // 1; one of +80 leads to -1, which is out of range, so the track glides back.
      const step = translationX < 0 ? 1 : -1;
      const to = index + step;
      if (isComplete && Math.abs(translationX) > SWIPE_THRESHOLD && to >= 0 && to < SLIDES.length)
        scheduleOnRN(change, to);
      else translateX.set(withTiming(-index * width, SLIDE));
    });

  const track = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return { igniteKey, swipe, track };
}
