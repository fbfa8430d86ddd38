/*
 * Feeds stored documents to `parseProfile` and checks what comes out: times, defaults, streaks,
 * single entries and whole profiles that are refused. The clock stands at a fixed morning, since
 * streaks and the test for a time to come depend on it. `read` casts its result to a profile,
 * although it may be a `ProjectError`; the last table relies on that.
 */
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { parseProfile } from './parser';
import { parseObjectFromPlaybackState } from './playbackStates';
import type { Profile } from './types';

/**
 * Months count from zero, so this is 19 March 2027, ten in the morning local time.
 */
const now = new Date(2027, 2, 19, 10).getTime();
/**
 * Ends in whole seconds, so dividing by 1000 and multiplying again gives the same number.
 */
const past = 1_700_000_000_000;
const read = (fields: object) => parseProfile({ ...fields }, 'nora') as Profile;

beforeAll(() => {
  captureLog(() => {});
  clock.set(now);
});
afterAll(clock.reset);

it.each([
  ['seconds', { createdAt: past / 1000 }],
  ['seconds as a text', { createdAt: String(past / 1000) }],
  ['a database timestamp', { createdAt: { toMillis: () => past } }],
  [
    'the sign-up date instead of a time to come',
    { createdAt: now + 1e9, signUpDate: new Date(past).toISOString() },
  ],
])('takes the time of creation from %s', (_, fields) => expect(read(fields).createdAt).toBe(past));

it('fills in names and figures that are missing', () => {
  expect(read({ firstName: '' })).toMatchObject({
    firstName: 'User',
    lastName: 'Kelo',
    lessonFavorites: [],
    stats: { finishedContent: 0, finishedDailyLessons: 0, longestStreak: 1, dailyStreak: 0 },
  });
});

it.each([
  ['today', 0, 5],
  ['yesterday', 1, 5],
  ['two days ago', 2, 0],
])('counts a streak last kept %s', (_, days, streak) => {
  // Calendar days count, not spans of 24 hours: 23:59 two days before is only about 34 hours ago,
  // yet it ends the streak.
  const dailyStreakAt = new Date(2027, 2, 19 - days, 23, 59).getTime();
  expect(read({ stats: { dailyStreak: 5, dailyStreakAt } }).stats.dailyStreak).toBe(streak);
});

const favorite = {
  createdAt: 1,
  updatedAt: 1,
  linkedContentId: 'l',
  linkedContentType: 'lesson',
  linkedContentTitle: 'Calm',
};

it('leaves out single entries that no player could have written', () => {
  const state = { ...favorite, progress: 3, totalLength: 30 };
  // Both odd entries satisfy the schema, as "story" is a text and -1 a number. They are dropped
  // one by one afterwards, and the profile stays readable.
  const profile = read({
    lessonFavorites: [favorite, { ...favorite, linkedContentType: 'story' }],
    lessonPlaybackStates: [state, { ...state, progress: -1 }],
  });
  expect([profile.lessonFavorites.length, profile.lessonPlaybackStates.length]).toEqual([1, 1]);
  expect(profile.lessonPlaybackStates[0].isFinished).toBe(false);
});

it('writes a playback state as it was read, with the times at which it began and went on', () => {
  const stored = {
    ...favorite,
    createdAt: 1000,
    updatedAt: 2000,
    linkedGroupId: 'course',
    progress: 3,
    totalLength: 30,
    isFinished: true,
    isDailyLesson: false,
  };
  const [state] = read({ lessonPlaybackStates: [stored] }).lessonPlaybackStates;
  expect(state).toMatchObject({ createdAtDate: new Date(1000), updatedAtDate: new Date(2000) });
  expect(parseObjectFromPlaybackState(state)).toEqual(stored);
});

// Wrong types, unlike the odd values above, cost the whole profile.
it.each([
  { finishedLessons: [''] },
  { lessonFavorites: [{ ...favorite, linkedContentTitle: undefined }] },
  { stats: { dailyStreak: '5' } },
  { appStoreReview: { count: 1, lastPromptAt: 5 } },
])('does not read a profile with %j', (fields) => expect(isProjectError(read(fields))).toBeTruthy());
