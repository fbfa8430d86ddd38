import { use } from 'react';
import { useWindowDimensions } from 'react-native';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { cardLayout } from '@/v2/feed/cards/cardLayout';
import { useCardRoom } from '@/v2/feed/cards/useCardRoom';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BANNER_HEIGHT } from './OnboardChecklistBanner';

/** From a card's end to its buttons, besides its padding. */
const COUNTERS = 24;
const TWO_LINES = { headline: 2, title: 2 };

/** Where the first steps float, over the bars; nowhere if they would lie on the buttons of the card in view. */
export function useBannerPlace() {
  const { height } = useWindowDimensions();
  const { begin, room } = useCardRoom();
  const { currentlyPlaying } = use(TrackPlayerContext);
  const { isTablet, sideRail, tokens } = useV2Theme();

  const base = isTablet ? 28 : sideRail ? 16 : tokens.tabbarH + 26;
  const bottom = base + (currentlyPlaying?.lesson ? MINI_PLAYER_HEIGHT + 8 : 0);
  const card = cardLayout(tokens, { hugContent: true, room }, TWO_LINES).height ?? 0;
  const buttonsEnd = begin + card - tokens.cardPad - COUNTERS - tokens.cardStatsMarginTop;
  return height - bottom - BANNER_HEIGHT >= buttonsEnd ? bottom : undefined;
}
