/*
 * Draws the banner that names the next undone step, with a tick box and a dot for each step. A
 * mask that gains a bit doesn't move the text on at once: the finished step is shown ticked first,
 * and a timer then lets the shown mask catch up with the known one.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useLevel } from '@/contexts/LevelContext';
import { Gradient } from '@/device/gradient/Gradient';
import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { firstStepIn, firstUndoneStep, hasStep, ONBOARD_ALL_DONE_MASK, ONBOARD_STEPS } from './steps';
import { TickBox } from './TickBox';

/**
 * The places where the banner may float and the room kept at its foot are computed from this
 * height as well.
 */
export const BANNER_HEIGHT = 56;
/** How long a step that was just done stays on the banner, ticked. */
const JUST_DONE_MS = 900;

/** Names the next step. */
export function OnboardChecklistBanner({ doneMask }: { doneMask: number }) {
  const styles = useStyles();
  const { currentLevel } = useLevel();
  const [{ known, shown, justDone }, setState] = useState({ known: doneMask, shown: doneMask, justDone: -1 });
  // Setting state while drawing makes React draw again before it shows anything. Storing the new
  // mask as known ends the repetition.
  if (known !== doneMask) {
    // From 1 to 3 the added bit is 2, so step 1 is ticked while the shown mask stays 1. A mask
    // that only loses bits adds nothing, and is shown at once.
    const added = doneMask & ~known;
    setState({ known: doneMask, shown: added ? shown : doneMask, justDone: firstStepIn(added) });
  }

  useEffect(() => {
    if (justDone < 0) return undefined;
    // Another step done meanwhile clears this timer and starts a new one with the newer mask.
    const timer = setTimeout(() => setState({ known, shown: known, justDone: -1 }), JUST_DONE_MS);
    return () => clearTimeout(timer);
  }, [known, justDone]);

  const isAllDone = shown === ONBOARD_ALL_DONE_MASK;
  // When all is done this is −1, which names no step, so the closing text is used.
  const step = justDone < 0 ? firstUndoneStep(shown) : justDone;
  return (
    <Gradient colors={['#4B8BF0', '#5F7BEF']} angle={90} style={styles.banner}>
      <TickBox isTicked={justDone >= 0 || isAllDone} />
      <LiveText numberOfLines={2} style={styles.text}>
        {ONBOARD_STEPS[step] ?? (currentLevel > 1 ? "You're all set" : "You're all set — get to Level 2!")}
      </LiveText>
      <View aria-hidden style={styles.dots}>
        {ONBOARD_STEPS.map((name, index) => (
          <View
            key={name}
            style={[styles.dot, (hasStep(shown, index) || index === justDone) && styles.lit]}
          />
        ))}
      </View>
    </Gradient>
  );
}

const useStyles = themed(({ bucket }) => ({
  banner: {
    height: BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    paddingLeft: 13,
    paddingRight: 16,
    borderRadius: 20,
    boxShadow: '0 8px 24px rgba(20,50,110,0.32)',
  },
  text: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: bucket === 'compact' ? 12.5 : 14.5,
    letterSpacing: -0.1,
    color: '#FFFFFF',
  },
  dots: { flexDirection: 'row', gap: 5 },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: 'rgba(255,255,255,0.35)' },
  lit: { backgroundColor: '#FFFFFF' },
}));
