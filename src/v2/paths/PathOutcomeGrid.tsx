/*
 * Lays out the outcome goals as rows of equally wide tiles, with more columns on tablets. While
 * there are no goals, LoadState takes the grid's place and gets the loading and failure flags
 * along with the retry function.
 */
import { View } from 'react-native';

import type { OutcomeGoal } from '@/api/goals/types';
import type { SizeClass } from '@/theme/sizeClasses';
import { useOutcomeGoals } from '@/v2/catalogue/outcomeGoals';
import { LoadState } from '@/v2/components/LoadState';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { OutcomeTile } from './OutcomeTile';

/**
 * Size classes that aren't listed get 2 columns.
 */
const COLUMNS: Partial<Record<SizeClass, number>> = { tablet: 3, tabletWide: 4 };

type Props = { onPressCategory: (goal: OutcomeGoal) => void };

/** All that paths can lead to. */
export function PathOutcomeGrid({ onPressCategory }: Props) {
  const styles = useStyles();
  const { sizeClass } = useV2Theme();
  const { goals, isLoading, hasFailed, retry } = useOutcomeGoals();
  const columns = COLUMNS[sizeClass] ?? 2;
  // The last row is padded with undefined: 7 goals in 3 columns make 3 rows, the last with one
  // goal and two gaps. The gaps still render as empty cells, which keeps the last tile at one
  // column's width. Each row starts with a goal, so its id can be the row's key.
  const rows = Array.from({ length: Math.ceil(goals.length / columns) }, (_, row) =>
    Array.from({ length: columns }, (__, column) => goals[row * columns + column]),
  );
  return (
    <View style={styles.grid}>
      {rows.map((row) => (
        <View key={row[0].id} style={styles.row}>
          {row.map((goal, column) => (
            <View key={goal?.id ?? column} style={styles.cell}>
              {goal && <OutcomeTile goal={goal} onPress={onPressCategory} />}
            </View>
          ))}
        </View>
      ))}
      {!goals.length && (
        <LoadState isLoading={isLoading} hasFailed={hasFailed} retry={retry} what="the outcomes" />
      )}
    </View>
  );
}

const useStyles = themed(({ bucket }) => {
  const gap = bucket === 'compact' ? 10 : 12;
  return {
    grid: { gap, paddingHorizontal: bucket === 'compact' ? 16 : 20 },
    row: { flexDirection: 'row', gap },
    cell: { flex: 1 },
  };
});
