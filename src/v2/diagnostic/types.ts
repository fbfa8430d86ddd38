import type { DiagnosticSubmission } from '@/api/diagnostic/types';
import type { MentorCardModel, OnToast } from '@/contexts/ShellContext';
import type { PathCardModel } from '@/v2/catalogue/types';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import type { DiagnosticAnswer } from '@/v2/lib/diagnostic/surveyAnswers';

/** The results are being read, or could not be. */
export type UnknownDiagnostic = { hasFailed: boolean; retry: () => void };

/** The state of the five-pillar diagnostic that the feed's and the profile's cards show. */
export type DiagnosticState = {
  diagScores?: DiagnosticScores;
  /** Given while nobody knows whether there are scores. */
  unknownDiag?: UnknownDiagnostic;
  diagLatestAt?: number;
  canRetakeDiag: boolean;
  diagInProgress: boolean;
  diagAnsweredCount: number;
  diagQuestionCount: number;
};

export type DiagnosticSurveyScreenProps = {
  initialAnswers: DiagnosticAnswer[];
  onAnswersChange: (answers: DiagnosticAnswer[]) => void;
  onBack: () => void;
  onFinish: (scores: DiagnosticScores) => void;
};

export type DiagnosticResultsScreenProps = {
  scores: DiagnosticScores;
  /** Newest first. */
  submissions: DiagnosticSubmission[];
  onToast: OnToast;
  onRetake: () => void;
  onDone: () => void;
  onOpenCourse: (mentor: MentorCardModel) => void;
  onSelectPath: (path: PathCardModel) => void;
  onPlayPath: (path: PathCardModel) => void;
};
