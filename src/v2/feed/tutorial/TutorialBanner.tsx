/*
 * Puts the checklist either into the flow of the list or, when bottom is given, over the page at
 * that height. The tutorial state decides whether it is there at all and when it fades.
 */
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BANNER_HEIGHT, OnboardChecklistBanner } from './OnboardChecklistBanner';
import type { OnboardTutorialState } from './useOnboardTutorial';

type Props = OnboardTutorialState & {
  /** Above the lower edge; without it the banner stands where it is put. */
  bottom?: number;
};

/** The first steps, shown until all are done. */
export function TutorialBanner({ isReady, isHidden, isFading, doneMask, bottom }: Props) {
  const styles = useStyles();
  const { contentWidth, pageMaxWidth } = useV2Theme();
  // During the farewell isHidden is still false, so the banner stays mounted long enough to fade.
  if (!isReady || isHidden) return null;

  const widest = pageMaxWidth('feed');
  // A content width of 1000 with a page of 600 leaves 200 at each side.
  const side = widest ? Math.max(24, (contentWidth - widest) / 2) : 16;
  // The comparison with undefined lets a bottom of 0 float too.
  const floating = bottom !== undefined && [styles.floating, { left: side, right: side, bottom }];
  return (
    <Animated.View style={[styles.banner, floating, isFading && styles.gone]}>
      <OnboardChecklistBanner doneMask={doneMask} />
      {floating && <MessageFoot height={isFading ? 0 : bottom + BANNER_HEIGHT} />}
    </Animated.View>
  );
}

/**
 * The fade lasts as long as FADE_MS in useOnboardTutorial, after which the banner is taken away;
 * change both together.
 */
const useStyles = themed(({ tokens }) => ({
  banner: {
    marginHorizontal: tokens.cardMx,
    marginBottom: 22,
    opacity: 1,
    transform: [{ translateY: 0 }],
    ...moving({
      transitionProperty: ['opacity', 'transform'],
      transitionDuration: 450,
      transitionTimingFunction: curves.easeOut,
    }),
  },
  floating: { position: 'absolute', marginHorizontal: 0, marginBottom: 0, pointerEvents: 'none' },
  gone: { opacity: 0, transform: [{ translateY: 12 }] },
}));
