import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { OnboardingParams } from '@/navigation/routes';

/** A screen that opens without a transition never hears of its end. So it counts as open after this time. */
const LONGEST_TRANSITION_MS = 400;

/** True once the screen has slid in: what is heavy to draw waits, and the transition runs smoothly. */
export function useOpened() {
  const navigation = useNavigation<StackNavigationProp<OnboardingParams>>();
  const [isOpened, setOpened] = useState(false);
  useEffect(() => {
    const open = () => setOpened(true);
    const timer = setTimeout(open, LONGEST_TRANSITION_MS);
    const release = navigation.addListener('transitionEnd', open);
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [navigation]);
  return isOpened;
}
