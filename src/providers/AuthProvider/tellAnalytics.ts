/*
 * Sends analytics what is known of a member: first the name, then a list of traits from the
 * profile, and last the number of notes, which has to be fetched. The list is built completely
 * before anything of it is sent, so optional traits can simply be left out.
 */
import { getAllNotesCountForProfileId } from '@/api/notes';
import type { Profile } from '@/api/profile/types';
import { PLATFORM_STRING } from '@/constants';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { memberTraits } from '@/providers/ProfileProvider/memberTraits';
import { clock } from '@/utils/clock';

type Analytics = Pick<AnalyticsContextValue, 'setUserProperty' | 'setUserFirstLastAndFullName'>;

/** Tells analytics who signed in, or came back. */
export async function updateAnalyticsProfileAttributes(
  profile: Profile,
  { setUserProperty, setUserFirstLastAndFullName }: Analytics,
  versionText: string,
) {
  const { firstName, lastName, stats, timezone, onboarding } = profile;
  setUserFirstLastAndFullName({ firstName, lastName });
  const traits = [
    TRAITS.trait_user_id(profile.userId),
    TRAITS.last_seen_at(clock.now()),
    ...memberTraits(profile),
    TRAITS.platform(PLATFORM_STRING),
    TRAITS.created_at(profile.createdAtDate.getTime()),
    timezone && TRAITS.timezone(timezone),
    TRAITS.current_streak(stats.dailyStreak),
  ];

  if (profile.shouldOnboard) {
    // An empty version counts as none. Without onboarding data the version handed in is reported,
    // and onboarding_completed is false.
    const version = onboarding?.onboardingVersion || versionText;
    // `createBaseParamsForEvents` adds it to every later event.
    void ProjectStorage.setItem(STORAGE_KEYS.onboardingVersion, version);
    traits.push(TRAITS.onboarding_version(version), TRAITS.onboarding_completed(!!onboarding));
  }
  // A profile without a timezone leaves a falsy entry in the list, which is skipped here.
  for (const trait of traits) if (trait) setUserProperty(trait);

  // Comes last so that the other traits neither wait for this request nor get lost when it fails.
  const notesCount = await getAllNotesCountForProfileId(profile.id);
  setUserProperty(TRAITS.notes_count(notesCount));
}
