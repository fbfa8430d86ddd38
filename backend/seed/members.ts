import type { MemberRecord } from '../records';
import type { Fields } from '../store';

import type { Days } from './days';
import type { LessonDocument } from './lessons';

export type MemberSeeds = { documents: Record<string, Fields>; records: Record<string, Fields> };

/** What every profile holds from its first day. */
export function profile(days: Days, name: string, joined: number, more: Fields = {}): Fields {
  const [firstName, lastName] = name.split(' ');
  const createdAt = days.at(joined, 8, 20);
  return {
    firstName,
    lastName,
    createdAt,
    updatedAt: createdAt,
    signUpDate: new Date(createdAt).toISOString(),
    firstOpenedDate: new Date(createdAt - 300_000).toISOString(),
    signUpCampaign: '3.0.17',
    campaigns: [],
    finishedLessons: [],
    lessonPlaybackStates: [],
    lessonFavorites: [],
    savedItems: [],
    settings: { autoplay: true },
    ...more,
  };
}

export const memberRecord = (more: Partial<MemberRecord> & { levelSince: number }): MemberRecord => ({
  level: 1,
  levelBase: { seconds: 0, missions: 0 },
  claimed: [],
  dismissedLessons: [],
  watchedShorts: [],
  removedUpcoming: [],
  ...more,
});

const completed = { onboardingVersion: '4.0', onboardingCompleted: true };

export function memberSeeds(days: Days, _lessons: Record<string, LessonDocument>): MemberSeeds {
  return {
    documents: {
      'profiles/member-established': profile(days, 'Nora Ellenby', -412, {
        isTester: true,
        onboarding: { ...completed, wealth_stage: 'just_getting_started', net_worth_band: 'Under $1M' },
      }),
      'profiles/member-new': profile(days, 'Iris Tavenor', -1, { onboarding: completed }),
      'profiles/member-paths': profile(days, 'Felix Amberdon', -760, {
        onboarding: { ...completed, wealth_stage: 'building_toward_1m' },
      }),
      'profiles/member-checklist': profile(days, 'Lena Orvendal', -20, {
        onboardingChecklist: {
          goalSet: true,
          jurnalEntry: false,
          expertVideoViewed: false,
          dailySessionViewed: false,
        },
      }),
      'profiles/member-halfway': profile(days, 'Theo Marsdale', -1, {
        shouldOnboard: '4.0',
        onboarding: { onboardingVersion: '4.0', currentStep: 'NewOnboardingV40Step5' },
      }),
    },
    records: {},
  };
}
