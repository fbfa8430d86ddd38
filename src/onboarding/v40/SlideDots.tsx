/*
 * Draws a centred row of `count` dots with the one at index `active` stretched and coloured, and
 * hides the row from screen readers.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';

/** Which of the slides is shown. */
export const SlideDots = ({ count, active }: { count: number; active: number }) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, index === active && styles.active]} />
    ))}
  </View>
);

/**
 * `active` comes after `dot` in the style array, so its width and colour win. With three dots the
 * row measures 8 + 24 + 8 plus two gaps of 8, so 56.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  active: { width: 24, backgroundColor: COLORS.blues.primary2 },
});
