import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useStable } from '@/hooks/useStable';

/** From the full circle to `onComplete`, and from there until the control goes. */
export const DELAY_ON_FINISH_ANIMATION = 1000;

const HOLD_MS = 2500;
const TAP_MS = 1200;
const FADE_MS = 1000;
/** A click comes this soon after the touch that it belongs to. */
const CLICK_MS = 100;

/** At rest, begun, past the half, and sealed. */
type Step = 0 | 1 | 2 | 3;

type Inputs = {
  disabled: boolean;
  onComplete: () => void;
  /** The circle's; 1 at rest. */
  scale: SharedValue<number>;
  fullScale: number;
  tapToComplete: boolean;
};

/** What a hold or a tap on the commit control leads to. */
export function useCommit({ disabled, onComplete, scale, fullScale, tapToComplete }: Inputs) {
  const navigation = useNavigation();
  const { currentProfile } = use(ProfileContext);
  const opacity = useSharedValue(0);
  const pressed = useSharedValue(false);
  const isFinished = useSharedValue(false);
  const tapStarted = useSharedValue(false);
  const [isHeld, setHeld] = useState(false);
  const [isGrown, setGrown] = useState(false);
  const [text, setText] = useState('');
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const wasTouched = useRef(false);
  const completed = useStable(onComplete);

  const appear = () => opacity.set(withTiming(1, { duration: FADE_MS }));
  const stopTimers = () => timers.current.splice(0).forEach(clearTimeout);
  const later = (run: () => void) => timers.current.push(setTimeout(run, DELAY_ON_FINISH_ANIMATION));

  function onStep(reached: Step) {
    setGrown(reached > 0);
    if (reached !== 3) {
      setText(tapToComplete ? '' : ['', 'Hold it', 'Just keep holding'][reached]);
      return;
    }
    setHeld(false);
    setText(`🚀 ${currentProfile?.firstName ?? 'Kelo User'},\nlet's crush your goal\ntogether!`);
    later(() => {
      completed();
      later(() => {
        opacity.set(0);
        scale.set(1);
      });
    });
  }

  const step = useDerivedValue((): Step => {
    const grown = scale.get();
    if (isFinished.get() || grown >= fullScale) return 3;
    if (grown === 1) return 0;
    return grown / fullScale < 0.5 ? 1 : 2;
  });
  useAnimatedReaction(
    () => step.get(),
    (reached, before) => {
      if (reached === before || before === null) return;
      if (reached === 3) {
        pressed.set(false);
        isFinished.set(true);
      }
      scheduleOnRN(onStep, reached);
    },
  );

  const begin = useEffectEvent(() => {
    // The scale belongs to the screen. A control that was sealed there before has left the circle at its full size.
    scale.set(1);
    appear();
    const release = navigation.addListener('focus', () => {
      if (!isFinished.get() && !tapStarted.get()) return;
      stopTimers();
      isFinished.set(false);
      tapStarted.set(false);
      pressed.set(false);
      scale.set(1);
      setText('');
      appear();
    });
    return () => {
      release();
      stopTimers();
    };
  });
  useEffect(() => begin(), []);

  const isIdle = () => !disabled && !isFinished.get() && !tapStarted.get();

  // Runs also for members who have asked for less motion: the time to hold is part of the promise.
  const grow = (duration: number) =>
    scale.set(
      withTiming(fullScale, {
        duration,
        easing: Easing.inOut(Easing.quad),
        reduceMotion: ReduceMotion.Never,
      }),
    );

  function tap() {
    if (!isIdle()) return;
    tapStarted.set(true);
    grow(TAP_MS);
  }

  function touch() {
    wasTouched.current = true;
    if (tapToComplete) tap();
    else if (isIdle()) {
      pressed.set(true);
      setHeld(true);
      grow(HOLD_MS);
    }
  }

  function letGo() {
    setTimeout(() => (wasTouched.current = false), CLICK_MS);
    if (tapToComplete) return;
    setHeld(false);
    pressed.set(false);
    if (!isIdle()) return;
    cancelAnimation(scale);
    scale.set(withTiming(1));
  }

  /** A click without a touch comes from a screen reader, which can't hold. */
  function click() {
    if (!wasTouched.current) tap();
  }

  return { opacity, pressed, isFinished, isHeld, isGrown, text, touch, letGo, click };
}
