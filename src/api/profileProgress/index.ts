import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import type { ProfileProgress } from './types';

/** The member's missions, totals and week. */
export const getProfileProgress = reader(
  '[API] getProfileProgress error',
  undefined,
  async (): Promise<ProfileProgress | ProjectError> => {
    const answer = await executeCloudFunction<{ data?: ProfileProgress }>(
      'getProfileProgress',
      {},
      'ThirdGen',
    );
    return isProjectError(answer) ? answer : (answer?.data ?? getProjectErrorForCode('generic'));
  },
  { lastAs: 'progress' },
);
