/** One member as the functions see him: profile, what he finished and began, and what only the backend keeps. */
import type { MemberRecord, VoteRecord } from '../records';
import type { Store } from '../store';

import type { GrowthPath } from './growthPaths';

export type PlaybackState = {
  createdAt: number;
  updatedAt: number;
  linkedContentId: string;
  linkedContentType: string;
  linkedContentTitle: string;
  /**
   * May be missing or null; the feed then shows the lesson within the first group that holds it.
   */
  linkedGroupId?: string | null;
  progress: number;
  totalLength: number;
  isFinished: boolean;
  isDailyLesson: boolean;
};

export type Stats = {
  finishedContent: number;
  finishedDailyLessons: number;
  dailyStreak: number;
  longestStreak: number;
  dailyStreakAt: number;
};

/**
 * Every member is optional, because a profile that doesn't exist yet is read as an empty object.
 */
export type Profile = {
  firstName?: string;
  lastName?: string;
  createdAt?: number;
  finishedLessons?: string[];
  finishedCollections?: string[];
  lessonPlaybackStates?: PlaybackState[];
  lessonFavorites?: Omit<PlaybackState, 'progress' | 'totalLength' | 'isFinished' | 'isDailyLesson'>[];
  savedItems?: string[];
  savedItemsSavedAt?: Record<string, number>;
  currentPathId?: string;
  pathSelectedAt?: number;
  stats?: Stats;
  learningPaths?: GrowthPath[];
  initialSurvey?: { id: string; completedAt: number };
};

/**
 * Reads the member once. The sets and the record are a picture of that moment and don't follow
 * later writes, so ask again after a change.
 */
export function memberOf(store: Store, uid: string, now: number) {
  const profile = store.get<Profile>(`profiles/${uid}`) ?? {};
  // States of other content types are dropped here, so begun, finished and the recently played
  // list see lessons only.
  const states = (profile.lessonPlaybackStates ?? []).filter((each) => each.linkedContentType === 'lesson');
  // A member without a record starts at level 1, counted from the profile's creation. This default
  // is only returned; it is stored once keep is called.
  const record: MemberRecord = store.get<MemberRecord>(`members/${uid}`) ?? {
    level: 1,
    levelSince: profile.createdAt ?? now,
    levelBase: { seconds: 0, missions: 0 },
    claimed: [],
    dismissedLessons: [],
    watchedShorts: [],
    removedUpcoming: [],
  };
  return {
    profile,
    record,
    /** Newest first. */
    states: [...states].sort((a, b) => b.updatedAt - a.updatedAt),
    finished: new Set([
      ...(profile.finishedLessons ?? []),
      ...states.filter((each) => each.isFinished).map((each) => each.linkedContentId),
    ]),
    begun: new Set(states.map((each) => each.linkedContentId)),
    // Lays the change over the record as it was read above and writes the whole. A second keep on
    // the same object starts from that same reading, without the first change.
    keep: (change: Partial<MemberRecord>) =>
      store.set<MemberRecord>(`members/${uid}`, { ...record, ...change }),
    // The fallback applies to a missing vote alone; the first option, index 0, is returned as 0.
    vote: (lessonId: string) => store.get<VoteRecord>(`votes/${lessonId}_${uid}`)?.optionIndex ?? null,
  };
}

export type Member = ReturnType<typeof memberOf>;
