/*
 * Shows a result as one large overall number and a bar with a score for each pillar. Both numbers
 * and bars derive from the same scores through diagOverall and diagEntries, the helpers the result
 * card uses too, so the two places agree. The panel holds no state; its button hands the wish for
 * the report to the parent.
 */
import { Text, View } from 'react-native';

import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagEntries, diagOverall } from '@/v2/lib/diagnostic/scores';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { PillButton } from './PillButton';

type Props = { scores: DiagnosticScores; onViewReport: () => void };

/** The member's latest result, as the drawer shows it. */
export function KeloScorePanel({ scores, onViewReport }: Props) {
  const styles = useStyles();
  // Each v is a share of 1 and is used twice: 0.42 gives a bar 42% wide and the text "4.2". The "
  // /100" is nested in the overall Text so that it flows on the same line, with its own smaller
  // font.
  return (
    <View style={styles.panel}>
      <Text style={styles.kicker}>KELO · YOUR SCORE</Text>
      <Text style={styles.overall}>
        {diagOverall(scores)}
        <Text style={styles.of}> /100</Text>
      </Text>
      <Text style={styles.name}>Five Pillar Diagnostic</Text>
      <View style={styles.rows}>
        {diagEntries(scores).map(({ p, v }) => (
          <View key={p.key} style={styles.row}>
            <View style={[styles.dot, { backgroundColor: p.c }]} />
            <Text numberOfLines={1} style={styles.label}>
              {p.label}
            </Text>
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${Math.round(v * 100)}%`, backgroundColor: p.c }]} />
            </View>
            <Text style={styles.score}>{(v * 10).toFixed(1)}</Text>
          </View>
        ))}
      </View>
      <PillButton label="View my report" onPress={onViewReport} />
    </View>
  );
}

/**
 * The label and the score have fixed widths and the track takes the rest, so the bars of all rows
 * start and end at the same places and can be compared. A label too long for its 94 is cut to one
 * line instead of pushing the track. The track hides its overflow, which keeps the fill inside the
 * rounded ends.
 */
const useStyles = themed(({ palette }) => ({
  panel: { alignItems: 'center' },
  kicker: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.3,
    color: palette.profileDiagKicker,
  },
  overall: { marginTop: 4, fontFamily: FONT_FAMILY_V2.bold, fontSize: 54, color: palette.profileDiagTitle },
  of: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 18, color: palette.profileDiagMeta },
  name: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 14, color: palette.profileDiagDesc },
  rows: {
    alignSelf: 'stretch',
    gap: 13,
    marginTop: 18,
    marginBottom: 22,
    paddingTop: 18,
    borderTopWidth: 1,
    borderTopColor: palette.profileDiagLegendDivider,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 9, height: 9, borderRadius: 5 },
  label: {
    width: 94,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    color: palette.profileDiagLegendLabel,
  },
  track: {
    flex: 1,
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: palette.profileDiagLegendDivider,
  },
  fill: { height: '100%', borderRadius: 3 },
  score: {
    width: 32,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 14,
    textAlign: 'right',
    color: palette.profileDiagLegendValue,
  },
}));
