/*
 * Draws the ring and, inside it, either the counted percentage or the tick. It holds no state, so
 * the caller moves it by passing new numbers.
 */
import { StyleSheet, Text } from 'react-native';

import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { COLORS } from '@/theme/colors';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';

/**
 * `ring` runs from 0 to 100 and is divided for drawing, so 48.5 fills 0.485 of the circle.
 * `progress` is only printed.
 */
type Props = { ring: number; progress: number; isDone: boolean };

/** Counts while the path is made, and ends with a tick. */
export const AnalysisRing = ({ ring, progress, isDone }: Props) => (
  <ProgressRing
    size={200}
    strokeWidth={8}
    progress={ring / 100}
    color={COLORS.blue}
    trackColor={COLORS.greys.veryDark}
    label="Your growth path"
  >
    {isDone ? (
      <CheckIcon size={72} color={COLORS.blue} />
    ) : (
      <Text style={styles.count}>{`${progress}%`}</Text>
    )}
  </ProgressRing>
);

const styles = StyleSheet.create({
  count: { ...font.h0, fontVariant: ['tabular-nums'], color: COLORS.greys.medium },
});
