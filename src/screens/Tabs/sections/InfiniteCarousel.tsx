import { useEffect, useRef, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { AUTHOR_CARD_WIDTH, AuthorCarouselCard } from '@/components/groups/AuthorCarouselCard';
import { SnapList } from '@/device/scrolling/SnapList';
import type { SnapRef } from '@/device/scrolling/types';
import { SCREEN_WIDTH } from '@/theme/layout';

/** The mentors stand in the row so many times. It opens in the third row of them. */
const COPIES = 4;
const OPENS_IN = 2;
/** After so long without a new card in the middle the row stands still. */
const REST_MS = 300;

type Props = { groups: readonly ContentGroup[]; onPress: (group: ContentGroup) => void };

/** A row that goes on to both sides: near an end it continues at the same card farther inside. */
export function InfiniteCarousel({ groups, onPress }: Props) {
  const row = useRef<SnapRef>(null);
  const count = groups.length;
  const [front, setFront] = useState(OPENS_IN * count);
  const slots = Array.from({ length: COPIES * count }, (_, index) => ({
    group: groups[index % count],
    index,
  }));

  useEffect(() => {
    const copy = Math.floor(front / count);
    if (copy > 0 && copy < COPIES - 1) return undefined;
    const inside = copy === 0 ? front + count : front - count;
    const timer = setTimeout(() => row.current?.scrollToIndex(inside, false), REST_MS);
    return () => clearTimeout(timer);
  }, [front, count]);

  return (
    <SnapList
      ref={row}
      data={slots}
      keyOf={({ group, index }) => `${group.id}-${index}`}
      render={({ group }) => <AuthorCarouselCard collection={group} onPress={onPress} />}
      itemSize={AUTHOR_CARD_WIDTH}
      gap={16}
      inset={(SCREEN_WIDTH - AUTHOR_CARD_WIDTH) / 2}
      initialIndex={front}
      onIndexChange={setFront}
      label="Mentors"
    />
  );
}
