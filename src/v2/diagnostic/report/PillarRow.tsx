/*
 * One line of the pillar list: name, bar and score out of ten. When an earlier value is given, a
 * thin marker on the bar shows where it stood, and the difference appears under the score.
 */
import { Text, View } from 'react-native';

import type { DiagPillar } from '@/v2/lib/diagnostic/pillars';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Changes below this don't show in a score of one decimal. */
const LEAST_CHANGE = 0.05;

/**
 * Both `value` and `before` run from 0 to 1. They are multiplied by 100 for the bar and by 10 for
 * the figures, so 0.72 fills 72% and reads "7.2".
 */
type Props = { pillar: DiagPillar; value: number; /** At the check-in that is compared. */ before?: number };

export function PillarRow({ pillar, value, before }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Compared with undefined and not by truthiness, since an earlier score of 0 is a real one. The
  // result is in points out of ten: 0.75 after 0.5 gives 2.5, shown as "▲+2.5".
  const change = before === undefined ? undefined : (value - before) * 10;
  // The first case takes a missing change, none, and one of at most `LEAST_CHANGE` either way;
  // these get no arrow and the flat colour. So 0.04 stays neutral, while 0.3 points up and -0.3
  // down.
  const [arrow, color] =
    !change || Math.abs(change) <= LEAST_CHANGE
      ? ['', palette.rpFlat]
      : change > 0
        ? ['▲', palette.rpUp]
        : ['▼', palette.rpDown];
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <View style={[styles.dot, { backgroundColor: pillar.c }]} />
        <Text numberOfLines={1} style={styles.label}>
          {pillar.label}
        </Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${Math.round(value * 100)}%` }]} />
        {before !== undefined && <View style={[styles.marker, { left: `${Math.round(before * 100)}%` }]} />}
      </View>
      <View style={styles.figures}>
        <Text style={styles.score}>{(value * 10).toFixed(1)}</Text>
        {change !== undefined && (
          <Text style={[styles.change, { color }]}>
            {`${arrow}${change > 0 ? '+' : ''}${change.toFixed(1)}`}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The fixed widths of `name` and `figures` make the bars of all rows start and end at the same
 * places, so that they can be compared by eye. The marker stands out 4 above and below the track,
 * and its margin of -1 centres its width of 2 on the earlier value.
 */
const useStyles = themed(({ palette, tokens }) => ({
  row: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { width: 112, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 3 },
  label: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpBody, color: palette.rpFname },
  track: { flex: 1, height: 7, borderRadius: 4, backgroundColor: palette.rpFbarTrack },
  fill: { height: '100%', borderRadius: 4, backgroundColor: palette.rpFbarFill },
  marker: {
    position: 'absolute',
    top: -4,
    bottom: -4,
    width: 2,
    marginLeft: -1,
    borderRadius: 1,
    backgroundColor: palette.rpFprev,
  },
  figures: { width: 44, alignItems: 'flex-end' },
  score: { fontFamily: FONT_FAMILY_V2.bold, fontSize: tokens.rpLead, color: palette.rpFscore },
  change: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpMicro },
}));
