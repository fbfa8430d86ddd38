import { useContext, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useReducedMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ProfileContext } from '@/contexts/ProfileContext';
import { Gradient } from '@/device/gradient/Gradient';
import { commitStep, type CommitStep } from '@/onboarding/kit/commitSteps';
import { FingerprintIcon } from '@/onboarding/kit/FingerprintIcon';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';

/** From the full circle to `onComplete`, and from there until the control goes. */
export const DELAY_ON_FINISH_ANIMATION = 1000;

const FINGERPRINT_OFFSET = 60;
const FINGERPRINT_BUTTON_SIZE = 96;
const FINGERPRINT_BUTTON_MARGIN = 8;
const FINGERPRINT_CIRCLE_RADIUS_INITIAL = 40;
const PROGRESS_TEXT_HEIGHT = 80;
const PROGRESS_TEXT_OFFSET = 60;
const CIRCLE_CENTRE = FINGERPRINT_OFFSET + FINGERPRINT_CIRCLE_RADIUS_INITIAL + FINGERPRINT_BUTTON_MARGIN;
/** At this scale the circle reaches the upper corners of the screen. */
const FINGERPRINT_CIRCLE_FULL_SCALE =
  Math.hypot(SCREEN_WIDTH / 2, SCREEN_HEIGHT - CIRCLE_CENTRE) / FINGERPRINT_CIRCLE_RADIUS_INITIAL;
/** From here on the circle hides the words under the button, and those above it take over. */
const TEXT_SCALE = 3.5;

const HOLD_MS = 2500;
const TAP_MS = 1200;
const FADE_MS = 1000;

const TEXTS = {
  hint: 'Tap to seal the promise to yourself',
  hintDisabled: 'Tap to seal the promise to yourself',
  step1: 'Hold it',
  step2: 'Just keep holding',
};

type Props = {
  disabled?: boolean;
  /** Called once for each sealed promise. */
  onComplete: () => void;
  /** The host's own, made with 1. It may be read to answer to the circle's growth. */
  commitAnimationScale: SharedValue<number>;
  /** One touch is enough; else the button has to be held. */
  tapToComplete?: boolean;
};

/** Seals a promise: a circle grows from a fingerprint until it fills the screen. Held by finger, mouse or key. */
export default function CommitAnimation({
  disabled = false,
  onComplete,
  commitAnimationScale: scale,
  tapToComplete = false,
}: Props) {
  const navigation = useNavigation();
  const { currentProfile } = useContext(ProfileContext);
  const isMotionReduced = useReducedMotion();
  const containerOpacity = useSharedValue(0);
  const pressed = useSharedValue(false);
  const isFinished = useSharedValue(false);
  const tapStarted = useSharedValue(false);
  const [isHeld, setHeld] = useState(false);
  const [text, setText] = useState('');
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const wasTouched = useRef(false);
  const latest = useRef(onComplete);
  useEffect(() => {
    latest.current = onComplete;
  });

  const step = useDerivedValue(() =>
    commitStep(scale.get(), FINGERPRINT_CIRCLE_FULL_SCALE, isFinished.get()),
  );

  // The time to hold is part of the promise, whether or not things move.
  const grow = (duration: number) =>
    scale.set(
      withTiming(FINGERPRINT_CIRCLE_FULL_SCALE, {
        duration,
        easing: Easing.inOut(Easing.quad),
        reduceMotion: ReduceMotion.Never,
      }),
    );

  const stopTimers = () => timers.current.splice(0).forEach(clearTimeout);
  const after = (run: () => void) => timers.current.push(setTimeout(run, DELAY_ON_FINISH_ANIMATION));

  function complete() {
    after(() => {
      latest.current();
      after(() => {
        containerOpacity.set(0);
        scale.set(1);
      });
    });
  }

  function onStep(reached: CommitStep) {
    if (reached === 3) {
      setHeld(false);
      const name = currentProfile?.firstName ?? 'Kelo User';
      setText(`🚀 ${name},\nlet's crush your goal\ntogether!`);
      complete();
    } else if (reached === 0 || tapToComplete) setText('');
    else setText(reached === 1 ? TEXTS.step1 : TEXTS.step2);
  }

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

  function appear() {
    containerOpacity.set(withTiming(1, { duration: FADE_MS }));
  }

  useEffect(() => {
    // A control that was sealed before leaves the host's circle full.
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
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each control
  }, []);

  function tap() {
    if (disabled || tapStarted.get() || isFinished.get()) return;
    tapStarted.set(true);
    grow(TAP_MS);
  }

  function touch() {
    wasTouched.current = true;
    if (tapToComplete) tap();
    else if (!disabled && !isFinished.get() && !tapStarted.get()) {
      pressed.set(true);
      setHeld(true);
      grow(HOLD_MS);
    }
  }

  function letGo() {
    // A click follows at once; one without a touch before it comes from a screen reader, which can't hold.
    setTimeout(() => (wasTouched.current = false), 100);
    if (tapToComplete) return;
    setHeld(false);
    pressed.set(false);
    if (disabled || isFinished.get() || tapStarted.get()) return;
    cancelAnimation(scale);
    scale.set(withTiming(1));
  }

  const wholeStyle = useAnimatedStyle(() => ({ opacity: containerOpacity.get() }));
  const circleStyle = useAnimatedStyle(() => {
    const grown = isFinished.get() ? FINGERPRINT_CIRCLE_FULL_SCALE : scale.get();
    if (!isMotionReduced) return { opacity: 1, transform: [{ scale: grown }] };
    const share = (grown - 1) / (FINGERPRINT_CIRCLE_FULL_SCALE - 1);
    return { opacity: share, transform: [{ scale: FINGERPRINT_CIRCLE_FULL_SCALE }] };
  });
  const upperStyle = useAnimatedStyle(() => ({
    opacity: scale.get() > TEXT_SCALE && (pressed.get() || isFinished.get()) ? 1 : 0,
  }));
  const lowerStyle = useAnimatedStyle(() => ({
    opacity: scale.get() > TEXT_SCALE || isFinished.get() ? 0 : 1,
  }));

  const dim = disabled && { backgroundColor: COLORS.utility.button.alternativeDisabled.background };
  return (
    <Animated.View style={[styles.control, wholeStyle]}>
      <Animated.View style={[styles.upper, upperStyle]}>
        <Text role="status" style={styles.upperText}>
          {text}
        </Text>
      </Animated.View>
      <View style={styles.area}>
        <Animated.View style={[styles.circle, circleStyle]}>
          <Gradient colors={[COLORS.blue, COLORS.greys.veryDark]} angle={180} style={styles.fill} />
        </Animated.View>
        <Pressable
          role="button"
          aria-label={disabled ? TEXTS.hintDisabled : TEXTS.hint}
          aria-disabled={disabled}
          accessibilityHint={tapToComplete ? undefined : 'Hold it'}
          // A finger that drifts while it holds still holds, and no scroll or menu takes it over.
          cancelable={false}
          pressRetentionOffset={200}
          onLongPress={() => {}}
          unstable_pressDelay={0}
          onPressIn={touch}
          onPressOut={letGo}
          onPress={() => {
            if (!wasTouched.current) tap();
          }}
          style={[styles.rim, dim]}
        >
          <View style={[styles.button, dim]}>
            <FingerprintIcon
              size={52}
              color={disabled ? COLORS.utility.button.alternativeDisabled.label : COLORS.white}
            />
          </View>
        </Pressable>
      </View>
      <Animated.View aria-hidden style={[styles.lower, lowerStyle]}>
        <Text style={styles.lowerText}>
          {isHeld && text ? text : disabled ? TEXTS.hintDisabled : TEXTS.hint}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
const untouchable = { pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  control: {
    position: 'absolute',
    bottom: (CHIN_HEIGHT_TRIMMED ?? 0) + FINGERPRINT_OFFSET,
    alignSelf: 'center',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  upper: {
    ...untouchable,
    position: 'absolute',
    top: -(PROGRESS_TEXT_HEIGHT + PROGRESS_TEXT_OFFSET),
    zIndex: 1,
    width: SCREEN_WIDTH,
    height: PROGRESS_TEXT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  upperText: { ...font.h3, textAlign: 'center', color: COLORS.white },
  area: { width: FINGERPRINT_BUTTON_SIZE, height: FINGERPRINT_BUTTON_SIZE },
  circle: {
    ...untouchable,
    ...round(2 * FINGERPRINT_CIRCLE_RADIUS_INITIAL),
    position: 'absolute',
    top: FINGERPRINT_BUTTON_MARGIN,
    left: FINGERPRINT_BUTTON_MARGIN,
    overflow: 'hidden',
  },
  fill: { flex: 1 },
  rim: {
    ...round(FINGERPRINT_BUTTON_SIZE),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blues.transparent,
    touchAction: 'none',
  } as ViewStyle,
  button: {
    ...round(2 * FINGERPRINT_CIRCLE_RADIUS_INITIAL),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blues.primary2,
  },
  lower: {
    ...untouchable,
    position: 'absolute',
    top: FINGERPRINT_BUTTON_SIZE + FINGERPRINT_BUTTON_MARGIN,
    width: SCREEN_WIDTH,
  },
  lowerText: { ...font.paragraph, textAlign: 'center', color: COLORS.white },
});
