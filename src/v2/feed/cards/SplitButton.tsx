/*
 * Draws "Read" and "Play Now" side by side on one gradient and passes each press to the parent.
 * The play button also takes on the props that `SwipeAway` offers through `DismissContext`, which
 * puts dismissing within reach of the card's main button. With swiping disabled that value is
 * undefined, and spreading it adds nothing.
 */
import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_INSIDE } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';
import { DismissContext } from './DismissContext';
import { CTA } from './looks';

type Props = { onPressRead: () => void; onPressPlay: () => void };

/** Two buttons in one pill. */
export function SplitButton({ onPressRead, onPressPlay }: Props) {
  const styles = useStyles();
  return (
    <Gradient {...CTA} style={styles.pill}>
      <Pressable role="button" onPress={onPressRead} style={[styles.part, styles.read]}>
        <Text style={styles.label}>Read</Text>
      </Pressable>
      <View style={styles.divider} />
      <Pressable role="button" {...use(DismissContext)} onPress={onPressPlay} style={styles.part}>
        <PlayIcon size={20} />
        <Text style={styles.label}>Play Now</Text>
      </Pressable>
    </Gradient>
  );
}

/**
 * The parts share the width 0.4 to 1, so of 280 about 80 go to "Read" and 200 to "Play Now". The
 * divider leaves out 0.24 of `btnH` at both ends: at 50 it is 26 long in a pill of minimum height.
 */
const useStyles = themed(({ tokens }) => ({
  pill: {
    minHeight: tokens.btnH,
    marginTop: tokens.cardSplitMarginTop,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: tokens.btnH / 2,
    overflow: 'hidden',
  },
  part: {
    ...RING_INSIDE,
    flex: 1,
    alignSelf: 'stretch',
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    borderRadius: tokens.btnH / 2,
  },
  read: { flex: 0.4, paddingLeft: 6 },
  divider: {
    alignSelf: 'stretch',
    width: 1,
    marginVertical: tokens.btnH * 0.24,
    backgroundColor: 'rgba(255,255,255,0.38)',
  },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.fsCta, color: '#FFFFFF' },
}));
