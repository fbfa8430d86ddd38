/*
 * Stands in for the list of lessons while it loads, with a round icon and two bars in each row.
 */
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { useShimmerColors } from '@/v2/components/useShimmerColors';

/**
 * Even rows get a title bar of 220, odd ones 180, so that they look like titles of different
 * length.
 */
export function CourseLessonsSkeleton({ count = 5 }: { count?: number }) {
  const colors = useShimmerColors();
  return (
    <View {...asLoading()}>
      {Array.from({ length: count }, (_, row) => (
        <View key={row} style={styles.row}>
          <Shimmer colors={colors} style={styles.icon} />
          <View style={styles.texts}>
            <Shimmer colors={colors} style={[styles.title, { width: row % 2 ? 180 : 220 }]} />
            <Shimmer colors={colors} style={styles.meta} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Each row is 64 high, the icon's 34 and twice 15, so five take 320. `maxWidth` keeps the title
 * bars inside narrow screens.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 15 },
  icon: { width: 34, height: 34, borderRadius: 17 },
  texts: { flex: 1, gap: 8 },
  title: { height: 14, maxWidth: '100%', borderRadius: 6 },
  meta: { width: 90, height: 10, borderRadius: 6 },
});
