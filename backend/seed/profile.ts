/*
 * Supplies the defaults on which the member seeds build, one set for the profile document and one
 * for the member record. Extra fields are spread last and replace a default whole, so nested
 * objects such as settings are not merged.
 */
import type { MemberRecord } from '../records';
import type { Fields } from '../store';

import type { Days } from './days';

export type MemberSeeds = { documents: Record<string, Fields>; records: Record<string, Fields> };

const timezone = Intl.DateTimeFormat().resolvedOptions().timeZone;

/** What every profile holds from its first day. */
export function profile(days: Days, name: string, joined: number, more: Fields = {}): Fields {
  // Expects exactly two words; a third would be dropped.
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
    timezone,
    finishedLessons: [],
    lessonPlaybackStates: [],
    lessonFavorites: [],
    storyPlaybackStates: [],
    storyFavorites: [],
    savedItems: [],
    settings: { autoplay: true },
    ...more,
  };
}

/**
 * levelSince is required because no default would suit every member.
 */
export const memberRecord = (more: Partial<MemberRecord> & { levelSince: number }): MemberRecord => ({
  level: 1,
  levelBase: { seconds: 0, missions: 0 },
  claimed: [],
  dismissedLessons: [],
  watchedShorts: [],
  removedUpcoming: [],
  ...more,
});
