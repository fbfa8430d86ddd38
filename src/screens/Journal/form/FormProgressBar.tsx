/*
 * Draws the place in the form as a row of equal pills laid over the top bar. To a screen reader it
 * is one progress bar with a value, not a row of separate views.
 */
import { StyleSheet, View } from 'react-native';

import type { JournalQuestion } from '@/api/journal/types';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

const HEIGHT = 5;

/**
 * current counts from 1, while the pills count from 0. At 2 of 4 the pills 0 and 1 are filled.
 */
type Props = { current: number; questions: readonly JournalQuestion[] };

/** One pill a question, filled up to the shown one. A dot marks where the kind of question changes. */
export const FormProgressBar = ({ current, questions }: Props) => (
  <View
    accessible
    role="progressbar"
    aria-label="Question"
    aria-valuemin={1}
    aria-valuenow={current}
    aria-valuemax={questions.length}
    style={styles.row}
  >
    {questions.map(({ key, type }, index) => (
      <View key={key} style={styles.slot}>
        {index > 0 && questions[index - 1].type !== type && <View style={styles.dot} />}
        <View style={[styles.pill, index < current && styles.filled]} />
      </View>
    ))}
  </View>
);

/**
 * The row is centred in the navigation bar below the status bar: a bar of 45 would leave (45 - 5)
 * / 2 = 20 above it. It lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: STATUS_BAR_HEIGHT + (TOP_NAV_BAR_SIZE - HEIGHT) / 2,
    left: 56,
    right: 56,
    flexDirection: 'row',
    gap: 2,
    pointerEvents: 'none',
  },
  slot: { flex: 1, flexDirection: 'row', gap: 2 },
  dot: { width: HEIGHT, height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: COLORS.blues.veryDark },
  pill: { ...AppStylesCSS.radius.small, flex: 1, height: HEIGHT, backgroundColor: COLORS.blues.veryDark },
  filled: { backgroundColor: COLORS.white },
});
