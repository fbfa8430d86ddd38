/*
 * Draws a thin bar from two parts in a row, the heard part in the caller's color and a grey line
 * for the rest. Up to 5 percent it is drawn 2 percent wide, while screen readers get the real
 * number.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';

type Props = {
  /** In percent. */
  progress: number;
  color: string;
  label?: string;
};

/** How far a lesson was heard. A little shows as a stub. */
export const ProgressBar = ({ progress, color, label = 'Listened' }: Props) => (
  <View
    accessible
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={progress}
    style={styles.bar}
  >
    <View style={[styles.filled, { width: `${progress > 5 ? progress : 2}%`, backgroundColor: color }]} />
    <View style={styles.rest} />
  </View>
);

/**
 * The rest takes whatever width the filled part leaves.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 2 },
  filled: { height: 2 },
  rest: { flex: 1, height: 1, backgroundColor: COLORS.greys.dark },
});
