import { useWindowDimensions } from 'react-native';

import { cardLayout } from '@/v2/feed/cards/cardLayout';
import { useCardRoom } from '@/v2/feed/cards/useCardRoom';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { useHasMiniPlayer } from '@/v2/miniPlayer/miniPlayerRoom';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BANNER_HEIGHT } from './OnboardChecklistBanner';

const TWO_LINES = { headline: 2, title: 2 };

/**
 * How high above the window's end the first steps stand without the mini player (`base`), and how high they may stand
 * (`most`).
 */
function useBannerRoom() {
  const { height } = useWindowDimensions();
  const { begin, room } = useCardRoom();
  const { isTablet, sideRail, tokens } = useV2Theme();
  const card = cardLayout(tokens, { hugContent: true, room }, TWO_LINES).height ?? 0;
  return {
    base: isTablet ? 28 : sideRail ? 16 : tokens.tabbarH + 26,
    most: height - BANNER_HEIGHT - (begin + card - tokens.cardPad),
  };
}

/**
 * Whether the window is too low for the first steps to float, whatever plays. The feed uses this alone, so that its
 * cards aren't redrawn when the mini player comes.
 */
export function useIsBannerInList() {
  const { base, most } = useBannerRoom();
  return base > most;
}

/**
 * Where the first steps float, over the bars and below the counters of the card in view. A window too low for that has
 * them in the list; one that only the mini player makes too low has none meanwhile, so that the list stays as it is.
 */
export function useBannerBottom() {
  const { base, most } = useBannerRoom();
  const hasPlayer = useHasMiniPlayer();
  const bottom = base + (hasPlayer ? MINI_PLAYER_HEIGHT + 8 : 0);
  return bottom <= most ? bottom : undefined;
}
