/*
 * Holds the look that the question and reflection cards share, so that a change here reaches both.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';

export const cardStyles = StyleSheet.create({
  card: { ...AppStylesCSS.radius.default, gap: 12, padding: 16, backgroundColor: COLORS.greys.veryDark },
  pressed: { opacity: 0.7 },
  /** An empty line that invites to write. */
  line: { height: 1, backgroundColor: COLORS.greys.darker, opacity: 0.3 },
});
