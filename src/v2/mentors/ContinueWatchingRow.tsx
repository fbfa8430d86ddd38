/*
 * Draws a horizontal row of course cards under its own heading. Cards that are there stay visible
 * even while a reload runs or has failed; without cards LoadState takes their place. With no
 * cards, no loading and no failure, the heading goes too.
 */
import { useRef } from 'react';
import { FlatList } from 'react-native';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import type { ContinueWatchingCardModel } from '@/v2/catalogue/types';
import { LoadState } from '@/v2/components/LoadState';
import { RING_ROOM } from '@/v2/theme/focusRing';
import { CONTINUE_GAP } from './cards/continueCardSize';
import { ContinueWatchingCard } from './cards/ContinueWatchingCard';
import { RowHead } from './RowHead';
import { ContinueWatchingSkeleton } from './skeletons/ContinueWatchingSkeleton';

/**
 * The row's limit: of nine cards, the first six are drawn in the order given.
 */
const SHOWN = 6;

type Props = {
  cards: readonly ContinueWatchingCardModel[];
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
  onPress: (card: ContinueWatchingCardModel) => void;
};

/** The courses that the member began. For who began none there is no such row. */
export function ContinueWatchingRow({ cards, onPress, ...load }: Props) {
  const row = useRef<FlatList>(null);
  // Called before the early return, because hooks must run in the same order on every render. The
  // last argument is true just when the FlatList is rendered, so that the ref has something to
  // hold.
  useMouseDrag(row, 1, cards.length > 0);
  if (!cards.length && !load.isLoading && !load.hasFailed) return null;
  return (
    <>
      <RowHead title="Continue watching" />
      {cards.length ? (
        <FlatList
          ref={row}
          horizontal
          aria-label="Continue watching"
          data={cards.slice(0, SHOWN)}
          keyExtractor={({ realContentGroupId }) => realContentGroupId}
          showsHorizontalScrollIndicator={false}
          style={RING_ROOM}
          contentContainerStyle={{ gap: CONTINUE_GAP, paddingHorizontal: 20 }}
          renderItem={({ item }) => (
            <ContinueWatchingCard entry={item} mentor={item.realMentor} onPress={onPress} />
          )}
        />
      ) : (
        <LoadState {...load} what="what you were watching" skeleton={<ContinueWatchingSkeleton />} />
      )}
    </>
  );
}
