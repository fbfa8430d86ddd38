import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { getStartOfToday } from '@/utils/dateFormat';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import type { ProfileProgress } from './types';

const AGAIN_AFTER_MS = 3000;

const ask = () =>
  executeCloudFunction<{ data?: Omit<ProfileProgress, 'day'> }>('getProfileProgress', {}, 'ThirdGen');

/** The member's missions, totals and week. */
export const getProfileProgress = reader(
  '[API] getProfileProgress error',
  undefined,
  async (): Promise<ProfileProgress | ProjectError> => {
    const day = getStartOfToday();
    let answer = await ask();
    if (isProjectError(answer)) {
      await new Promise((resolve) => setTimeout(resolve, AGAIN_AFTER_MS));
      answer = await ask();
    }
    if (isProjectError(answer)) return answer;
    return answer?.data ? { day, ...answer.data } : getProjectErrorForCode('generic');
  },
  { lastAs: 'progress', of: ['progress'] },
);
