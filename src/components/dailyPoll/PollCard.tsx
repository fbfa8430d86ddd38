/*
 * Draws a diagonal gradient with padding and rounded corners around the children it is given. The
 * caller's `style` comes after the card's own in the array, so it can override the width, the
 * padding or the radius.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

/** The dark card that a poll stands on. */
export const PollCard = ({ style, children }: Props) => (
  <Gradient colors={[COLORS.veryDarkPurple, COLORS.blues.veryDark]} angle={135} style={[styles.card, style]}>
    {children}
  </Gradient>
);

const styles = StyleSheet.create({
  card: { width: '100%', padding: 20, borderRadius: RADIUS.big, overflow: 'hidden' },
});
