/*
 * Lays the communities out as cards in a row that scrolls sideways, and leaves the row empty while
 * the list is undefined.
 */
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import type { Community } from 'social-client/types';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { RecommendedCard } from './RecommendedCard';
import { useExploreStyles } from './useExploreStyles';

type Props = { communities?: readonly Community[]; onPress: (community: Community) => void };

export function RecommendedRow({ communities, onPress }: Props) {
  const styles = useExploreStyles();
  const row = useRef<ScrollView>(null);
  // The hook takes the ref itself, not the ScrollView, since `row.current` is still null during
  // the first render.
  useMouseDrag(row, 1, true);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.recommendedRow}
    >
      {communities?.map((community) => (
        <RecommendedCard key={community.communityId} community={community} onPress={onPress} />
      ))}
    </ScrollView>
  );
}
