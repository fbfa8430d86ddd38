/*
 * Holds the place of a row of mentor cards with shimmering blocks, whose size, radius, gap and
 * side padding come from the theme hooks rather than from fixed numbers.
 */
import { View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { useShimmerColors } from '@/v2/components/useShimmerColors';
import { useMentorCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';

type Props = { count?: number; paddingVertical?: number; paddingBottom?: number };

/**
 * `paddingBottom` falls back to `paddingVertical`, which must therefore stand before it: 20 alone
 * gives 20 above and below, and adding a `paddingBottom` of 0 changes only the lower side.
 */
export function MentorRailSkeleton({
  count = 2,
  paddingVertical = 14,
  paddingBottom = paddingVertical,
}: Props) {
  const colors = useShimmerColors();
  const { tokens } = useV2Theme();
  const { width, height, radius, gap } = useMentorCardSizeV2();
  return (
    <View
      {...asLoading()}
      style={{
        flexDirection: 'row',
        gap,
        paddingHorizontal: tokens.cardMx,
        paddingTop: paddingVertical,
        paddingBottom,
        overflow: 'hidden',
      }}
    >
      {Array.from({ length: count }, (_, place) => (
        <Shimmer key={place} colors={colors} style={{ width, height, borderRadius: radius, flexShrink: 0 }} />
      ))}
    </View>
  );
}
