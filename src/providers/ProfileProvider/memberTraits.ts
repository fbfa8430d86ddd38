/*
 * Turns a profile into the list of traits sent to analytics. memberTraits gives those that depend
 * on the profile and app version alone, and userTraits adds the week's rep count, which also
 * depends on the clock.
 */
import type { Profile } from '@/api/profile/types';
import { FORMATTED_VERSION, SHORT_VERSION } from '@/constants';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { getWeekStart } from '@/utils/weeks';
import { isOfWeek } from './weeks';

/** What analytics knows of every member. Empty ones are left out. */
export function memberTraits(profile: Profile) {
  // The && guards below leave undefined, empty text or false in the list, and the closing filter
  // drops them. An empty campaigns array still passes its guard.
  const { targetCampaign, lastCampaign, campaigns, stats, lessonFavorites } = profile;
  return [
    TRAITS.patch_version(FORMATTED_VERSION),
    TRAITS.kelo_app_version(SHORT_VERSION),
    targetCampaign && TRAITS.sign_up_campaign(targetCampaign),
    lastCampaign && TRAITS.last_campaign(lastCampaign),
    Array.isArray(campaigns) && TRAITS.campaigns(campaigns),
    TRAITS.daily_lessons(stats.finishedDailyLessons),
    TRAITS.total_sessions(stats.finishedContent),
    TRAITS.longest_streak(stats.longestStreak),
    TRAITS.favorites_count(lessonFavorites.length),
  ].filter((trait) => !!trait);
}

/** What analytics is told of the member each time a profile is set. */
export function userTraits(profile: Profile) {
  const { weeklyReps } = profile;
  // A count of 5 left from last week is reported as 0.
  const repsCount = isOfWeek(weeklyReps, getWeekStart(clock.now())) ? weeklyReps.count : 0;
  return [...memberTraits(profile), TRAITS.weekly_reps_count(repsCount)];
}
