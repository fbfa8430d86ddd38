import { executeCloudFunction } from '@/api';
import { written } from '@/api/documents';
import { reader } from '@/api/reader';
import type { Survey } from '@/api/surveys/types';
import { dropField, updateDocument } from '@/services/documents';
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';
import { parseLearningPath } from './parser';

/** Makes or renews the member's growth path out of a finished survey. */
export const submitSurveyResults = reader(
  '[API] submitSurveyResults error',
  undefined,
  async (survey: Survey) => {
    const answer = await executeCloudFunction('submitSurveyResults', {
      survey: {
        ...survey,
        startedAt: (survey.startedAt ?? new Date(clock.now())).getTime(),
        completedAt: (survey.completedAt ?? new Date(clock.now())).getTime(),
      },
    });
    return isProjectError(answer) ? answer : parseLearningPath(answer?.data);
  },
);

/** Takes a tester's growth paths away. Gives an error when it was refused. */
export const resetLearningPaths = (profileId: string) =>
  written('[API] resetLearningPaths error', () =>
    updateDocument(`profiles/${profileId}`, { learningPaths: dropField() }),
  );
