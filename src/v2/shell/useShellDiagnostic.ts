import { useState } from 'react';
import { useLevel } from '@/contexts/LevelContext';
import { useRealPillarDiagnosticHistory } from '@/v2/diagnostic/useRealPillarDiagnosticHistory';
import { submitRealDiagnostic } from '@/v2/lib/diagnostic/submitRealDiagnostic';
import { nextCheckInAt } from '@/v2/lib/diagnostic/quarters';
import { DIAG_Q } from '@/v2/lib/diagnostic/statements';
import { clock } from '@/utils/clock';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import type { OnToast } from '@/contexts/ShellContext';
import type { DiagnosticAnswer, DiagnosticState } from '@/v2/diagnostic/types';

const noAnswers = (): DiagnosticAnswer[] => DIAG_Q.map(() => null);

/** The five-pillar survey as the shell holds it: its answers stay for as long as the shell does. */
export function useShellDiagnostic(onToast: OnToast) {
  const { refresh: refreshLevel } = useLevel();
  const { history, latestReal, refresh: refreshHistory } = useRealPillarDiagnosticHistory();
  const [answers, setAnswers] = useState(noAnswers);
  const [isSurveyOpen, setSurveyOpen] = useState(false);
  const [areResultsOpen, setResultsOpen] = useState(false);
  const [finished, setFinished] = useState<{ scores: DiagnosticScores; at: number }>();

  const scores = finished?.scores ?? latestReal;
  const answered = answers.filter((answer) => answer !== null).length;
  const isInProgress = answered > 0 && answered < answers.length;
  const latestAt = Math.max(history[0]?.submittedAt ?? 0, finished?.at ?? 0) || undefined;

  const resume = () => setSurveyOpen(true);
  const startFresh = () => {
    setAnswers(noAnswers());
    setSurveyOpen(true);
  };
  const openResults = () => setResultsOpen(true);

  const state: DiagnosticState = {
    diagScores: scores,
    diagLatestAt: latestAt,
    canRetakeDiag: !latestAt || clock.now() >= nextCheckInAt(latestAt),
    diagInProgress: isInProgress,
    diagAnsweredCount: answered,
    diagQuestionCount: answers.length,
  };

  return {
    state,
    scores,
    history,
    answers,
    setAnswers,
    isSurveyOpen,
    closeSurvey: () => setSurveyOpen(false),
    areResultsOpen,
    openResults,
    closeResults: () => setResultsOpen(false),
    startFresh,
    resumeOrStart: isInProgress ? resume : startFresh,
    /** The card, in the feed and on the profile: the report comes first. */
    pressCard: scores ? openResults : isInProgress ? resume : startFresh,
    /** The results show at once. Scores that could not be sent are kept, and the member is told. */
    finish: async (result: DiagnosticScores) => {
      setSurveyOpen(false);
      setFinished({ scores: result, at: clock.now() });
      setResultsOpen(true);
      setAnswers(noAnswers());
      if (await submitRealDiagnostic(result)) {
        void refreshHistory();
        void refreshLevel();
      } else onToast('Your result is kept on this device and will be sent later.');
    },
  };
}

export type ShellDiagnostic = ReturnType<typeof useShellDiagnostic>;
