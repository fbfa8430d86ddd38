import type { ReactNode } from 'react';

import { SnapList } from '@/device/scrolling/SnapList';
import { RING_ROOM } from '@/v2/theme/focusRing';
import { useMentorCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';

type Props<Item> = {
  label: string;
  data: readonly Item[];
  keyOf: (item: Item) => string;
  render: (item: Item, index: number) => ReactNode;
};

/** A row of cards as large as a mentor's, each of which comes to rest in the middle of the page. */
export function MentorRail<Item>(props: Props<Item>) {
  const { tokens } = useV2Theme();
  const { width, height, gap } = useMentorCardSizeV2();
  return (
    <SnapList
      {...props}
      isCentred
      itemSize={width}
      gap={gap}
      inset={tokens.cardMx}
      style={[RING_ROOM, { height: height + 2 * RING_ROOM.paddingVertical }]}
    />
  );
}
