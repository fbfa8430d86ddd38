/*
 * Holds the place of the continue watching row while it loads, with shimmering cards made of a
 * picture and two lines of text. Width and gap come from the same module as the real cards' sizes,
 * so both follow one source.
 */
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { useShimmerColors } from '@/v2/components/useShimmerColors';
import { CONTINUE_GAP, useContinueCardWidth } from '@/v2/mentors/cards/continueCardSize';

export function ContinueWatchingSkeleton({ count = 2 }: { count?: number }) {
  const colors = useShimmerColors();
  const width = useContinueCardWidth();
  // All sizes follow the width: at 320 the picture is 200 high and the lines are 176 and 240 wide.
  // Cards keep their width, and the row cuts off what doesn't fit.
  return (
    <View {...asLoading()} style={styles.row}>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={{ width, flexShrink: 0 }}>
          <Shimmer colors={colors} style={{ height: width / 1.6, borderRadius: 16 }} />
          <Shimmer colors={colors} style={[styles.name, { width: width * 0.55 }]} />
          <Shimmer colors={colors} style={[styles.meta, { width: width * 0.75 }]} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: CONTINUE_GAP, paddingHorizontal: 20, overflow: 'hidden' },
  name: { height: 14, marginTop: 12, borderRadius: 5 },
  meta: { height: 12, marginTop: 6, borderRadius: 5 },
});
