import { executeCloudFunction } from '@/api';
import { currentUser } from '@/services/auth';
import { forgetAccount } from '@/services/memberStores';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** Deletes the signed-in member's account for good. Gives nothing once it is gone, and otherwise the error. */
export async function deleteUser(email: string): Promise<ProjectError | undefined> {
  try {
    const memberId = currentUser()?.uid;
    const answer = await executeCloudFunction('deleteAccount', { email });
    if (isProjectError(answer)) return answer;
    if (memberId) forgetAccount(memberId);
    return undefined;
  } catch (error) {
    log('Error at deleteAccount', error);
    return getProjectErrorFromRawError(error);
  }
}
