import { useWindowDimensions } from 'react-native';

import { cardLayout } from '@/v2/feed/cards/cardLayout';
import { useCardRoom } from '@/v2/feed/cards/useCardRoom';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { useMiniPlayerLesson } from '@/v2/miniPlayer/useMiniPlayerLesson';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BANNER_HEIGHT } from './OnboardChecklistBanner';

const TWO_LINES = { headline: 2, title: 2 };

/**
 * Where the first steps float, over the bars and below the counters of the card in view. A window too low for that has
 * them in the list; one that only the mini player makes too low has none meanwhile, so that the list stays as it is.
 */
export function useBannerPlace(): { bottom?: number; isInList: boolean } {
  const { height } = useWindowDimensions();
  const { begin, room } = useCardRoom();
  const hasPlayer = !!useMiniPlayerLesson();
  const { isTablet, sideRail, tokens } = useV2Theme();

  const card = cardLayout(tokens, { hugContent: true, room }, TWO_LINES).height ?? 0;
  const most = height - BANNER_HEIGHT - (begin + card - tokens.cardPad);
  const base = isTablet ? 28 : sideRail ? 16 : tokens.tabbarH + 26;
  const bottom = base + (hasPlayer ? MINI_PLAYER_HEIGHT + 8 : 0);
  return { bottom: bottom <= most ? bottom : undefined, isInList: base > most };
}
