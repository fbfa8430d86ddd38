/*
 * Draws a horizontal bar that grows from the left to its share. The length in percent becomes a
 * scale between 0 and 1, which is animated again whenever it changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import { themed } from '../theme/themed';

const GROW_MS = 420;

type Props = {
  myVote: boolean;
  /** In percent. */
  length: number;
};

/** An answer's share of the votes. */
export function PollBar({ myVote, length }: Props) {
  const styles = useStyles();
  // Kept in state so that renders share one value. A new length then grows from where the bar
  // stands, not from 0.
  const [share] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    const toValue = length / 100;
    // The native driver can animate a transform but not a width, hence `scaleX`: a length of 25
    // ends at 0.25.
    Animated.timing(share, { toValue, duration: GROW_MS, easing, useNativeDriver: true }).start();
  }, [length, share]);
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, myVote && styles.mine, { transform: [{ scaleX: share }] }]} />
    </View>
  );
}

const useStyles = themed((colors) => ({
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.line },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: colors.baseShade1 },
  mine: { backgroundColor: colors.primary },
}));
