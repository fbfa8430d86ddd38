import { use, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { ProfileContext } from '@/contexts/ProfileContext';
import { Shimmer } from '@/device/shimmer/Shimmer';
import { memberCache } from '@/services/memberStores';
import { asLoading } from '@/utils/asLoading';

const heights = memberCache('profileSections');
const GAP = 16;
/** Of a row, until a section's own height is known. */
const ROW = 74;
const ROWS = 3;

type Props = PropsWithChildren<{
  name: string;
  isLoading: boolean;
  /** How high the content will be, where that is known before it. */
  height?: number;
}>;

/**
 * Until a section's content is here it takes as much room as last time: nothing below it moves, and a press meets what
 * it was meant for.
 */
export function SectionRoom({ name, isLoading, height: known, children }: Props) {
  const { currentProfile } = use(ProfileContext);
  const key = `${currentProfile?.id}/${name}`;
  if (!isLoading)
    return (
      // The `key` makes this a new view, which reports its height. The placeholder's view would report only a change.
      <View key="content" onLayout={({ nativeEvent }) => heights.set(key, nativeEvent.layout.height)}>
        {children}
      </View>
    );

  const height = known ?? heights.getNumber(key) ?? ROWS * ROW;
  const rows = known ? 1 : Math.min(ROWS, Math.max(1, Math.floor(height / ROW)));
  return (
    <View {...asLoading()} style={{ height, gap: GAP, paddingVertical: GAP / 2 }}>
      {Array.from({ length: rows }, (_, row) => (
        <Shimmer key={row} style={{ flex: 1, borderRadius: 18 }} />
      ))}
    </View>
  );
}
