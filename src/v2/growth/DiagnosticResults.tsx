/*
 * Draws the latest diagnostic result: a radar chart, the overall score, one legend entry per
 * pillar and a footer about the next check-in. The scores come in as shares and are turned into
 * display numbers here or by diagOverall. The chart and the pill button both call onPress for the
 * report, while the footer's link calls onPressRetake. Nothing is kept in state, so the parent
 * decides what is shown.
 */
import { Pressable, Text, View } from 'react-native';

import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagQuarterLabel } from '@/v2/lib/diagnostic/quarters';
import { diagEntries, diagOverall } from '@/v2/lib/diagnostic/scores';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useDiagnosticStyles } from './diagnosticStyles';
import { PillButton } from './PillButton';
import { RadarChart } from './RadarChart';

type FooterProps = { canRetake: boolean; inProgress: boolean; onPressRetake: () => void };

/**
 * The link can be pressed in all three cases and calls the same handler: canRetake and inProgress
 * change the wording and the layout, not what a press does.
 */
function Footer({ canRetake, inProgress, onPressRetake }: FooterProps) {
  const styles = useDiagnosticStyles();
  const isDue = canRetake || inProgress;
  // inProgress is asked first, so a member who is both due and already answering reads "under way"
  // and gets "Resume", not "Retake now".
  const text = inProgress
    ? 'Your next check-in is under way.'
    : canRetake
      ? 'Your next quarterly check-in is ready.'
      : 'Retake next quarter to see how far you’ve grown.';
  return (
    <View style={[styles.footer, isDue && styles.oneLine]}>
      <Text style={styles.footerText}>{text}</Text>
      <Pressable role="button" onPress={onPressRetake} style={styles.reach}>
        <Text style={[styles.footerText, styles.link]}>{inProgress ? 'Resume' : 'Retake now'}</Text>
      </Pressable>
    </View>
  );
}

type Props = FooterProps & { scores: DiagnosticScores; latestAt?: number; onPress: () => void };

/** The latest result, with the ways to its report and to the next check-in. */
export function DiagnosticResults({ scores, latestAt, onPress, ...footer }: Props) {
  const styles = useDiagnosticStyles();
  const { bucket } = useV2Theme();
  // A missing latestAt is dropped by filter(Boolean), so the kicker closes up without a doubled
  // dot. Pillar values are shares shown out of ten: 0.42 * 10 with one decimal gives "4.2", and
  // 0.7 gives "7.0".
  return (
    <View style={styles.results}>
      <Text style={styles.kicker}>
        {['KELO', latestAt && diagQuarterLabel(latestAt), 'YOUR RESULTS'].filter(Boolean).join(' · ')}
      </Text>
      <Text style={styles.title}>Five Pillar Diagnostic</Text>
      <Pressable role="button" onPress={onPress} style={styles.radar}>
        {/* In a small window the card must end above the mini player: the feed comes to rest at its top. */}
        <RadarChart scores={scores} height={bucket === 'compact' ? 140 : undefined} />
        <Text style={styles.hint}>Tap to view report</Text>
      </Pressable>
      <View style={styles.overall}>
        <Text style={styles.overallLabel}>KELO Score</Text>
        <Text style={styles.overallValue}>
          {diagOverall(scores)}
          <Text style={styles.of}> /100</Text>
        </Text>
      </View>
      <View style={styles.legend}>
        {diagEntries(scores).map(({ p, v }) => (
          <View key={p.key} style={styles.entry}>
            <View style={[styles.mark, { backgroundColor: p.c }]} />
            <Text numberOfLines={1} style={styles.pillar}>
              {p.label}
            </Text>
            <Text style={styles.score}>{(v * 10).toFixed(1)}</Text>
          </View>
        ))}
      </View>
      <PillButton label="View my report" onPress={onPress} />
      <Footer {...footer} />
    </View>
  );
}
