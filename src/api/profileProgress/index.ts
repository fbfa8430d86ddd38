/*
 * Fetches the member's progress from a cloud function and checks its missions. A first failure is
 * followed by a pause and one more attempt; a second one goes back to the caller as an error.
 */
import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { getStartOfToday } from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { schemaRules } from '@/utils/validation';
import type { DailyMission, ProfileProgress } from './types';

const AGAIN_AFTER_MS = 3000;

const { stringRequired, numberRequired } = schemaRules;
const readMissions = recordsReader<DailyMission>({
  id: stringRequired,
  title: stringRequired,
  progress: numberRequired,
  targetValue: numberRequired,
});

const ask = () =>
  executeCloudFunction<{ data?: Omit<ProfileProgress, 'day'> }>('getProfileProgress', {}, 'ThirdGen');

/** The member's missions, totals and week. */
export const getProfileProgress = reader(
  '[API] getProfileProgress error',
  undefined,
  async (): Promise<ProfileProgress | ProjectError> => {
    // Taken before the request, so that an answer arriving after midnight still stands under the
    // day on which it was asked for.
    const day = getStartOfToday();
    let answer = await ask();
    if (isProjectError(answer)) {
      await new Promise((resolve) => setTimeout(resolve, AGAIN_AFTER_MS));
      answer = await ask();
    }
    if (isProjectError(answer)) return answer;
    if (!answer?.data) return getProjectErrorForCode('generic');
    // `missions` has to follow the spread, or the unchecked list would replace the checked one.
    return { day, ...answer.data, missions: readMissions(answer.data.missions) };
  },
  { lastAs: 'progress', of: ['progress'] },
);
