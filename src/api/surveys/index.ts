import { executeCloudFunction } from '@/api';
import { written } from '@/api/documents';
import { getAllFamousPeople } from '@/api/famousPeople';
import { getAllGoals } from '@/api/goals';
import { getAllPillars } from '@/api/pillars';
import { reader } from '@/api/reader';
import { currentUser } from '@/services/auth';
import { dropField, mergeDocument, readWithOwnWrites, updateDocument } from '@/services/documents';
import { deviceEvent } from '@/utils/deviceEvent';
import { isProjectError } from '@/utils/errors';
import { processOnboardingSurveyData } from './onboardingData';
import { parseSurvey } from './parser';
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

const pathOf = (profileId: string | undefined, surveyId: string) =>
  `profiles/${profileId}/surveys/${surveyId}`;

/** Tells the id of a survey that was read: it has all answers that the member has given so far, on any device. */
export const SURVEY_READ_EVENT = deviceEvent<string>('survey_read');

/** Adds to a survey from a cloud function what the member answered while it was on its way. */
export function hearSurvey<S extends { id: string }>(
  survey: S,
  withOwn: (path: string, survey: any) => object,
) {
  SURVEY_READ_EVENT.emit(survey.id);
  return withOwn(pathOf(currentUser()?.uid, survey.id), survey) as S;
}

/** The first survey, with the member's answers. */
export const getOnboardingSurvey = reader('[API] getOnboardingSurvey error', undefined, async () => {
  const { answer, withOwn } = await readWithOwnWrites(() => executeCloudFunction('getOnboardingSurvey'));
  if (isProjectError(answer)) return answer;
  const survey = answer?.data?.survey;
  return parseSurvey(survey && hearSurvey(survey, withOwn));
});

/** Gives an error when the answers were not taken. */
export async function submitOnboardingPrefilledSurveyResults(answers: QuestionAnswers) {
  const answer = await executeCloudFunction('submitOnboardingPrefilledSurveyResults', { answers });
  return isProjectError(answer) ? answer : undefined;
}

type SurveyDocument = { id: string; answers?: QuestionAnswers; startedAt?: number; completedAt?: number };

/** Adds to what is stored of the survey: one answer at a time. Gives an error when it was refused. */
export const saveResultForQuestion = (profileId: string, survey: SurveyDocument) =>
  written('[API] saveResultForQuestion error', () => mergeDocument(pathOf(profileId, survey.id), survey));

/** Lets a tester take the first survey again. */
export const resetInitialSurvey = (profileId: string) =>
  written('[API] resetInitialSurvey error', () =>
    updateDocument(`profiles/${profileId}`, { initialSurvey: dropField() }),
  );
