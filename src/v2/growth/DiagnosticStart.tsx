/*
 * Invites to start the survey, or to resume it when an answered count is given. That one optional
 * prop switches the kicker, the description, the progress bar and the label of the pill. The
 * number of people who took the diagnostic is loaded here, and appears just in the invitation to
 * start.
 */
import { Pressable, Text, View } from 'react-native';

import { getPillarDiagnosticStats } from '@/api/diagnostic';
import { useLoad } from '@/hooks/useLoad';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useDiagnosticStyles } from './diagnosticStyles';
import { PentagonGlyph } from './PentagonGlyph';
import { PillButton } from './PillButton';

type Props = {
  /** Given while a survey is under way. */
  answered?: number;
  questionCount: number;
  onPress: () => void;
};

/** The card without a result: all of it is one button. */
export function DiagnosticStart({ answered, questionCount, onPress }: Props) {
  const styles = useDiagnosticStyles();
  const { palette } = useV2Theme();
  const { data: stats } = useLoad('stats', getPillarDiagnosticStats);
  // Until the stats arrive, or if they lack the count, this is null and the row is left out. A
  // count of 0 is a real value and is shown.
  const takenCount = stats?.takenCount ?? null;
  // Compared with undefined rather than tested for truth, so a survey with 0 answers still counts
  // as under way.
  const isUnderWay = answered !== undefined;
  // With 23 of 50 answered, 0.46 * 100 makes the bar 46% wide.
  const percent = isUnderWay ? Math.round((answered / questionCount) * 100) : 0;
  return (
    <Pressable role="button" onPress={onPress} style={styles.start}>
      <PentagonGlyph size={104} />
      <Text style={[styles.kicker, styles.startKicker]}>{isUnderWay ? 'KELO · IN PROGRESS' : 'KELO'}</Text>
      <Text style={styles.title}>Five Pillar Diagnostic</Text>
      <Text style={styles.description}>
        {isUnderWay
          ? `You’re ${answered} of ${questionCount} questions in. Pick up right where you left off.`
          : 'See where you really stand across all five pillars, track progress over time & unlock custom path recommendations.'}
      </Text>
      {isUnderWay && (
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${percent}%` }]} />
        </View>
      )}
      <PillButton label={isUnderWay ? 'Resume survey' : 'Start the diagnostic'} />
      {!isUnderWay && takenCount !== null && (
        <View style={styles.taken}>
          <PeopleIcon size={15} color={palette.profileDiagMeta} />
          <Text style={styles.takenCount}>{takenCount.toLocaleString()}</Text>
        </View>
      )}
    </Pressable>
  );
}
