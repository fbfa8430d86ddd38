/*
 * Checks which lesson is proposed after the current one: its neighbour in a course, else the next
 * suitable card of the feed, else a daily session. The backend is mocked, but what was read is
 * kept between separate renders, so the clock moves on a day before each test. The profile counts
 * the lesson "heard" as finished.
 */
import { type PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getAllCollectionsForLessonId, getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLatestPublishedDailyLessons, getLessonsByIds, getPastDailyLessons } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { useNextSession } from './useNextSession';

jest.mock('@/api/contentGroup', () => ({
  getContentGroupById: jest.fn(async () => undefined),
  getAllCollectionsForLessonId: jest.fn(async () => []),
  getDailyKeloCollectionForLessonIds: async () => undefined,
}));
jest.mock('@/api/lessons', () => ({
  getLessonsByIds: jest.fn(),
  getPastDailyLessons: { orError: jest.fn() },
  getLatestPublishedDailyLessons: { orError: jest.fn() },
}));

const DAY = 86_400_000;
const start = new Date(2027, 2, 19, 12).getTime();
let day = 0;
const lesson = (id: string, others: Partial<Lesson> = {}) => ({ id, title: id, ...others }) as Lesson;
/**
 * The age is in days before the set clock, and a negative one lies ahead: -1 is published
 * tomorrow. It has to be called within a test, after the clock was set.
 */
const daily = (id: string, age: number, others: Partial<Lesson> = {}) =>
  lesson(id, { isDailyLesson: true, publishedAtDate: new Date(clock.now() - age * DAY), ...others });
const group = (id: string, ...itemIds: string[]) => ({ id, itemIds }) as ContentGroup;

const page = jest.mocked(getPastDailyLessons.orError);
const finished = { current: { finishedLessons: ['heard'] } } as (typeof profileDefaults)['currentProfileRef'];
const wrapper = ({ children }: PropsWithChildren) => (
  <ProfileContext value={{ ...profileDefaults, currentProfileRef: finished }}>{children}</ProfileContext>
);
/**
 * Each call mounts the hook anew and lets the mocked answers arrive, so whatever a second call
 * knows without asking was kept outside the component.
 */
async function choose(input: Partial<Parameters<typeof useNextSession>[0]>) {
  const view = renderHook(() => useNextSession({ canChangeLesson: true, ...input }), { wrapper });
  await act(async () => {});
  return view.result.current;
}

beforeEach(() => {
  jest.clearAllMocks();
  // What was read on another day counts no longer.
  clock.set(start + (day += 1) * DAY);
  page.mockResolvedValue({ list: [] });
  jest.mocked(getLatestPublishedDailyLessons.orError).mockResolvedValue([]);
});
afterEach(() => clock.reset());

test('inside a course its next lesson follows, without questions and answers', async () => {
  const lessons = [lesson('1'), lesson('qa', { isQuestionAndAnswer: true }), lesson('2'), lesson('3')];
  const playContext = { contentGroup: group('course'), lessons };
  // Without "qa" the list is 1, 2, 3, so the lesson at index 2 of the full list has place 1 in the
  // queue.
  const choice = await choose({ realLesson: lessons[2], playContext });
  expect(choice).toMatchObject({ queueIndex: 1, nextSource: 'path', resolving: false });
  expect([choice.prevLesson?.id, choice.nextLesson?.id]).toEqual(['1', '3']);
  // The place stays known even where the lesson can't be changed; only the neighbours are
  // withheld.
  expect(await choose({ realLesson: lessons[2], playContext, canChangeLesson: false })).toMatchObject({
    queueIndex: 1,
    nextLesson: undefined,
    prevLesson: undefined,
  });
});

test('a lesson opened alone finds its course, and so do its neighbours without asking again', async () => {
  const lessons = [lesson('c1'), lesson('c2'), lesson('c3')];
  jest.mocked(getAllCollectionsForLessonId).mockResolvedValue([group('alone', 'c1', 'c2', 'c3')]);
  jest.mocked(getContentGroupById).mockResolvedValue(group('alone', 'c1', 'c2', 'c3'));
  jest.mocked(getLessonsByIds).mockResolvedValue(lessons);
  expect((await choose({ realLesson: lessons[0] })).nextLesson?.id).toBe('c2');
  expect(await choose({ realLesson: lessons[1] })).toMatchObject({ nextSource: 'path', resolving: false });
  expect(getLessonsByIds).toHaveBeenCalledTimes(1);
  // Clearing the mocks before each test forgets calls but keeps this answer, so it is set back by
  // hand; the feed tests need lessons without a collection.
  jest.mocked(getAllCollectionsForLessonId).mockResolvedValue([]);
});

test('from the feed the next card that plays within something follows, going round', async () => {
  const feedLessons = [daily('f1', 1), daily('heard', 2), daily('f3', 3), lesson('f4'), daily('f5', 5)];
  const realLesson = feedLessons[2];
  const next = async (...played: string[]) =>
    (await choose({ realLesson, feedLessons, playedLessonIds: new Set(played) })).nextLesson?.id;
  // After f3 comes f4, which is no daily lesson and has no collection, so it is passed over for
  // f5.
  expect(await next()).toBe('f5');
  // With f5 played the search passes the end of the feed and goes on at f1.
  expect(await next('f5')).toBe('f1');
  // It could not be read before.
  jest.mocked(getAllCollectionsForLessonId).mockResolvedValueOnce([group('course', 'f4')]);
  expect(await next()).toBe('f4');
});

test('what was found for the lessons before is not proposed, however late it comes', async () => {
  const feedLessons = [daily('n1', 1), daily('n2', 2), lesson('x3'), lesson('x4'), daily('n5', 5)];
  const view = renderHook(
    (realLesson: Lesson) => useNextSession({ canChangeLesson: true, realLesson, feedLessons }),
    { wrapper, initialProps: feedLessons[0] },
  );
  await act(async () => {});
  expect(view.result.current.nextLesson?.id).toBe('n2');

  let answer = () => {};
  const slow = new Promise<ContentGroup[]>((resolve) => (answer = () => resolve([])));
  // The next two lookups hang on one promise until answer is called; later ones get the usual
  // empty list at once.
  jest.mocked(getAllCollectionsForLessonId).mockReturnValueOnce(slow).mockReturnValueOnce(slow);
  view.rerender(feedLessons[1]);
  // Checked before the lookup is answered: n2, the proposal for n1, has to be gone as soon as n2
  // is the current lesson itself.
  expect(view.result.current).toMatchObject({ nextLesson: undefined, resolving: true });
  view.rerender(feedLessons[2]);
  view.rerender(feedLessons[3]);
  await act(async () => {});
  expect(view.result.current.nextLesson?.id).toBe('n5');
  await act(async () => answer());
  expect(view.result.current.nextLesson?.id).toBe('n5');
});

test('else the next older daily session that was not heard, page after page', async () => {
  const current = daily('d2', 2);
  page.mockResolvedValueOnce({
    list: [daily('heard', 3), current, daily('tomorrow', -1)],
    pagination: { size: 3 },
  });
  page.mockResolvedValueOnce({
    list: [daily('d4', 4, { mediaType: 'video' }), daily('d5', 5)],
    pagination: { returnedLastPage: true },
  });
  // The first page offers nothing: one was heard, one is the current lesson and one isn't out yet.
  // On the second, d4 is a video, so audio only gives d5.
  expect(await choose({ realLesson: current, audioOnly: true })).toMatchObject({
    nextSource: 'daily',
    nextLesson: { id: 'd5' },
  });
  expect((await choose({ realLesson: current })).nextLesson?.id).toBe('d4');
  // Two pages for two choices: the second choice used what the first had read.
  expect(page).toHaveBeenCalledTimes(2);
  // Nothing older is left after d5, so the search goes round to the newest that is out, which is
  // d2.
  expect((await choose({ realLesson: daily('d5', 5), audioOnly: true })).nextLesson?.id).toBe('d2');
});

test('a page that cannot be read ends the search, not the day', async () => {
  page.mockResolvedValueOnce(getProjectErrorForCode('cloudFunction'));
  expect(await choose({ realLesson: daily('d1', 1) })).toMatchObject({
    nextLesson: undefined,
    resolving: false,
  });
  // The clock hasn't moved, so this shows that the failed read wasn't kept and the page is asked
  // for again.
  page.mockResolvedValueOnce({ list: [daily('d2', 2)] });
  expect((await choose({ realLesson: daily('d1', 1) })).nextLesson?.id).toBe('d2');
});
