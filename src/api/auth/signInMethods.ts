import type { Profile } from '@/api/profile/types';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { signInMethods } from '@/services/auth';
import { log } from '@/utils/log';
import { FIREBASE_PROVIDER_IDS, METHOD_BY_PROVIDER_ID, type SignInMethodName } from './constants';

/** The name of a provider's sign-in method; nothing for providers that we don't offer. */
export const parseProviderToName = (providerId: string): SignInMethodName | undefined =>
  Object.hasOwn(METHOD_BY_PROVIDER_ID, providerId) ? METHOD_BY_PROVIDER_ID[providerId] : undefined;

/** The methods registered for the e-mail. Empty also after a failure, and where the service doesn't tell. */
export async function fetchLoginProvidersNames(email: string): Promise<SignInMethodName[]> {
  try {
    return (await signInMethods(email)).map(parseProviderToName).filter((name) => name !== undefined);
  } catch (error) {
    log('Error at fetching sing in methods', error);
    return [];
  }
}

export const saveLastLoginMethod = (name: SignInMethodName) =>
  ProjectStorage.setItem(STORAGE_KEYS.lastLoginMethod, name);

export async function getLastLoginMethod(): Promise<SignInMethodName | undefined> {
  const stored = await ProjectStorage.getItem(STORAGE_KEYS.lastLoginMethod);
  return FIREBASE_PROVIDER_IDS.find((name) => name === stored);
}

/** Whether the member still has to pass onboarding. */
export function checkIfShouldOnboard(
  profile?: Pick<Profile, 'shouldOnboard' | 'onboarding' | 'onboardingChecklist'> | null,
): boolean {
  if (!profile?.shouldOnboard) return false;
  const { bgPillar, bgGoal, famousPeople, onboardingCompleted } = profile.onboarding ?? {};
  if (onboardingCompleted) return false;
  if (bgPillar && bgGoal && famousPeople?.length) return false;
  return profile.onboardingChecklist?.goalSet !== true;
}
