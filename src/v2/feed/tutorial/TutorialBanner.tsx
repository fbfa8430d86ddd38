import { use } from 'react';
import Animated from 'react-native-reanimated';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { BANNER_HEIGHT, OnboardChecklistBanner } from './OnboardChecklistBanner';
import type { OnboardTutorialState } from './useOnboardTutorial';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** The first steps, floating over the end of the feed until all are done. */
export function TutorialBanner({ isReady, isHidden, isFading, doneMask }: OnboardTutorialState) {
  const styles = useStyles();
  const { currentlyPlaying } = use(TrackPlayerContext);
  const { isTablet, sideRail, tokens, contentWidth, pageMaxWidth } = useV2Theme();
  if (!isReady || isHidden) return null;

  const widest = pageMaxWidth('feed');
  const side = widest ? Math.max(24, (contentWidth - widest) / 2) : 16;
  const base = isTablet ? 28 : sideRail ? 16 : tokens.tabbarH + 26;
  const bottom = base + (currentlyPlaying?.lesson ? MINI_PLAYER_HEIGHT + 8 : 0);
  return (
    <Animated.View style={[styles.place, { left: side, right: side, bottom }, isFading && styles.gone]}>
      <OnboardChecklistBanner doneMask={doneMask} />
      <MessageFoot height={isFading ? 0 : bottom + BANNER_HEIGHT} />
    </Animated.View>
  );
}

const useStyles = themed(() => ({
  place: {
    position: 'absolute',
    pointerEvents: 'none',
    opacity: 1,
    transform: [{ translateY: 0 }],
    transitionProperty: ['opacity', 'transform'],
    transitionDuration: 450,
    transitionTimingFunction: curves.easeOut,
  },
  gone: { opacity: 0, transform: [{ translateY: 12 }] },
}));
