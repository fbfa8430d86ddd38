import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useReducedMotion, type SharedValue } from 'react-native-reanimated';

import { Gradient } from '@/device/gradient/Gradient';
import { described } from '@/device/text/described';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';
import { FingerprintIcon } from './FingerprintIcon';
import { useCommit } from './useCommit';

export { DELAY_ON_FINISH_ANIMATION } from './useCommit';

const FINGERPRINT_OFFSET = 60;
const FINGERPRINT_BUTTON_SIZE = 96;
const FINGERPRINT_BUTTON_MARGIN = 8;
const FINGERPRINT_CIRCLE_RADIUS_INITIAL = 40;
const PROGRESS_TEXT_HEIGHT = 80;
const PROGRESS_TEXT_OFFSET = 60;
const CIRCLE_CENTRE = FINGERPRINT_OFFSET + FINGERPRINT_CIRCLE_RADIUS_INITIAL + FINGERPRINT_BUTTON_MARGIN;
/** What the control takes of a page's lower end, its words included. */
export const COMMIT_HEIGHT = FINGERPRINT_OFFSET + FINGERPRINT_BUTTON_SIZE + 16;
/** At this scale the circle reaches the upper corners of the screen. */
const FINGERPRINT_CIRCLE_FULL_SCALE =
  Math.hypot(SCREEN_WIDTH / 2, SCREEN_HEIGHT - CIRCLE_CENTRE) / FINGERPRINT_CIRCLE_RADIUS_INITIAL;
/** From here on the circle hides the words under the button, and those above it take over. */
const TEXT_SCALE = 3.5;

const HINT = 'Tap to seal the promise to yourself';

type Props = {
  disabled?: boolean;
  /** Called once for each sealed promise. */
  onComplete: () => void;
  /** The circle's scale. The screen makes it, with the value 1, and may let other things follow the circle's growth. */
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
  const isMotionReduced = useReducedMotion();
  const { opacity, pressed, isFinished, isHeld, isGrown, text, touch, letGo, click } = useCommit({
    disabled,
    onComplete,
    scale,
    fullScale: FINGERPRINT_CIRCLE_FULL_SCALE,
    tapToComplete,
  });

  const wholeStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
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
    <>
      {/* What the circle lies over can't be pressed through it, nor while a full one leads on. */}
      {isGrown && <View style={StyleSheet.absoluteFill} />}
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
            aria-label={HINT}
            aria-disabled={disabled}
            {...described(tapToComplete ? undefined : 'Hold it')}
            // Keeps the hold: the finger may drift, no scrolling takes it over, and a long press opens no menu.
            cancelable={false}
            pressRetentionOffset={200}
            onLongPress={() => {}}
            unstable_pressDelay={0}
            onPressIn={touch}
            onPressOut={letGo}
            onPress={click}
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
          <Text style={styles.lowerText}>{(isHeld && text) || HINT}</Text>
        </Animated.View>
        <MessageFoot height={COMMIT_HEIGHT + (CHIN_HEIGHT_TRIMMED ?? 0)} />
      </Animated.View>
    </>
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
