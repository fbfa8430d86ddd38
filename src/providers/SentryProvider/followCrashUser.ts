import type { Profile } from '@/api/profile/types';
import { currentUser, type SignedInUser } from '@/services/auth';
import { setCrashUser } from '@/services/crashReports';
import { getDeviceId } from '@/services/deviceId';

function signedIn(): SignedInUser | undefined {
  try {
    return currentUser();
  } catch {
    return undefined;
  }
}

/** A report can be traced to a member and a device, but never carries the member's name. */
export async function followCrashUser(profile?: Profile) {
  const user = signedIn();
  if (!user) return setCrashUser(null);
  const keloDeviceId = await getDeviceId();
  // The member may have signed out meanwhile, and must not be named in later reports.
  if (signedIn()?.uid !== user.uid) return undefined;
  return setCrashUser({
    id: user.uid,
    ...(user.email && { email: user.email }),
    ...(profile?.firstName && { firstName: '-' }),
    ...(profile?.lastName && { lastName: '-' }),
    ...(profile?.targetCampaign && { targetCampaign: profile.targetCampaign }),
    keloDeviceId,
  });
}
