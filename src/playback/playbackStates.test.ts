/*
 * Runs the playback state model against a mocked profile write and a clock set to a known time.
 * `setUp` builds a new model for each test and collects the scores, events and weekly reps it
 * hands to its helpers; `report` then plays the part of the player. The tests check both sides of
 * a report: what the model holds afterwards, and what it wrote or announced. Since the model
 * remembers the last lesson and its finishes, the order of the reports within a test matters.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { updateLessonsPlaybackState } from '@/api/profile/playbackStates';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import { clock } from '@/utils/clock';
import { createPlaybackStates, WENT_ON_ELSEWHERE_EVENT } from './playbackStates';

// Jest lifts this above the imports, so the model already gets the mock when it loads.
jest.mock('@/api/profile/playbackStates', () => ({
  updateLessonsPlaybackState: jest.fn(async () => undefined),
}));
/**
 * In each recorded call, argument 2 is the written state; from 3 on come the finished lesson and
 * collection ids.
 */
const written = jest.mocked(updateLessonsPlaybackState);

const lesson = (id: string, totalLength = 600) =>
  ({ id, title: `Title of ${id}`, totalLength, isDailyLesson: false, mediaType: 'audio' }) as Lesson;
/**
 * `minute` only sets how new the entry is. January lies before the clock's June, so anything
 * reported in a test is newer.
 */
const entry = (id: string, minute: number, progress = 100): LessonPlaybackState => ({
  createdAtDate: new Date(2027, 0, 1),
  updatedAtDate: new Date(2027, 0, 1, 0, minute),
  linkedContentId: id,
  linkedContentTitle: id,
  linkedContentType: 'lesson',
  progress,
  totalLength: 600,
  isFinished: false,
  isDailyLesson: false,
});
const profile = (lessonPlaybackStates: LessonPlaybackState[] = [], others: Partial<Profile> = {}) =>
  ({ id: 'nora', lessonPlaybackStates, ...others }) as Profile;

function setUp(member = profile()) {
  const scores: string[] = [];
  const events: string[] = [];
  const reps: string[] = [];
  const model = createPlaybackStates({
    saveScore: ({ action, lessonId }) => scores.push(`${action} ${lessonId}`),
    sendEvent: ({ name }) => events.push(name),
    countWeeklyRep: (id) => reps.push(id),
  });
  model.setForProfile(member);
  // `who` stays the profile given at set-up: its finished lessons don't grow as lessons are
  // finished.
  const report = (content: Lesson, progress: number, collection?: ContentGroup, who = member) =>
    model.update(content, progress, content.totalLength, collection, undefined, who);
  return { model, scores, events, reps, report };
}

beforeEach(() => {
  written.mockClear();
  clock.set(Date.UTC(2027, 5, 1));
});
afterEach(() => clock.reset());

// "old" was read again with its January date, so the 200 reported here stays; "elsewhere" carries
// a later date than the held entry, so its 300 wins.
test('a profile set anew keeps what was played since it was read, for the same member only', async () => {
  const stored = profile([entry('old', 1, 50), entry('elsewhere', 2, 50)]);
  const { model, report } = setUp(stored);
  await report(lesson('new'), 36);
  await report(lesson('old'), 200);
  const later = { ...entry('elsewhere', 0, 300), updatedAtDate: new Date(Date.UTC(2027, 5, 2)) };
  model.setForProfile(profile([entry('old', 1, 50), later]));

  expect(model.listRef.current.map((state) => [state.linkedContentId, state.progress])).toEqual([
    ['elsewhere', 300],
    ['old', 200],
    ['new', 36],
  ]);
  expect(model.store.get().states.new.progress).toBe(36);

  // Another id replaces everything held, and no profile empties it.
  model.setForProfile(profile([entry('other', 1)], { id: 'iris' }));
  expect(Object.keys(model.store.get().states)).toEqual(['other']);
  model.setForProfile(undefined);
  expect(model.listRef.current).toEqual([]);
});

// Leaving "b" at 5 would score a skip at the next lesson. Changing the member must forget it, or
// "skip b" would be counted for the wrong one.
test('what one member heard counts for nothing with the next', async () => {
  const { model, scores, reps, report } = setUp();
  await report(lesson('a'), 590);
  await report(lesson('b'), 5);
  const iris = profile([], { id: 'iris' });
  model.setForProfile(iris);
  // Emptied in place, because the helpers go on pushing to these same arrays.
  scores.length = reps.length = 0;
  written.mockClear();
  await report(lesson('a'), 590, undefined, iris);

  expect(scores).toEqual(['completed a']);
  expect(reps).toEqual(['a']);
  expect(written).toHaveBeenCalledTimes(1);
});

// Of l0 to l69 the newest fifty are l20 to l69, so l19 is the first to fall out.
test('only the fifty newest are kept', () => {
  const { model } = setUp(profile(Array.from({ length: 70 }, (_, minute) => entry(`l${minute}`, minute))));
  expect(model.listRef.current).toHaveLength(50);
  expect(model.listRef.current[0].linkedContentId).toBe('l69');
  expect(model.getById('l19')).toBeUndefined();
});

// 38 is near 36 but belongs to another lesson, so it counts. 44 is 6 from 38 and dropped; 45 is
// measured from 38 too, as a dropped report doesn't move the last place. From 14 to 20 is also 6,
// yet it passes because it finishes the lesson.
test('reports too near to the last one of the same lesson are dropped, but never a finish', async () => {
  const { model, report } = setUp();
  const short = lesson('short', 20);
  await report(lesson('a'), 36);
  await report(lesson('b'), 38);
  expect(model.getById('b')?.progress).toBe(38);
  await report(lesson('b'), 44);
  expect(model.getById('b')?.progress).toBe(38);
  await report(lesson('b'), 45);
  expect(model.getById('b')?.progress).toBe(45);

  await report(short, 14);
  expect(await report(short, 20)).toBe(true);
  expect(model.getById('short')?.isFinished).toBe(true);
});

// Of 600, 36 is 6% and reaches no step, 71 is 12% and writes step 10, 106 is 18% and still in that
// step. Resting rounds down, so 110.8 and 110.9 are the same place and only the first is written.
test('the place is written in steps of ten percent, and exactly when playback rests', async () => {
  const { model, report } = setUp();
  await report(lesson('a'), 36);
  expect(written).not.toHaveBeenCalled();
  await report(lesson('a'), 71);
  expect(written).toHaveBeenCalledTimes(1);
  await report(lesson('a'), 106);
  expect(written).toHaveBeenCalledTimes(1);
  await model.rest({ lessonId: 'a', position: 110.8 });
  expect(written.mock.lastCall?.[2].progress).toBe(110);
  await model.rest({ lessonId: 'a', position: 110.9 });
  expect(written).toHaveBeenCalledTimes(2);
});

test('a lesson that went on elsewhere stays there when this device is put away untouched', async () => {
  const { model, report } = setUp();
  await report(lesson('a'), 106);
  await model.rest({ lessonId: 'a', position: 110 });
  const elsewhere = { ...entry('a', 0, 400), updatedAtDate: new Date(clock.now() + 1000) };
  const heard: LessonPlaybackState[] = [];
  const release = WENT_ON_ELSEWHERE_EVENT.listen((state) => heard.push(state));
  // The second pass brings an entry no newer than the held one, so it isn't announced again.
  for (let time = 0; time < 2; time += 1) model.setForProfile(profile([elsewhere]));
  release();
  expect(heard).toEqual([elsewhere]);
  written.mockClear();
  // Also where the player has followed.
  for (const position of [110, 400]) await model.rest({ lessonId: 'a', position });
  expect([written.mock.calls.length, model.getById('a')?.progress]).toEqual([0, 400]);
  // 115 is neither the place written here nor the one from elsewhere, so the member has really
  // played on.
  await model.rest({ lessonId: 'a', position: 115 });
  expect([written.mock.calls.length, model.getById('a')?.progress]).toEqual([1, 115]);
});

// With "a" finished before, "b" makes two of two, so the course id is written too. 480 is 80%,
// enough for the weekly rep but not a finish; the report at 600 repeats nothing.
test('a finish is reported once, with its collection when that was the last open lesson', async () => {
  const member = profile([], { finishedLessons: ['a'], finishedCollections: [] });
  const { report, scores, events, reps } = setUp(member);
  const course = { id: 'course', type: 'collection', itemIds: ['a', 'b'] } as ContentGroup;
  expect(await report(lesson('b'), 480, course)).toBe(false);
  expect(reps).toEqual(['b']);
  expect(await report(lesson('b'), 560, course)).toBe(true);
  expect(written.mock.lastCall?.slice(3)).toEqual(['b', 'course']);
  expect(await report(lesson('b'), 600, course)).toBe(false);

  expect(events).toEqual(['content_playback', 'content_group_update']);
  expect(scores).toEqual(['completed b']);
  expect(reps).toEqual(['b']);
  expect(await report(lesson('c'), 600)).toBe(true);
  expect([scores, reps]).toEqual([
    ['completed b', 'completed c'],
    ['b', 'c'],
  ]);
});

test.each([
  ['shown as a collection of its own', { id: 'a', type: 'lesson', itemIds: ['a'] }, ['content_playback']],
  [
    'of a course with more to hear',
    { id: 'course', type: 'collection', itemIds: ['a', 'b'] },
    ['content_playback', 'content_group_update'],
  ],
])('a lesson %s finishes no collection', async (_, collection, reported) => {
  // The first collection has its one item finished but is of type "lesson", so it isn't treated as
  // stored; the second has only one of two finished.
  const { report, events } = setUp();
  expect(await report(lesson('a'), 600, collection as ContentGroup)).toBe(true);
  expect(written.mock.lastCall?.slice(3)).toEqual(['a', undefined]);
  expect(events).toEqual(reported);
});

test('leaving a lesson early scores a skip, opening one a play unless it stands first already', async () => {
  const { model, report, scores } = setUp(profile([entry('a', 2), entry('b', 1)]));
  // Holds no states on purpose: `initialize` looks at the model's own entries, which is why "b"
  // keeps its progress of 100.
  const member = profile();
  expect(await model.initialize(lesson('a'), undefined, member)).toBe(false);
  expect(await model.initialize(lesson('b'), undefined, member)).toBe(true);
  expect(model.getById('b')?.progress).toBe(100);
  await report(lesson('b'), 12);
  await report(lesson('c'), 36);
  // Heard to its end, "d" scores no skip when "a" follows, however short its place of 15 is.
  await report(lesson('d', 15), 15);
  await report(lesson('a'), 36);
  expect(scores).toEqual(['play b', 'skip b', 'completed d']);
});

// "first" rests a second after "second" was opened. It is dated one millisecond before the newest
// entry instead of now, or it would move back to the front.
test('a lesson that is left for another stands behind it, at its exact place', async () => {
  const { model, report } = setUp();
  await report(lesson('first'), 100);
  clock.set(clock.now() + 1000);
  await model.initialize(lesson('second'), undefined, profile());
  clock.set(clock.now() + 1000);
  await model.rest({ lessonId: 'first', position: 107 });
  expect(model.listRef.current.map((state) => [state.linkedContentId, state.progress])).toEqual([
    ['second', 0],
    ['first', 107],
  ]);
});
