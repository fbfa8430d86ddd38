import type { ContentGroup } from '@/api/contentGroup/types';
import type { HomeFeedSection, HomeFeedSections } from '@/api/homeFeed/types';
import { processLesson } from '@/api/lessons/parser';
import type { Lesson, RawLesson } from '@/api/lessons/types';
import { memberCache } from '@/services/memberStores';
import { clock } from '@/utils/clock';
import { DAY_MS, getStartOfLocalDay } from '@/utils/dateFormat';
import { isRecord } from '@/utils/validation';
import { isUrlExpired } from './urlExpiry';

export type SessionPool = 'unread' | 'topRanked';

type Entry = { savedAt: number; dayKey: number; value: any };
type Reviver<T> = (value: any, isOfToday: boolean) => T | undefined;

const store = memberCache('homeFeed');
const bootstrapKeyFor = (uid: string) => `bootstrap:${uid}`;
const keyFor = (uid: string, pool: SessionPool) => `sessions:${pool}:${uid}`;

/** Undefined for whatever can't be read: the next write replaces it. */
function readRecord(key: string): Record<string, any> | undefined {
  try {
    const value: unknown = JSON.parse(store.getString(key) ?? '');
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

function write(key: string, value: object) {
  try {
    store.set(key, JSON.stringify(value));
  } catch {
    // A full device costs the quick start, nothing else.
  }
}

const isCurrent = (entry?: { savedAt: number }) => !!entry && clock.now() - entry.savedAt <= DAY_MS;

// In JSON, dates are texts. A lesson still has the raw fields from which `processLesson` makes its dates again.
const reviveLessons = (list: RawLesson[]): Lesson[] => list.map(processLesson);
const dateOf = (text: unknown) => new Date((text as string | null) ?? NaN);
const reviveContentGroup = (group: ContentGroup): ContentGroup => ({
  ...group,
  createdAtDate: dateOf(group.createdAtDate),
  updatedAtDate: dateOf(group.updatedAtDate),
  publishedAtDate: dateOf(group.publishedAtDate),
  releaseAtDate: dateOf(group.releaseAtDate),
  data: reviveLessons((group.data ?? []) as unknown as RawLesson[]),
});

const listOf =
  <T>(revive: (list: any[]) => T[]): Reviver<T[]> =>
  (value) =>
    Array.isArray(value) ? revive(value) : undefined;
const groups = listOf((list) => list.map(reviveContentGroup));

const revivers: { [S in HomeFeedSection]: Reviver<NonNullable<HomeFeedSections[S]>> } = {
  // Yesterday's session is shown as a past one.
  daily: (value, isOfToday) =>
    value?.lesson && value.collection
      ? {
          lesson: processLesson(value.lesson),
          collection: reviveContentGroup(value.collection),
          isFallback: !!value.isFallback || !isOfToday,
        }
      : undefined,
  unreadSessions: listOf(reviveLessons),
  topRankedSessions: listOf(reviveLessons),
  newLessons: groups,
  recentlyPlayed: groups,
  expertVideos: listOf((list) =>
    list
      .filter(({ short }) => short?.videoUrl && !isUrlExpired(short.videoUrlExpiresAt))
      .map((expert) => ({ ...expert, lesson: processLesson(expert.lesson) })),
  ),
  // Questions change with the day.
  reflections: (value, isOfToday) => (isOfToday && Array.isArray(value) ? value : undefined),
};

/** Keeps the given sections; each has an age of its own. */
export function patchCachedBootstrap(uid: string | undefined, sections: Partial<HomeFeedSections>) {
  if (!uid) return;
  const savedAt = clock.now();
  const dayKey = getStartOfLocalDay(savedAt);
  const entries = Object.entries(sections)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => [name, { savedAt, dayKey, value }]);
  // At the sign-out the member's record is deleted. A read that fails just then gives no entries, and must not write
  // the record again.
  if (entries.length)
    write(bootstrapKeyFor(uid), { ...readRecord(bootstrapKeyFor(uid)), ...Object.fromEntries(entries) });
}

/** What is kept and still valid. A damaged section leaves the others standing. */
export function readCachedBootstrap(uid?: string): Partial<HomeFeedSections> {
  const held = uid ? readRecord(bootstrapKeyFor(uid)) : undefined;
  const today = getStartOfLocalDay(clock.now());
  const sections: Record<string, unknown> = {};
  for (const [name, revive] of Object.entries(revivers)) {
    const entry: Entry | undefined = held?.[name];
    if (!entry || !isCurrent(entry)) continue;
    try {
      const value = revive(entry.value, entry.dayKey === today);
      if (value !== undefined) sections[name] = value;
    } catch {
      // Left out, like one that was never kept.
    }
  }
  return sections;
}

export function readCachedSessions(uid: string | undefined, pool: SessionPool): Lesson[] | undefined {
  const entry = uid ? readRecord(keyFor(uid, pool)) : undefined;
  if (!isCurrent(entry as Entry | undefined) || !Array.isArray(entry?.lessons)) return undefined;
  try {
    return reviveLessons(entry.lessons);
  } catch {
    return undefined;
  }
}

export function writeCachedSessions(uid: string | undefined, pool: SessionPool, lessons: readonly Lesson[]) {
  if (uid) write(keyFor(uid, pool), { savedAt: clock.now(), lessons });
}
