/*
 * Draws a fixed column of shimmering placeholder bars while an outcome's paths load, on a view
 * whose loading props are made from one label.
 */
import { View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { useShimmerColors } from '@/v2/components/useShimmerColors';

/**
 * Bars without a width take theirs from the layout. The list never changes, so its indexes can
 * serve as keys.
 */
const bars = [
  { width: 140, height: 12, borderRadius: 6, marginBottom: 12 },
  { height: 232, borderRadius: 22, marginBottom: 32 },
  { width: 190, height: 20, borderRadius: 8, marginBottom: 16 },
  ...Array.from({ length: 3 }, () => ({ height: 78, borderRadius: 16, marginBottom: 14 })),
] as const;

export function OutcomeDetailSkeleton() {
  const colors = useShimmerColors();
  return (
    <View {...asLoading('Loading paths')}>
      {bars.map((bar, index) => (
        <Shimmer key={index} colors={colors} style={bar} />
      ))}
    </View>
  );
}
