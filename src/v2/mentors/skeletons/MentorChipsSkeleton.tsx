/*
 * Draws a row of four shimmering chips of uneven width, cut off where the screen ends.
 */
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { useShimmerColors } from '@/v2/components/useShimmerColors';

/**
 * The widths serve as React keys too, so no two may be equal.
 */
const WIDTHS = [104, 82, 96, 78];

export function MentorChipsSkeleton() {
  const colors = useShimmerColors();
  return (
    <View style={styles.row}>
      {WIDTHS.map((width) => (
        <Shimmer key={width} colors={colors} style={[styles.chip, { width }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 20, paddingVertical: 6, overflow: 'hidden' },
  chip: { height: 38, borderRadius: 12 },
});
