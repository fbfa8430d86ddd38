/*
 * Draws one shimmering bar in the place of a row's title, with a width the caller can fit to the
 * title expected there.
 */
import { View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { useShimmerColors } from '@/v2/components/useShimmerColors';

export function MentorRowHeadSkeleton({ titleWidth = 150 }: { titleWidth?: number }) {
  const colors = useShimmerColors();
  return (
    <View style={{ paddingHorizontal: 20, paddingTop: 22, paddingBottom: 12 }}>
      <Shimmer colors={colors} style={{ width: titleWidth, height: 18, borderRadius: 6 }} />
    </View>
  );
}
