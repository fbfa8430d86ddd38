/*
 * Shows how the overall score has moved since the previous check-in and since a year ago, and
 * which share of takers it is ahead of. Each figure is worked out from the snapshot first and then
 * handed to a stat card, which is dimmed when there is nothing to compare with. Below the cards,
 * the sparkline draws the whole series, and the two labels under it name its ends.
 */
import { Text, View } from 'react-native';

import { counted } from '@/utils/counted';
import type { DiagSnapshot } from '@/v2/lib/diagnostic/history';
import { diagOverall } from '@/v2/lib/diagnostic/scores';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { DeltaArrow } from './DeltaArrow';
import { MomentumSparkline } from './MomentumSparkline';
import { MomentumStat } from './MomentumStat';
import { ReportSection } from './ReportSection';
import { useReportStyles } from './reportStyles';

/** How the overall score has moved. */
export function MomentumSection({ snap }: { snap: DiagSnapshot }) {
  const styles = useStyles();
  const { lead } = useReportStyles();
  const { scores, prev, prevQ, prevIsLastQuarter, yearAgo, yearAgoQ, percentile, series, seriesQ } = snap;
  const overall = diagOverall(scores);
  // With no earlier check-in the result is that missing value itself, not 0, and the card tests
  // for null to show a dash. A difference of 0 is therefore a real result: 70 now and 70 before
  // gives "no change", while 74 against 70 gives 4 "pts".
  const ofQuarter = prev && overall - diagOverall(prev);
  const ofYear = yearAgo && overall - diagOverall(yearAgo);
  // Used for both `series` and `seriesQ`, so the two must run in parallel. With a single quarter
  // this is 0, which is falsy, and the right-hand label then becomes a dimmed "Next quarter".
  const last = series.length - 1;
  // Tests the type and not the truthiness, so that a percentile of 0 still shows as "0%".
  const isPlaced = typeof percentile === 'number';
  return (
    <ReportSection title="Your momentum">
      {!prev && (
        <Text style={[lead, styles.first]}>
          This is your first snapshot. Come back next quarter to watch how far you have moved.
        </Text>
      )}
      <View style={styles.stats}>
        <MomentumStat
          label={!prev || prevIsLastQuarter ? 'This quarter' : `Since ${prevQ}`}
          value={ofQuarter === null ? '–' : <DeltaArrow value={ofQuarter} />}
          sub={ofQuarter === 0 ? 'no change' : 'pts'}
          muted={!prev}
        />
        <MomentumStat
          label="Year over year"
          value={ofYear === null ? '–' : <DeltaArrow value={ofYear} />}
          sub={yearAgoQ ? `vs ${yearAgoQ}` : 'vs last year'}
          muted={!yearAgo}
        />
        <MomentumStat
          label="Ahead of"
          value={isPlaced ? `${percentile}%` : '–'}
          sub="of Duzerus"
          muted={!isPlaced}
        />
      </View>
      <Text style={styles.caption}>{`Your score over ${counted(series.length, 'quarter')}`}</Text>
      <MomentumSparkline series={series} />
      <View style={styles.ends}>
        <Text style={styles.end}>{`${seriesQ[0]} · ${series[0]}`}</Text>
        <Text style={[styles.end, !last && styles.dimmed]}>
          {last ? `${seriesQ[last]} · ${series[last]}` : 'Next quarter'}
        </Text>
      </View>
    </ReportSection>
  );
}

const useStyles = themed(({ palette, tokens }) => ({
  first: { marginBottom: 18 },
  stats: { flexDirection: 'row', gap: 10 },
  caption: {
    marginTop: 28,
    marginBottom: 10,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: tokens.rpMicro,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: palette.rpMomCap,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  end: { fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpMicro, color: palette.rpSparkLabel },
  dimmed: { opacity: 0.45 },
}));
