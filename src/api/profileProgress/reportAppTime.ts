import { executeCloudFunction } from '@/api';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** Adds time spent in the application. Answers the seconds that counted, or nothing when the call failed. */
export async function reportAppTime(seconds: number): Promise<number | undefined> {
  const answer = await executeCloudFunction('reportAppTime', { seconds }, 'ThirdGen');
  if (!isProjectError(answer)) return answer?.data?.credited ?? 0;
  log('[API]', 'reportAppTime error', answer.details);
  return undefined;
}
