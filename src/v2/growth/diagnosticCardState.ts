import type { DiagnosticState } from '@/v2/diagnostic/types';

/** What the diagnostic's card shows, on the feed and in the profile. */
export const diagnosticCardState = (state: DiagnosticState) => ({
  scores: state.diagScores,
  unknown: state.unknownDiag,
  latestAt: state.diagLatestAt,
  canRetake: state.canRetakeDiag,
  inProgress: state.diagInProgress,
  answeredCount: state.diagAnsweredCount,
  questionCount: state.diagQuestionCount,
});
