/*
 * Sets the pillars of one snapshot against an earlier check-in and against all takers. The toggle
 * in the header changes `variant`, and from it follow the compared scores and percentile that go
 * to the standing block, the shape and the rows. The carousel doesn't depend on that choice; it
 * needs only the scores and the distribution by pillar.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { DiagnosticStats } from '@/api/diagnostic/types';
import type { DiagSnapshot } from '@/v2/lib/diagnostic/history';
import { diagEntries, diagOverall } from '@/v2/lib/diagnostic/scores';
import { CompareToggle } from './CompareToggle';
import { PillarCompareCarousel } from './PillarCompareCarousel';
import { PillarRow } from './PillarRow';
import { PillarShape } from './PillarShape';
import { ReportSection } from './ReportSection';
import { StandingBlock, type ComparePeriod } from './StandingBlock';

type Props = {
  snap: DiagSnapshot;
  stats: DiagnosticStats;
  /**
   * Decides only whether the standing block shows its chart.
   */
  isLatest: boolean;
  firstName?: string;
  /**
   * Passed on to the carousel, which expects the full page width from edge to edge.
   */
  width: number;
};

/** The five pillars beside an earlier check-in and beside all takers. */
export function PillarsSection({ snap, stats, isLatest, firstName, width }: Props) {
  // Kept in this component, so each mounted section has its own choice and starts with the
  // quarter.
  const [variant, setVariant] = useState<ComparePeriod>('quarter');
  const { scores, percentile } = snap;
  const isYear = variant === 'year';
  // A null check-in becomes undefined, the form in which the optional props below take "nothing to
  // compare". `baseOverall` and each row's `before` are then undefined, too.
  const compareScores = (isYear ? snap.yearAgo : snap.prev) ?? undefined;
  return (
    <ReportSection
      title="Your five pillars"
      aside={<CompareToggle snap={snap} variant={variant} onChange={setVariant} />}
    >
      {typeof percentile === 'number' && (
        <StandingBlock
          percentile={percentile}
          overall={diagOverall(scores)}
          firstName={firstName}
          takenCount={stats.takenCount}
          distribution={stats.distribution}
          baseOverall={compareScores && diagOverall(compareScores)}
          basePercentile={isYear ? snap.yearAgoPercentile : snap.prevPercentile}
          variant={variant}
          showChart={isLatest}
        />
      )}
      <PillarShape scores={scores} compareScores={compareScores} variant={variant} />
      <View>
        {diagEntries(scores).map(({ p, v }) => (
          <PillarRow key={p.key} pillar={p} value={v} before={compareScores?.[p.key]} />
        ))}
      </View>
      {stats.distribution?.pillars && (
        <PillarCompareCarousel scores={scores} pillars={stats.distribution.pillars} width={width} />
      )}
    </ReportSection>
  );
}
