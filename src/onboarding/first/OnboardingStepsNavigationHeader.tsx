/*
 * Lays a progress band and a back button over the onboarding pages. Props feed three shared values
 * through effects, so a new step slides the bar and fades the layers over 250 ms. A fourth shared
 * value, the commit scale, comes from outside: it overrides both opacities and also gates the back
 * press. Band and button sit in separate layers because they hide under different conditions.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import type { OnboardingStepItem } from '@/contexts/OnboardingContext';
import { COLORS } from '@/theme/colors';
import { BackIcon } from '@/theme/icons/LineIcons';
import { SCREEN_WIDTH, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

const CHANGE = { duration: 250 };
/**
 * Also sets the bar's rounding and extra width, and through `HEADER_HEIGHT` the place where a
 * page's list begins.
 */
const BAR_HEIGHT = 7;
/** Under the status bar. */
export const HEADER_HEIGHT = TOP_NAV_BAR_SIZE + BAR_HEIGHT;
/** At this scale the growing circle of `CommitAnimation` reaches the header, which then hides. */
const CIRCLE_AT_HEADER = 9.5;

type Props = {
  currentItem: OnboardingStepItem;
  maxSteps: number;
  onPressBack: (index: number) => void;
  /**
   * Must rest at exactly 1 between animations: the back button ignores presses at other values.
   */
  commitAnimationScale: SharedValue<number>;
};

/** Which question of how many, and the way back, over the pages. */
export function OnboardingStepsNavigationHeader({
  currentItem: { step, index, hideHeader },
  maxSteps,
  onPressBack,
  commitAnimationScale,
}: Props) {
  // Both opacities start at 0, so what is visible on the first step fades in after mounting.
  const bandOpacity = useSharedValue(0);
  const backOpacity = useSharedValue(0);
  const shift = useSharedValue(0);
  // Disables the button as well as fading it, since a view at opacity 0 can still take touches. It
  // also keeps `index - 1` from reaching -1.
  const isFirst = index === 0;

  useEffect(() => bandOpacity.set(withTiming(hideHeader ? 0 : 1, CHANGE)), [bandOpacity, hideHeader]);
  useEffect(() => backOpacity.set(withTiming(isFirst ? 0 : 1, CHANGE)), [backOpacity, isFirst]);
  useEffect(() => {
    // At step 3 of 12 on a 400-wide screen, 300 is missing and the shift is -303.5. The 407-wide
    // bar then ends at 103.5, its round tip just past the quarter mark. At the last step it spans
    // -3.5 to 403.5, so the track clips both round ends. `maxSteps` must be above 0.
    const missing = ((maxSteps - step) / maxSteps) * SCREEN_WIDTH;
    shift.set(withTiming(-missing - BAR_HEIGHT / 2, CHANGE));
  }, [shift, maxSteps, step]);

  // Turns a running scale into a yes or no. Covering cuts the opacity to 0 at once; the faded
  // values stay untouched beneath and show again when the scale falls back.
  const isCovered = useDerivedValue(() => commitAnimationScale.get() > CIRCLE_AT_HEADER);
  const bandStyle = useAnimatedStyle(() => ({ opacity: isCovered.get() ? 0 : bandOpacity.get() }));
  const backStyle = useAnimatedStyle(() => ({ opacity: isCovered.get() ? 0 : backOpacity.get() }));
  const barStyle = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  return (
    <>
      <Animated.View aria-hidden={hideHeader} style={[styles.band, bandStyle]}>
        <View style={styles.label}>
          {step > 0 && <Text style={styles.text}>{`Step ${step} of ${maxSteps}`}</Text>}
        </View>
        <View style={styles.track}>
          <Animated.View style={[styles.bar, barStyle]} />
        </View>
      </Animated.View>
      <Animated.View aria-hidden={isFirst} style={[styles.backLayer, backStyle]}>
        <Pressable
          role="button"
          aria-label="Back"
          disabled={isFirst}
          // While the circle of `CommitAnimation` is growing, nothing beneath it can be pressed.
          onPress={() => commitAnimationScale.get() === 1 && onPressBack(index - 1)}
          style={({ pressed }) => [styles.back, pressed && styles.pressed]}
        >
          <BackIcon size={24} color={COLORS.white} />
        </Pressable>
      </Animated.View>
    </>
  );
}

/**
 * Touches pass through the band to the page, and `box-none` leaves the button as the one target in
 * its layer.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    width: '100%',
    paddingTop: STATUS_BAR_HEIGHT,
    backgroundColor: COLORS.darks.dark3,
    pointerEvents: 'none',
  },
  label: {
    height: TOP_NAV_BAR_SIZE,
    marginHorizontal: 80,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...AppStylesCSS.font.h4, textAlign: 'center', color: COLORS.white },
  track: { height: BAR_HEIGHT, overflow: 'hidden', backgroundColor: COLORS.greyV2 },
  bar: {
    width: SCREEN_WIDTH + BAR_HEIGHT,
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: COLORS.white,
  },
  backLayer: { position: 'absolute', top: STATUS_BAR_HEIGHT, pointerEvents: 'box-none' },
  back: { width: TOP_NAV_BAR_SIZE + 16, height: TOP_NAV_BAR_SIZE, paddingLeft: 9, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
