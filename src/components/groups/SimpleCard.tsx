import { memo } from 'react';

import type { CardProps } from './cardProps';
import { GridCard } from './GridCard';
import { ASPECT_RATIO, CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';

const picture = { aspectRatio: ASPECT_RATIO.perfectSquare, borderRadius: RADIUS.default };

export const SimpleCard = memo(function SimpleCard(props: CardProps) {
  return <GridCard {...props} width={CAROUSEL_CARD_WIDTH.twoOrThreeColumns} picture={picture} />;
});
