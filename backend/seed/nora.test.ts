/*
 * Checks the seeds for the established member against the rules that the backend applies to them.
 * It builds the world at a fixed time, loads it into a store and compares what the streak, level,
 * feed and catalogue functions compute with what the profile claims or the plan expects. One world
 * is shared by the tests that only read; the test that writes opens another. The expected numbers
 * follow from the seed tables, so a changed row there usually means a changed number here.
 */
import type { ActivityRecord, PlaysRecord } from '../records';
import { createStore } from '../store';
import { activityOf } from '../world/activity';
import { createCatalogue } from '../world/catalogue';
import { addDays } from '../world/days';
import { recentlyPlayed, topRankedSessions, trendingExperts, unreadSessions } from '../world/feed';
import { levelState } from '../world/levels';
import { memberOf } from '../world/member';
import { streaks, totalsOf, weekOf } from '../world/progress';

import { buildWorld } from './buildWorld';

/** Asks the backend's own rules what they make of the seeds. On a Friday morning, wherever the test runs. */
const now = new Date(2027, 2, 19, 10).getTime();
/**
 * Has to be the id under which the seeds store her, since activity and member are looked up by it.
 */
const uid = 'member-established';
/**
 * The calendar day of the fixed time; the two have to be changed together.
 */
const today = '2027-03-19';
/**
 * The fixed time is built from local parts, so the rules must be asked in the local zone as well,
 * or the day could differ from the one above.
 */
const timeZone = Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * Each call fills a new store, so a test can change its copy without disturbing the others. Store
 * and catalogue get the same frozen clock as the seeds.
 */
function open() {
  const store = createStore(() => now);
  const { documents, records, social } = buildWorld({ now, scenario: 'established' });
  store.replaceAll({ ...documents, ...records, ...social });
  const catalogue = createCatalogue(store, () => now, 'http://localhost');
  return { store, catalogue, member: memberOf(store, uid, now) };
}
const world = open();
const { store, catalogue, member } = world;
const days = activityOf(store, uid);
/**
 * Comparing the days as text is enough, because year, month and day are zero-padded and stand in
 * that order.
 */
const within = (list: ActivityRecord[], from: string) => list.filter(({ day }) => day >= from);

// Both lists of lessons are sorted first, since activity and profile list them in different
// orders. The streak ends yesterday, as nothing is finished today yet.
test('streak and totals of the profile are those of her days', () => {
  const heard = days.filter(({ finished }) => finished.length).map(({ day }) => day);
  expect(streaks(heard, today).current).toBe(member.profile.stats?.dailyStreak);
  expect(heard.at(-1)).toBe(addDays(today, -1));
  const everything = days.flatMap(({ finished }) => finished.map(({ lessonId }) => lessonId)).sort();
  expect(everything).toEqual([...(member.profile.finishedLessons ?? [])].sort());
  expect(everything).toHaveLength(20);
  expect(member.profile.stats).toMatchObject({ finishedContent: 20, finishedDailyLessons: 9 });
});

// The week is 10 + 8 + 9 + 7 + 8 minutes; the earlier 83 bring the total to 125.
test('the week has 42 minutes, all time 125', () => {
  expect(totalsOf(within(days, weekOf(today)[0])).minutesListened).toBe(42);
  expect(totalsOf(days).minutesListened).toBe(125);
});

// The level began at 7 yesterday and a lesson was finished at 8:30, hence one session and one
// streak day.
test('level 3 began yesterday, with one session since', () => {
  const { level, requirements } = levelState({ store, uid, now, timeZone, catalogue });
  expect(level).toBe(3);
  expect(requirements.map(({ key, prog }) => [key, prog])).toEqual([
    ['streak2', '1 / 2'],
    ['sess3', '1 / 3'],
    ['bookmark', '0 / 1'],
  ]);
});

test('level 6 counts streak and days as the profile does', () => {
  // A world of its own, because the level and the joining date are overwritten next.
  const { store: copy, member: nora } = open();
  nora.keep({ level: 6, levelSince: now });
  // The member joined 61 days ago, less an hour: that makes 60 whole days.
  const joined = now - 61 * 86_400_000 + 3_600_000;
  copy.patch(`profiles/${uid}`, { createdAt: joined });
  const { requirements } = levelState({ store: copy, uid, now, timeZone, catalogue });
  const shown = Object.fromEntries(requirements.map(({ key, prog }) => [key, prog]));
  expect(shown).toMatchObject({ streak7: '21-day best', duzeru60: '60 days' });
});

test('the feed is supplied as planned', () => {
  const ids = (list: { id: string }[]) => list.map(({ id }) => id.replace('lesson-', ''));
  expect(ids(unreadSessions(world)).slice(0, 8)).toEqual([
    ...['saying-no', 'three-hours', 'daily-3', 'daily-5', 'daily-13', 'daily-15', 'daily-17', 'daily-19'],
  ]);
  expect(
    recentlyPlayed(world)
      .slice(0, 4)
      .map((card) => card.highlightItemId),
  ).toEqual([...['lesson-offers-2', 'lesson-money-2', 'lesson-calm-qa-1', 'lesson-calm-4']]);
  expect(ids(topRankedSessions(world)).slice(0, 12)).toEqual([
    ...['missing-tape', 'voted', 'river', 'stairs', 'five-ways', 'doors-1', 'decisions-1', 'enough-1'],
    ...['fridays-1', 'kitchen-1', 'listening-1', 'drafts-1'],
  ]);
  expect(trendingExperts(world).map(({ author }) => author.name?.split(' ')[0])).toEqual([
    ...['Ines', 'Ada', 'Maya', 'Celia', 'Hugo'],
  ]);
});

// Lessons without a plays record add 0. The set has as many entries as the list only if no two
// sums are equal, so the ranking has no ties.
test('paths and courses can be told apart by their plays', () => {
  const plays = catalogue
    .allGroups()
    .filter(({ id }) => /^(path|course)-/.test(id))
    .map(({ id, itemIds }) => ({
      id,
      plays: itemIds.reduce(
        (sum, lesson) => sum + (store.get<PlaysRecord>(`plays/${lesson}`)?.plays ?? 0),
        0,
      ),
    }))
    .sort((a, b) => b.plays - a.plays);
  expect(plays[0].id).toBe('course-offers');
  expect(new Set(plays.map((each) => each.plays)).size).toBe(plays.length);
});
