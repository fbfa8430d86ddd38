/*
 * Checks the order in which lessons are recommended and what is passed over on the way. Groups,
 * lessons and scores come from mocks, so each expected lesson follows from the small tables below.
 */
import type { AppConfiguration } from '@/api/appData/types';
import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { queryDocuments } from '@/services/documents';
import { recommendLesson, resolvePathOrCollectionNext } from './recommendLesson';

jest.mock('@/api/contentGroup', () => ({ getContentGroupById: jest.fn() }));
jest.mock('@/api/lessons', () => ({ getLessonById: jest.fn() }));
jest.mock('@/api/lessonScoring', () => ({ LESSON_SCORING_FIRESTORE_COLLECTION: 'lessonScoring' }));
jest.mock('@/services/documents', () => ({ queryDocuments: jest.fn(async () => []) }));

/**
 * `done` has nothing left to hear, and the first unheard lesson of `broken` can't be read.
 */
const groups: Record<string, Partial<ContentGroup>> = {
  days: { subType: 'dailyKelo', itemIds: ['today'] },
  done: { itemIds: ['heard'] },
  broken: { itemIds: ['heard', 'unreadable', 'fine'] },
  course: { itemIds: ['heard', 'next'] },
};
const receivePaths = async () => {};
/**
 * The minute sets the order: a higher one was played later.
 */
const state = (linkedGroupId: string | undefined, minute: number) =>
  ({ linkedGroupId, updatedAtDate: new Date(2027, 0, 1, 0, minute) }) as LessonPlaybackState;
const score = (lessonId: string, value: unknown) => ({ id: '', data: { lessonId, score: value } });
/**
 * Published now, so that it can count as the current daily lesson.
 */
const today = { id: 'today', contentType: 'lesson', publishedAtDate: new Date() } as unknown as Lesson;
const todaysPicks = {
  type: '',
  key: '',
  list: [{ id: 'days', subType: 'dailyKelo', data: [today] }],
} as unknown as AppConfiguration['todaysPicks'];

// An id that isn't in `groups` gives undefined, like a group that doesn't exist.
beforeEach(() => {
  jest
    .mocked(getContentGroupById)
    .mockImplementation(async (id) => groups[id] && ({ id, ...groups[id] } as ContentGroup));
  jest
    .mocked(getLessonById)
    .mockImplementation(async (id) => (id === 'unreadable' ? undefined : ({ id } as Lesson)));
});

/**
 * Reduces a recommendation to its type and lesson id, and leaves undefined as it is.
 */
const pick = async (read: Promise<{ lesson: Lesson; recommendationType: string } | undefined>) => {
  const found = await read;
  return found && [found.recommendationType, found.lesson.id];
};

test('the path comes first, then the collection played last', async () => {
  const next = (path: string[] | undefined, ...states: LessonPlaybackState[]) =>
    pick(resolvePathOrCollectionNext(path && { collections: path }, states, ['heard'], receivePaths));
  // 'gone' doesn't exist, 'done' is finished and 'broken' stops at its unreadable lesson without
  // trying 'fine', so 'course' delivers.
  expect(await next(['gone', 'done', 'broken', 'course'])).toEqual(['path_next', 'next']);
  // Latest first, the state of minute 4 has no group and 'days' is a daily group, so 'course' of
  // minute 2 wins before 'broken' is reached.
  expect(
    await next(undefined, state('broken', 1), state('days', 3), state('course', 2), state(undefined, 4)),
  ).toEqual(['collection_next', 'next']);
  // The same finished group as path and as collection leaves nothing.
  expect(await next(['done'], state('done', 1))).toBeUndefined();
});

test("today's session is offered until it was heard, the best scored lesson last", async () => {
  // The sums are -1 for 'a' and -3 + 1 = -2 for 'b'. 'heard' leads with 6 but is finished, and the
  // score of 'c' isn't a number, so 'a' wins.
  jest
    .mocked(queryDocuments)
    .mockResolvedValue([score('a', -1), score('b', -3), score('heard', 6), score('c', 'x'), score('b', 1)]);
  const offer = (finishedLessons: string[], id = 'nora') =>
    pick(
      recommendLesson({
        profile: { id, finishedLessons, lessonPlaybackStates: [] },
        todaysPicks,
        receivePaths,
      }),
    );
  expect(await offer([])).toEqual(['daily_session', 'today']);
  expect(await offer(['today', 'heard'])).toEqual(['top_scored', 'a']);
  expect(await offer(['today'], '')).toBeUndefined();
});
