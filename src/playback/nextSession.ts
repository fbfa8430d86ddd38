import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { loadNextPage, pastDailyLessons } from './pastDailyLessons';
import { resolvePlayContext } from './playContext';

type ResolveCollection = (lesson: Lesson) => Promise<ContentGroup | undefined>;
export type OtherSession = { lesson: Lesson; source: 'feed' | 'daily'; contentGroup?: ContentGroup };

/** What this run knows, shared by every player: the course around each lesson, and what feed lessons play within. */
const courses = new Map<string, PlayContext>();
const feedCollections = new Map<string, ContentGroup>();

export const knownCourse = (lessonId: string) => courses.get(lessonId);

/** The course around a lesson that was opened outside of it. Gives nothing when there is none or it can't be read. */
export async function findCourse(lesson: Lesson, given: PlayContext | undefined, resolve: ResolveCollection) {
  const known = courses.get(lesson.id);
  if (known) return known;
  try {
    const isKnownGroup = !!given?.contentGroup?.id;
    const group = isKnownGroup
      ? given.contentGroup
      : lesson.isDailyLesson
        ? undefined
        : await resolve(lesson);
    const course = group?.id ? await resolvePlayContext(group.id) : undefined;
    for (const { id } of course?.lessons ?? []) courses.set(id, course as PlayContext);
    return course;
  } catch {
    return undefined;
  }
}

/** Those after the lesson, then those before it; all of them when it isn't there. */
function around(lessonId: string, lessons: readonly Lesson[]) {
  const place = lessons.findIndex(({ id }) => id === lessonId);
  return [...lessons.slice(place + 1), ...lessons.slice(0, Math.max(0, place))];
}

export type Search = {
  lesson: Lesson;
  /** In feed order; only for a lesson that was opened there. */
  feedLessons?: readonly Lesson[];
  /** Whether a lesson may be proposed. Asked anew at each step: the member goes on listening meanwhile. */
  isCandidate: (lesson: Lesson) => boolean;
  resolveCollection: ResolveCollection;
  receiveUrls: SignedUrlReceiver;
  isWanted: () => boolean;
};

async function findInFeed({
  lesson,
  feedLessons = [],
  ...search
}: Search): Promise<OtherSession | undefined> {
  for (const next of around(lesson.id, feedLessons).filter(search.isCandidate)) {
    const contentGroup = feedCollections.get(next.id) ?? (await search.resolveCollection(next));
    // Without a connection there is no collection either, so "none" isn't remembered: the next search asks again.
    if (contentGroup) feedCollections.set(next.id, contentGroup);
    if (!search.isWanted()) return undefined;
    if (next.isDailyLesson || contentGroup) return { lesson: next, source: 'feed', contentGroup };
  }
  return undefined;
}

async function findInPastDays(search: Search): Promise<OtherSession | undefined> {
  while (search.isWanted()) {
    const { lessons, isDone } = pastDailyLessons();
    const candidates = around(search.lesson.id, lessons).filter(search.isCandidate);
    const daily = candidates.find(({ isDailyLesson }) => isDailyLesson);
    if (daily) return { lesson: daily, source: 'daily' };
    const isLast = isDone || !(await loadNextPage(search.receiveUrls));
    if (isLast) return candidates[0] && { lesson: candidates[0], source: 'daily' };
  }
  return undefined;
}

/** Finds what comes after the last lesson of a course. */
export async function findOtherSession(search: Search): Promise<OtherSession | undefined> {
  try {
    return (await findInFeed(search)) ?? (await findInPastDays(search));
  } catch {
    return undefined;
  }
}
