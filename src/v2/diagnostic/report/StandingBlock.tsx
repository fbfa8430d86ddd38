/*
 * Tells the member's standing in words and, if asked, in a chart. The percentile becomes the large
 * "Top …%" line, an earlier check-in adds a line of change, and a sentence puts the standing
 * beside the score. Parts whose data is missing are left out or worded without it, so the block
 * can be drawn before the comparison figures exist.
 */
import { Text, View } from 'react-native';

import type { DiagnosticDistribution } from '@/api/diagnostic/types';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { compareColors } from './compareColors';
import { DistributionChart } from './DistributionChart';

/**
 * Picks only the wording of the period; the figures compared come in through baseOverall and
 * basePercentile.
 */
export type ComparePeriod = 'quarter' | 'year';

/**
 * Turns "ahead of" into "top": 72 gives 28. The floor of 1 keeps a percentile of 100 from reading
 * "Top 0%".
 */
const topShare = (percentile: number) => Math.max(1, 100 - percentile);

type ChangeProps = { change: number; basePercentile: number; period: string };

/**
 * Zero is handled first, since isUp is false for it too and it would otherwise get the falling
 * arrow. A rise needs its plus sign written out, while a fall brings its minus with the number: -4
 * reads "▼ -4 pts".
 */
function Change({ change, basePercentile, period }: ChangeProps) {
  const styles = useStyles();
  const { palette, scheme } = useV2Theme();
  const isUp = change > 0;
  return (
    <Text style={[styles.change, { color: compareColors(scheme).muted }]}>
      {change === 0 ? (
        `No change since ${period}`
      ) : (
        <>
          <Text style={[styles.bold, { color: isUp ? palette.rpUp : palette.rpDown }]}>
            {isUp ? `▲ +${change} pts` : `▼ ${change} pts`}
          </Text>
          {` from Top ${topShare(basePercentile)}% ${period}`}
        </>
      )}
    </Text>
  );
}

type Props = {
  /** How many of a hundred takers the member is ahead of. */
  percentile: number;
  overall: number;
  firstName?: string;
  takenCount: number | null;
  distribution: DiagnosticDistribution | null;
  /** Of the check-in that is compared. */
  baseOverall?: number;
  /**
   * Null hides the line of change, even when baseOverall is given.
   */
  basePercentile: number | null;
  variant: ComparePeriod;
  showChart: boolean;
};

/** Where the member stands among all takers. */
export function StandingBlock({
  percentile,
  overall,
  firstName,
  takenCount,
  distribution,
  baseOverall,
  basePercentile,
  variant,
  showChart,
}: Props) {
  const styles = useStyles();
  const colors = compareColors(useV2Theme().scheme);
  const opening = firstName ? `${firstName}, you are` : 'You are';
  const group = takenCount === null ? 'Duzerus' : `the ${takenCount.toLocaleString()} Duzerus`;
  const typical = distribution ? `; the typical Duzeru scores ${Math.round(distribution.overallMedian)}` : '';
  // The base score is compared with undefined rather than tested for truth, so an earlier score of
  // 0 still counts. With overall 64, baseOverall 58 and basePercentile 60 the line reads "▲ +6 pts
  // from Top 40%" and the period.
  return (
    <View>
      <Text style={[styles.top, { color: colors.big }]}>{`Top ${topShare(percentile)}%`}</Text>
      {baseOverall !== undefined && typeof basePercentile === 'number' && (
        <Change
          change={overall - baseOverall}
          basePercentile={basePercentile}
          period={variant === 'year' ? 'a year ago' : 'last quarter'}
        />
      )}
      <Text style={[styles.sentence, { color: colors.body }]}>
        {`${opening} ahead of ${percentile}% of ${group} who have taken the diagnostic. `}
        {`Your KELO score is ${overall} out of 100${typical}.`}
      </Text>
      {showChart && distribution && (
        <DistributionChart
          buckets={distribution.overall}
          median={distribution.overallMedian}
          score={overall}
          baseScore={baseOverall}
        />
      )}
    </View>
  );
}

/**
 * No colours here: they depend on the scheme through compareColors and are added inline.
 */
const useStyles = themed(({ tokens }) => ({
  top: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpDisplay,
    lineHeight: tokens.rpDisplay + 8,
    letterSpacing: -0.6,
  },
  change: { marginTop: 4, fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpSmall },
  bold: { fontFamily: FONT_FAMILY_V2.bold },
  sentence: {
    marginTop: 12,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpLead,
    lineHeight: Math.round(tokens.rpLead * 1.52),
  },
}));
