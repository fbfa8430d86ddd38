/** What a member did, day by day: the one source of minutes, sessions, streaks, missions and levels. */
import type { ActivityRecord } from '../records';
import type { Store } from '../store';

const pathOf = (uid: string, day: string) => `activity/${uid}_${day}`;

const empty = (userId: string, day: string): ActivityRecord => ({
  userId,
  day,
  sessionsStarted: 0,
  finished: [],
  seconds: 0,
  contributions: [],
});

export const activityOn = (store: Store, uid: string, day: string) =>
  store.get<ActivityRecord>(pathOf(uid, day)) ?? empty(uid, day);

export function changeActivity(
  store: Store,
  uid: string,
  day: string,
  change: (before: ActivityRecord) => Partial<ActivityRecord>,
) {
  const before = activityOn(store, uid, day);
  store.set<ActivityRecord>(pathOf(uid, day), { ...before, ...change(before) });
}

/** All days on which the member did anything, oldest first. */
export const activityOf = (store: Store, uid: string) =>
  store
    .list<ActivityRecord>('activity')
    .filter(({ data }) => data.userId === uid)
    .map(({ data }) => data);
