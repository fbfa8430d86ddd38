/*
 * Shows progress through the onboarding as a row of segments, filled up to the given step, with an
 * optional line of text. For step 2 the first two segments are white and the text reads "STEP 2 OF
 * 4".
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * Sets the number of segments, the maximum told to screen readers and the number in the text.
 */
const TOTAL_STEPS = 4;

/** One segment for each step; the questions also say where they stand. */
export const SegmentedBar = ({ step, hasCount }: { step: number; hasCount?: boolean }) => (
  <View style={styles.head}>
    <View
      accessible
      role="progressbar"
      aria-label="Progress"
      aria-valuemin={0}
      aria-valuemax={TOTAL_STEPS}
      aria-valuenow={step}
      style={styles.bar}
    >
      {Array.from({ length: TOTAL_STEPS }, (_, index) => (
        <View key={index} style={[styles.segment, index < step && styles.active]} />
      ))}
    </View>
    {hasCount && <Text style={styles.count}>{`STEP ${step} OF ${TOTAL_STEPS}`}</Text>}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 20, paddingTop: 20 },
  bar: { flexDirection: 'row', gap: 6 },
  segment: { flex: 1, height: 5, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.28)' },
  active: { backgroundColor: COLORS.white },
  count: { ...font.smallBold, color: COLORS.greys.light },
});
