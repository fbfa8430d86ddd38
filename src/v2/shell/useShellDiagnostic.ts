import { use, useState, useSyncExternalStore } from 'react';

import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { OnToast } from '@/contexts/ShellContext';
import { useClock } from '@/device/clock/useClock';
import { clock } from '@/utils/clock';
import type { DiagnosticState } from '@/v2/diagnostic/types';
import { useRealPillarDiagnosticHistory } from '@/v2/diagnostic/useRealPillarDiagnosticHistory';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { nextCheckInAt } from '@/v2/lib/diagnostic/quarters';
import { submitRealDiagnostic } from '@/v2/lib/diagnostic/submitRealDiagnostic';
import {
  forgetSurveyAnswers,
  keepSurveyAnswers,
  parseSurveyAnswers,
  surveyAnswersText,
  watchSurveyAnswers,
  type DiagnosticAnswer,
} from '@/v2/lib/diagnostic/surveyAnswers';
import type { Places } from './createPlaces';

/** The five-pillar survey as the shell holds it. Its answers stay on the device until it is finished. */
export function useShellDiagnostic(places: Places, say: OnToast) {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { refresh: refreshLevel } = useLevel();
  const { history, latestReal, isLoading, hasFailed, refresh } = useRealPillarDiagnosticHistory();
  const answers = parseSurveyAnswers(
    useSyncExternalStore(watchSurveyAnswers, () => memberId && surveyAnswersText(memberId)),
  );
  const [finished, setFinished] = useState<{ scores: DiagnosticScores; at: number }>();

  const scores = finished?.scores ?? latestReal;
  const answered = answers.filter((answer) => answer !== null).length;
  const submittedAt = history[0]?.submittedAt ?? 0;
  const finishedAt = finished?.at ?? 0;
  const latestAt = Math.max(submittedAt, finishedAt) || undefined;

  const canRetakeDiag = useClock(() => !latestAt || clock.now() >= nextCheckInAt(latestAt));

  const state: DiagnosticState = {
    diagScores: scores,
    unknownDiag: !scores && (isLoading || hasFailed) ? { hasFailed, retry: refresh } : undefined,
    diagLatestAt: latestAt,
    canRetakeDiag,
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
    /** Every way to the survey: it goes on with the answers that are there. */
    openSurvey: () => places.open({ at: 'survey' }),
    /** The card, in the feed and on the profile: the report comes first. */
    pressCard: () => places.open({ at: scores ? 'report' : 'survey' }),
    /** The results show at once. Scores that could not be sent are kept, and the member is told. */
    finish: async (result: DiagnosticScores) => {
      setFinished({ scores: result, at: clock.now() });
      if (memberId) forgetSurveyAnswers(memberId);
      places.open({ at: 'report' });
      places.close('survey');
      if (await submitRealDiagnostic(result)) void refreshLevel();
      else say('Your result is kept on this device and will be sent later.');
    },
  };
}
