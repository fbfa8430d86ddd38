/*
 * Checks what the kept feed gives back as time passes. Each test sets the clock to a late evening,
 * writes sections with patchCachedBootstrap and reads them again, mostly after moving the clock
 * on. Age is counted per section from its own writing, while the change of day decides about the
 * daily session and the reflections.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import { processLesson } from '@/api/lessons/parser';
import type { RawLesson } from '@/api/lessons/types';
import { fastStore } from '@/device/storage';
import { clock } from '@/utils/clock';
import { patchCachedBootstrap, readCachedBootstrap } from './feedCache';

/**
 * In local time, as the cache tells its days apart by the local day.
 */
const evening = new Date(2027, 2, 18, 23).getTime();
const hour = 3_600_000;
const lesson = processLesson({
  id: 'l',
  title: 'Calm',
  createdAt: 1000,
  updatedAt: 1000,
  totalLength: 9,
} as RawLesson);
const collection = { id: 'g', createdAtDate: new Date(5), data: [lesson] } as ContentGroup;

beforeEach(() => clock.set(evening));
afterAll(() => clock.reset());

it('gives yesterday’s session as a past one, and no questions of yesterday', () => {
  patchCachedBootstrap('nora', { daily: { lesson, collection, isFallback: false }, reflections: [] });
  expect(readCachedBootstrap('nora')).toMatchObject({ daily: { isFallback: false }, reflections: [] });
  // Eight in the morning: nine hours are well within the age limit, but the day is another one.
  clock.set(evening + 9 * hour);
  const { daily, ...others } = readCachedBootstrap('nora');
  expect(daily).toMatchObject({ lesson, collection: { createdAtDate: new Date(5) }, isFallback: true });
  expect(others).toEqual({});
  expect(readCachedBootstrap('felix')).toEqual({});
});

it('leaves no trace of a member whose reading failed', () => {
  // No sections make no entries, so nothing may be written, not even an empty record.
  patchCachedBootstrap('gone', {});
  expect(fastStore('homeFeed').keys()).not.toContain('bootstrap:gone');
});

it('lets each section grow old by itself', () => {
  patchCachedBootstrap('nora', { unreadSessions: [lesson] });
  clock.set(evening + 10 * hour);
  patchCachedBootstrap('nora', { topRankedSessions: [lesson] });
  // The unread sessions are now 25 hours old and drop out; the top ranked ones, written ten hours
  // later, are 15 hours old and stay.
  clock.set(evening + 25 * hour);
  expect(Object.keys(readCachedBootstrap('nora'))).toEqual(['topRankedSessions']);
});

it.each([
  ['seconds', (evening + 4 * 60_000) / 1000, 0],
  ['seconds', (evening + 6 * 60_000) / 1000, 1],
  ['milliseconds', evening + 6 * 60_000, 1],
  ['nothing', undefined, 0],
])('drops videos about to expire, told in %s: %d', (_, videoUrlExpiresAt, count) => {
  // Four minutes left are too few and six are enough, in either unit; a video without a time of
  // expiry is dropped.
  const expert = { lesson, short: { videoUrl: 'v', videoUrlExpiresAt } } as ExpertVideo;
  patchCachedBootstrap('nora', { expertVideos: [expert] });
  expect(readCachedBootstrap('nora').expertVideos).toHaveLength(count);
});

it('replaces a damaged entry', () => {
  // Cut off in the middle, so parsing throws; the cache reads it as nothing kept.
  fastStore('homeFeed').set('bootstrap:nora', '{"daily":');
  expect(readCachedBootstrap('nora')).toEqual({});
  patchCachedBootstrap('nora', { unreadSessions: [lesson] });
  expect(readCachedBootstrap('nora').unreadSessions).toEqual([lesson]);
});
