import { executeCloudFunction } from '@/api';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** Deletes the signed-in member's account for good. Gives nothing once it is gone, and otherwise the error. */
export async function deleteUser(email: string): Promise<ProjectError | undefined> {
  try {
    const answer = await executeCloudFunction('deleteAccount', { email });
    return isProjectError(answer) ? answer : undefined;
  } catch (error) {
    log('Error at deleteAccount', error);
    return getProjectErrorFromRawError(error);
  }
}
