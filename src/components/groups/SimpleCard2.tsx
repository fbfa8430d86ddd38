/*
 * Fixes GridCard to its own picture shape and gives it a press that starts the player instead of a
 * handler from outside.
 */
import { memo } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { ASPECT_RATIO, CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';
import { GridCard } from './GridCard';

const picture = { aspectRatio: ASPECT_RATIO.wider, borderRadius: RADIUS.big };

/** The whole card plays its group's first lesson. */
export const SimpleCard2 = memo(function SimpleCard2({ item }: { item: ContentGroup }) {
  const { initializePlayer } = usePlayerNavigation();
  // An empty group gives undefined, and the card then gets no onPress. As no onGoToContentGroup is
  // passed, GridCard leaves out the group link too.
  const first = item.data.at(0);
  return (
    <GridCard
      item={item}
      onPress={first && (() => void initializePlayer(first, undefined, item))}
      width={CAROUSEL_CARD_WIDTH.twoOrThreeColumns + 4}
      picture={picture}
      inset={6}
    />
  );
});
