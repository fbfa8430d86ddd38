import { executeCloudFunction } from '@/api';
import { written } from '@/api/documents';
import { getAllFamousPeople } from '@/api/famousPeople';
import { getAllGoals } from '@/api/goals';
import { getAllPillars } from '@/api/pillars';
import { reader } from '@/api/reader';
import { dropField, updateDocument } from '@/services/documents';
import { isProjectError } from '@/utils/errors';
import { processOnboardingSurveyData } from './onboardingData';
import { parseSurvey } from './parser';
import { readSurveys } from './surveyAnswers';
import type { QuestionAnswers } from './types';

/** A part that could not be read is an empty list. */
export const getOnboardingSurveyData = reader(
  '[API] getOnboardingPillarGoalsPersonsData error',
  undefined,
  async () => {
    const [goals, pillars, famousPeople] = await Promise.all([
      getAllGoals(),
      getAllPillars(),
      getAllFamousPeople(),
    ]);
    return processOnboardingSurveyData({ goals, pillars, famousPeople });
  },
);

/** The first survey, with the member's answers. */
export const getOnboardingSurvey = reader('[API] getOnboardingSurvey error', undefined, async () => {
  const { answer, withAnswers } = await readSurveys(() => executeCloudFunction('getOnboardingSurvey'));
  if (isProjectError(answer)) return answer;
  const survey = answer?.data?.survey;
  return parseSurvey(survey && withAnswers(survey));
});

/** Gives an error when the answers were not taken. */
export async function submitOnboardingPrefilledSurveyResults(answers: QuestionAnswers) {
  const answer = await executeCloudFunction('submitOnboardingPrefilledSurveyResults', { answers });
  return isProjectError(answer) ? answer : undefined;
}

/** Lets a tester take the first survey again. */
export const resetInitialSurvey = (profileId: string) =>
  written('[API] resetInitialSurvey error', () =>
    updateDocument(`profiles/${profileId}`, { initialSurvey: dropField() }),
  );
