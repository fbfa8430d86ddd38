/*
 * Shows the member's check-ins as pages side by side, with a row of chips to jump between them.
 * Submissions and the current scores are turned into snapshots, and one selected index drives the
 * glow, the chips and the track. A chip sets that index and scrolls the track, while the track
 * reports its own moves back through the same state. The takers' statistics load separately and
 * fill in on the pages when they arrive.
 */
import { useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getPillarDiagnosticStats } from '@/api/diagnostic';
import type { DiagnosticStats } from '@/api/diagnostic/types';
import type { SnapRef } from '@/device/scrolling/types';
import { useLoad } from '@/hooks/useLoad';
import { CrownLogo } from '@/theme/CrownLogo';
import { buildDiagHistory } from '@/v2/lib/diagnostic/history';
import { toDiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { nextCheckInAt } from '@/v2/lib/diagnostic/quarters';
import { strongestOf } from '@/v2/lib/diagnostic/recommendations';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DiagnosticHeader } from './DiagnosticHeader';
import { PillarGlow } from './PillarGlow';
import { PageTrack } from './report/PageTrack';
import { QuarterChips } from './report/QuarterChips';
import { ReportPage } from './report/ReportPage';
import { PAGE_PADDING } from './report/reportStyles';
import type { DiagnosticResultsScreenProps } from './types';

/**
 * Stands in until the statistics are loaded. Being made once here, it stays the same object from
 * render to render.
 */
const noStats: DiagnosticStats = { takenCount: null, distribution: null };

/** The report: a page for each quarter's check-in, opened at the newest. */
export default function DiagnosticResultsScreen({
  scores,
  submissions,
  onDone,
  ...openings
}: DiagnosticResultsScreenProps) {
  const styles = useStyles();
  const { pageMaxWidth } = useV2Theme();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { data: stats = noStats } = useLoad('stats', getPillarDiagnosticStats);

  // The stored scores are converted first, because the history is built from the diagnostic form
  // of them. At least one snapshot has to come out: the glow and the next check-in read from the
  // list without testing for an empty one.
  const snapshots = buildDiagHistory(
    submissions.map((submission) => ({ ...submission, scores: toDiagnosticScores(submission.scores) })),
    scores,
  );
  const newest = snapshots.length - 1;
  // The newest index is only the starting value. If snapshots are added later, the member stays on
  // the page they were looking at.
  const [selected, setSelected] = useState(newest);
  const track = useRef<SnapRef>(null);
  // Guards against a list that became shorter: a selected 3 with three snapshots left gives 2, the
  // last page.
  const at = Math.min(selected, newest);
  // Pages are compared with this very object to learn whether they are the latest. Every page gets
  // the next check-in counted from this one, also the pages of older quarters.
  const latest = snapshots[newest];
  // Without a maximum for this layout the page is as wide as the window. Header, chips and pages
  // share this width, so their edges line up.
  const pageWidth = Math.min(width, pageMaxWidth('diagnostic') ?? width);

  return (
    <View style={styles.screen}>
      <PillarGlow color={strongestOf(snapshots[at].scores).p.c} />
      <View style={[styles.column, { width: pageWidth }]}>
        <DiagnosticHeader onBack={onDone} crown={<CrownLogo size={22} color="#5BBDF8" strokeWidth={72} />} />
        <QuarterChips
          quarters={snapshots.map(({ q }) => q)}
          selected={at}
          onSelect={(index) => {
            // Setting the index alone would mark the chip but leave the pages where they are, so
            // the track is moved too.
            setSelected(index);
            track.current?.scrollToIndex(index);
          }}
          width={pageWidth}
        />
      </View>
      <PageTrack
        ref={track}
        selected={at}
        onSelect={setSelected}
        pages={snapshots.map((snap) => ({
          key: snap.q,
          page: (
            <ScrollView
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[styles.page, { width: pageWidth, paddingBottom: bottom + 32 }]}
            >
              <ReportPage
                snap={snap}
                stats={stats}
                isLatest={snap === latest}
                nextCheckIn={nextCheckInAt(latest.submittedAt)}
                openings={openings}
                width={pageWidth}
              />
            </ScrollView>
          ),
        }))}
      />
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  screen: { flex: 1, backgroundColor: palette.diagBg },
  column: { alignSelf: 'center' },
  page: { alignSelf: 'center', paddingTop: 26, paddingHorizontal: PAGE_PADDING },
}));
