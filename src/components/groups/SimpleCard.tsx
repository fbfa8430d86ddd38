/*
 * Fixes GridCard to a square picture and the shared column width.
 */
import { memo } from 'react';

import { ASPECT_RATIO, CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';
import type { CardProps } from './cardProps';
import { GridCard } from './GridCard';

const picture = { aspectRatio: ASPECT_RATIO.perfectSquare, borderRadius: RADIUS.default };

/**
 * width and picture follow the spread, so they win over anything of the same name in props.
 */
export const SimpleCard = memo(function SimpleCard(props: CardProps) {
  return <GridCard {...props} width={CAROUSEL_CARD_WIDTH.twoOrThreeColumns} picture={picture} />;
});
