/*
 * Draws a pressable icon with a shortened figure and lets it beat when `closings` goes up. That
 * number is the key of the inner view, so a new value remounts the view and restarts the
 * animation. At 0 there is no beat, which keeps a fresh card still. An unknown count shows a dash,
 * whereas 0 is a real figure.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, Text } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { fmtK } from '@/v2/lib/fmtK';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';

type Props = PropsWithChildren<{
  label: string;
  /** Absent while nobody knows. */
  count?: number;
  /** The counter beats once for each. */
  closings: number;
  onPress: () => void;
}>;

/** A figure under the card that opens what it counts. */
export function CardCounter({ label, count, closings, onPress, children }: Props) {
  const styles = useStyles();
  return (
    <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress}>
      <Animated.View key={closings} style={[styles.counter, closings > 0 && beat]}>
        {children}
        <Text style={styles.count}>{count === undefined ? '–' : fmtK(count)}</Text>
      </Animated.View>
    </Pressable>
  );
}

/**
 * Without a 0% step it starts from the view's own scale, peaks at 160 ms (40% of 400) and is back
 * at 1 at the end.
 */
const beat = moving({
  animationName: {
    '40%': { transform: [{ scale: 1.08 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: 400,
  animationTimingFunction: curves.easeOut,
});

const useStyles = themed(({ palette }) => ({
  counter: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  count: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: palette.cardStat },
}));
