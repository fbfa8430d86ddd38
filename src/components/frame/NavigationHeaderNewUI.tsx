import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { BlurView } from '@/device/blur/BlurView';
import { Gradient } from '@/device/gradient/Gradient';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';
import { AccountNavigationButton } from './AccountNavigationButton';
import type { ScrollAnimation } from './useScrollAnimation';

/** The scrolled distance over which what lies beneath the header becomes blurred. */
const BLURRED_AFTER = 50;

const HEIGHT = STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 15;
/** Where a page begins that is not to lie under the header. */
export const BELOW_HEADER = HEIGHT + 8;

type Props = { title: string; scrollAnimation: ScrollAnimation };

/** The home's header: a large title and the member's picture, over whatever the home begins with. */
export function NavigationHeaderNewUI({ title, scrollAnimation }: Props) {
  const blur = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(scrollAnimation.get() / BLURRED_AFTER, 0), 1),
  }));
  return (
    <View style={styles.header}>
      <Animated.View style={[StyleSheet.absoluteFill, blur]}>
        <BlurView tint="dark" intensity={24} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Gradient
        colors={[COLORS.blues.veryDark, '#010E1600']}
        locations={[0.1, 1]}
        angle={180}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.row}>
        <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <AccountNavigationButton newUI />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    height: HEIGHT,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
    marginHorizontal: 22,
  },
  title: { ...font.h3Bold, flexShrink: 1, color: COLORS.white },
});
