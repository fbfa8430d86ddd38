/*
 * Reads the account values from the profile context and writes them back one key at a time.
 * Missing texts become empty strings, while missing choices stay undefined.
 */
import { use } from 'react';

import { updateProfileDemographicsByKey } from '@/api/profile';
import { AGE_OPTIONS, GENDER_OPTIONS } from '@/api/profile/demographics';
import { ProfileContext } from '@/contexts/ProfileContext';

const goalOptions = Object.fromEntries([5, 10, 15, 20, 30].map((count) => [count, `${count} min / day`]));

export type AccountKey = 'firstName' | 'lastName' | 'country' | 'ageGroup' | 'gender' | 'dailyLearningGoal';

/** The account details of the profile. Each is saved by itself; a refused one answers its error. */
export function useRealAccount() {
  const { currentProfile: profile, getUserDetails, refreshProfile } = use(ProfileContext);

  async function write(key: string, value: string) {
    // Without a user or a value nothing is sent, and the undefined returned looks the same to
    // callers as a successful save.
    if (!profile?.userId || !value) return undefined;
    const error = await updateProfileDemographicsByKey(profile.userId, key, value);
    // Asked for after a refusal too, and not awaited, so the caller gets its answer without
    // waiting for the refresh.
    void refreshProfile('v2-edit-account');
    return error;
  }

  const { ageGroup, gender, dailyLearningGoal } = profile ?? {};
  return {
    hasProfile: !!profile,
    firstName: profile?.firstName ?? '',
    lastName: profile?.lastName ?? '',
    country: profile?.country ?? '',
    email: getUserDetails()?.email || undefined,
    ageGroup,
    gender,
    dailyLearningGoal,
    focus: profile?.onboarding?.bgPillar,
    ageOptions: AGE_OPTIONS,
    genderOptions: GENDER_OPTIONS,
    goalOptions,
    save: (key: AccountKey, value: string) => write(key, value),
    saveFocus: (code: string) => write('onboarding.bgPillar', code),
  };
}

export type AccountModel = ReturnType<typeof useRealAccount>;
