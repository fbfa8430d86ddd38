/*
 * Draws the pillars as a radar chart, with the compared check-in passed along when there is one.
 * In that case it also works out each pillar's change and names the highest and the lowest beside
 * the chart. Without a comparison the cells are left out and the chart gets wider.
 */
import { Text, View } from 'react-native';

import { RadarChart } from '@/v2/growth/RadarChart';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagEntries } from '@/v2/lib/diagnostic/scores';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import type { ComparePeriod } from './StandingBlock';

/**
 * `change` is in points out of ten, and negative for a fall.
 */
type Move = { label: string; change: number };

/**
 * Arrow and colour follow the sign of the change and not the title: when every pillar has fallen,
 * even the "Biggest gain" cell shows a fall. A change of 0 gets the upward arrow but no plus sign.
 */
function MoveCell({ title, move }: { title: string; move: Move }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { label, change } = move;
  const isDown = change < 0;
  return (
    <View style={styles.cell}>
      <Text style={styles.cellTitle}>{title}</Text>
      <Text style={[styles.move, { color: isDown ? palette.rpDown : palette.rpUp }]}>
        {`${isDown ? '▼' : '▲'} ${label} ${change > 0 ? '+' : ''}${change.toFixed(1)}`}
      </Text>
    </View>
  );
}

type Props = { scores: DiagnosticScores; compareScores?: DiagnosticScores; variant: ComparePeriod };

/** The pillars as one shape, and what has moved most since the compared check-in. */
export function PillarShape({ scores, compareScores, variant }: Props) {
  const styles = useStyles();
  // Stays undefined without a comparison, which hides both cells. Scores from 0 to 1 are scaled to
  // points, so 0.8 after 0.6 gives "+2.0". The cells then reduce this list with strict
  // comparisons, so on a tie the earlier pillar is kept. The list must not be empty, as `reduce`
  // has no initial value here.
  const moves =
    compareScores &&
    diagEntries(scores).map(({ p, v }) => ({ label: p.label, change: (v - compareScores[p.key]) * 10 }));
  return (
    <View style={styles.row}>
      <View style={[styles.radar, !moves && styles.alone]}>
        <RadarChart scores={scores} compareScores={compareScores} compareVariant={variant} height="100%" />
      </View>
      {moves && (
        <View style={styles.cells}>
          <MoveCell
            title="Biggest gain"
            move={moves.reduce((best, move) => (move.change > best.change ? move : best))}
          />
          <MoveCell
            title="Watch"
            move={moves.reduce((worst, move) => (move.change < worst.change ? move : worst))}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `alone` comes after `radar` in the style list and so overrides its width.
 */
const useStyles = themed(({ palette, tokens }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginVertical: 26 },
  radar: { width: '50%', aspectRatio: 230 / 200 },
  alone: { width: '60%' },
  cells: { flex: 1, gap: 14, paddingLeft: 14 },
  cell: { paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: palette.rpMoveBorder },
  cellTitle: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: tokens.rpMicro,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: palette.rpMoveLabel,
  },
  move: { marginTop: 4, fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpBody },
}));
