/*
 * Shows a message in a bubble that pops up as it is mounted and lets touches through to what lies
 * beneath. The parent places it by top and removes it again; there is no timer here.
 */
import { View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * The distance from the top of the parent, as the bubble is positioned absolutely.
 */
type Props = { message: string; top: number };

/**
 * A word of encouragement, in a bubble below the crown. Give each message its own `key`, so that its bubble pops up.
 */
export function MomentumBanner({ message, top }: Props) {
  const styles = useStyles();
  return (
    <Animated.View style={[styles.bubble, popUp, { top }]}>
      <View style={styles.notch} />
      <LiveText style={styles.text}>{message}</LiveText>
    </Animated.View>
  );
}

/**
 * The curve's 1.5 carries the scale a little beyond 1 before it settles, which makes the pop. It
 * runs on mount, so a new message in the same view would change the text without it.
 */
const popUp = moving({
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.8 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 280,
  animationTimingFunction: cubicBezier(0.34, 1.5, 0.64, 1),
});

/**
 * The notch is a small square turned by 45°, with borders only on the two sides that then point
 * up. Its middle lies about 28 from the left, and the transformOrigin is set there so that the
 * bubble grows out of its tip. Move the two together.
 */
const useStyles = themed(({ palette }) => ({
  bubble: {
    position: 'absolute',
    left: 54,
    maxWidth: 248,
    paddingVertical: 12,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.diagMomentumBorder,
    backgroundColor: palette.diagMomentumBg,
    boxShadow: '0 10px 24px rgba(4,10,18,0.28)',
    pointerEvents: 'none',
    transformOrigin: '28px 0px',
  },
  notch: {
    position: 'absolute',
    top: -6,
    left: 22,
    width: 11,
    height: 11,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderTopLeftRadius: 3,
    borderColor: palette.diagMomentumBorder,
    backgroundColor: palette.diagMomentumBg,
    transform: [{ rotate: '45deg' }],
  },
  text: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    lineHeight: 20,
    color: palette.diagMomentumText,
  },
}));
