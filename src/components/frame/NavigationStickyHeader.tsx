/*
 * Fades a second title bar in over the first as a shared scroll offset grows, beneath buttons that
 * stay in place. Opacity and the late title's rise are worked out in worklets from the offset,
 * without a render. React state learns only of three phases, `rest`, `both` and `scrolled`, which
 * decide what bars are mounted. The buttons are drawn last, so that they lie over both bars.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { HeaderButtons } from './HeaderButtons';
import type { HeaderProps } from './headerSlots';
import { HeaderTitle } from './HeaderTitle';
import { barOpacity, lateTitle } from './stickyHeader';
import type { ScrollAnimation } from './useScrollAnimation';

type Props = HeaderProps & {
  scrollAnimation: ScrollAnimation;
  /** The title once the screen is scrolled. Without it only the buttons stand there. */
  scrollTitle?: string;
  scrollBackgroundColor?: string;
  /** The scrolled title comes late and rises into place. */
  shouldTitleFadeIn?: boolean;
};

/** Lies over the screen: its buttons, and a bar that fades in as the screen is scrolled. */
export function NavigationStickyHeader({
  scrollAnimation,
  scrollTitle,
  scrollBackgroundColor = COLORS.blues.veryDark,
  shouldTitleFadeIn,
  ...header
}: Props) {
  const { title, navBackgroundColor = COLORS.blues.darker, TitleIcon } = header;
  // At rest the scrolled bar is not mounted, and once it is opaque the resting one is not, so both
  // titles exist only during the fade. Without a `scrollTitle` the resting bar still goes at
  // `scrolled`.
  const [seen, setSeen] = useState<'rest' | 'both' | 'scrolled'>('rest');
  useAnimatedReaction(
    () => {
      // Pulling the list below its top gives a negative offset, which `barOpacity` clamps to 0, so
      // that still counts as rest. The bar is opaque after 0.45 of `TOP_NAV_BAR_SIZE`, or after
      // twice that size with a late title.
      const opacity = barOpacity(scrollAnimation.get(), shouldTitleFadeIn);
      if (opacity === 0) return 'rest';
      return opacity === 1 ? 'scrolled' : 'both';
    },
    (next, before) => {
      // This runs on the UI thread, so the state setter has to be scheduled on the React Native
      // side. Comparing the phases keeps scrolling within one phase from causing a render.
      if (next !== before) scheduleOnRN(setSeen, next);
    },
  );
  const bar = useAnimatedStyle(() => ({ opacity: barOpacity(scrollAnimation.get(), shouldTitleFadeIn) }));
  // At an offset of 160 the title's share is (160 - 124) / (196 - 124) = 0.5, which gives half
  // opacity and a bottom margin of -8. From 196 on it is opaque with a margin of 0.
  const rising = useAnimatedStyle(() => (shouldTitleFadeIn ? lateTitle(scrollAnimation.get()) : {}));

  return (
    <View style={styles.overlay}>
      {!!title && seen !== 'scrolled' && (
        <View style={[styles.bar, { backgroundColor: navBackgroundColor }]}>
          <HeaderTitle title={title} />
        </View>
      )}
      {!!scrollTitle && seen !== 'rest' && (
        <Animated.View style={[styles.bar, { backgroundColor: scrollBackgroundColor }, bar]}>
          <Animated.View style={rising}>
            <HeaderTitle title={scrollTitle} TitleIcon={TitleIcon} />
          </Animated.View>
        </Animated.View>
      )}
      <HeaderButtons {...header} />
    </View>
  );
}

const HEIGHT = STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE;

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    height: HEIGHT,
    pointerEvents: 'box-none',
  },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEIGHT,
    justifyContent: 'center',
    paddingTop: STATUS_BAR_HEIGHT,
  },
});
