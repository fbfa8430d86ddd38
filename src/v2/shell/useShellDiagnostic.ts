import { use, useState, useSyncExternalStore } from 'react';
import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useRealPillarDiagnosticHistory } from '@/v2/diagnostic/useRealPillarDiagnosticHistory';
import { submitRealDiagnostic } from '@/v2/lib/diagnostic/submitRealDiagnostic';
import { nextCheckInAt } from '@/v2/lib/diagnostic/quarters';
import {
  forgetSurveyAnswers,
  keepSurveyAnswers,
  parseSurveyAnswers,
  surveyAnswersText,
  watchSurveyAnswers,
  type DiagnosticAnswer,
} from '@/v2/lib/diagnostic/surveyAnswers';
import { clock } from '@/utils/clock';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import type { OnToast } from '@/contexts/ShellContext';
import type { DiagnosticState } from '@/v2/diagnostic/types';

/** The five-pillar survey as the shell holds it. Its answers stay on the device until it is finished. */
export function useShellDiagnostic(onToast: OnToast) {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { refresh: refreshLevel } = useLevel();
  const { history, latestReal, refresh: refreshHistory } = useRealPillarDiagnosticHistory();
  const answers = parseSurveyAnswers(
    useSyncExternalStore(watchSurveyAnswers, () => memberId && surveyAnswersText(memberId)),
  );
  const [isSurveyOpen, setSurveyOpen] = useState(false);
  const [areResultsOpen, setResultsOpen] = useState(false);
  const [finished, setFinished] = useState<{ scores: DiagnosticScores; at: number }>();

  const scores = finished?.scores ?? latestReal;
  const answered = answers.filter((answer) => answer !== null).length;
  const latestAt = Math.max(history[0]?.submittedAt ?? 0, finished?.at ?? 0) || undefined;

  /** Every way to the survey: it goes on with the answers that are there. */
  const openSurvey = () => setSurveyOpen(true);
  const openResults = () => setResultsOpen(true);

  const state: DiagnosticState = {
    diagScores: scores,
    diagLatestAt: latestAt,
    canRetakeDiag: !latestAt || clock.now() >= nextCheckInAt(latestAt),
    diagInProgress: answered > 0,
    diagAnsweredCount: answered,
    diagQuestionCount: answers.length,
  };

  return {
    state,
    scores,
    history,
    answers,
    setAnswers: (given: DiagnosticAnswer[]) => {
      if (memberId) keepSurveyAnswers(memberId, given);
    },
    isSurveyOpen,
    openSurvey,
    closeSurvey: () => setSurveyOpen(false),
    areResultsOpen,
    openResults,
    closeResults: () => setResultsOpen(false),
    /** The card, in the feed and on the profile: the report comes first. */
    pressCard: scores ? openResults : openSurvey,
    /** The results show at once. Scores that could not be sent are kept, and the member is told. */
    finish: async (result: DiagnosticScores) => {
      setSurveyOpen(false);
      setFinished({ scores: result, at: clock.now() });
      setResultsOpen(true);
      if (memberId) forgetSurveyAnswers(memberId);
      if (await submitRealDiagnostic(result)) {
        void refreshHistory();
        void refreshLevel();
      } else onToast('Your result is kept on this device and will be sent later.');
    },
  };
}

export type ShellDiagnostic = ReturnType<typeof useShellDiagnostic>;
