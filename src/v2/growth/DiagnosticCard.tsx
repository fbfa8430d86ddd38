import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import type { UnknownDiagnostic } from '@/v2/diagnostic/types';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DiagnosticResults } from './DiagnosticResults';
import { DiagnosticStart } from './DiagnosticStart';
import { DiagnosticUnknown } from './DiagnosticUnknown';

export type DiagnosticCardProps = {
  /** None: the member has no result yet, unless it is `unknown`. */
  scores?: DiagnosticScores;
  unknown?: UnknownDiagnostic;
  /** When the latest result was submitted. */
  latestAt?: number;
  /** The next quarter's check-in is due. It may be taken before, too. */
  canRetake: boolean;
  inProgress: boolean;
  answeredCount: number;
  questionCount: number;
  onPress: () => void;
  onPressRetake: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Invites to the five-pillar diagnostic, or shows the latest result and the way to the report. */
export const DiagnosticCard = memo(function DiagnosticCard({
  scores,
  unknown,
  latestAt,
  canRetake,
  inProgress,
  answeredCount,
  questionCount,
  onPress,
  onPressRetake,
  style,
}: DiagnosticCardProps) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <LinearGradient colors={palette.profileDiagBg} style={[styles.card, style]}>
      {scores ? (
        <DiagnosticResults
          scores={scores}
          latestAt={latestAt}
          canRetake={canRetake}
          inProgress={inProgress}
          onPress={onPress}
          onPressRetake={onPressRetake}
        />
      ) : unknown && !inProgress ? (
        <DiagnosticUnknown {...unknown} />
      ) : (
        <DiagnosticStart
          answered={inProgress ? answeredCount : undefined}
          questionCount={questionCount}
          onPress={onPress}
        />
      )}
    </LinearGradient>
  );
});

const useStyles = themed(({ palette, tokens }) => ({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: tokens.cardRadius,
    borderColor: palette.profileDiagBorder,
  },
}));
