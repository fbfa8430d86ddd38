/*
 * Checks the order in which buildRealFeed hands out sessions and what it puts in slots that it
 * can't fill. The helpers make lessons of bare ids, and sessionsOf turns a feed back into a line
 * of titles, so an expected order reads as a short text.
 */
import type { Lesson } from '@/api/lessons/types';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { buildRealFeed, FEED_SESSION_SLOT_COUNT, getFeedItemKey, type LessonInGroup } from './feedSlots';

/**
 * The id is also the title, by which the expected texts name a session.
 */
const lessons = (...ids: string[]) => ids.map((id) => ({ id, title: id }) as Lesson);
const grouped = (...ids: string[]) =>
  lessons(...ids).map((lesson) => ({ lesson, contentGroup: {} }) as LessonInGroup);

type Pools = { daily?: string; fresh?: string[]; recent?: string[]; unread?: string[]; top?: string[] };

function sessionsOf(
  { daily, fresh = [], recent = [], unread = [], top = [] }: Pools,
  shouldSkip?: (card: SessionCardModel) => boolean,
  settled: string[] = [],
) {
  const feed = buildRealFeed(
    daily ? grouped(daily)[0] : undefined,
    grouped(...fresh),
    grouped(...recent),
    lessons(...unread),
    lessons(...top),
    [],
    [],
    shouldSkip,
    {},
    settled,
  );
  // Leaves out the items that aren't sessions, such as the diagnostic.
  return feed.flatMap((item) => (item.type === 'session' ? [item.card.title] : [])).join(' ');
}

it.each<[string, Pools, string]>([
  ['two new, one recent', { fresh: ['a', 'b', 'c', 'd'], recent: ['x', 'y', 'z'] }, 'a b x c d y z'],
  [
    'each session once, in its first pool',
    { unread: ['a'], fresh: ['b', 'a'], top: ['b', 'c', 'a'] },
    'a b c',
  ],
  ['today’s session only on top', { daily: 'd', unread: ['d', 'a'], top: ['d'] }, 'd a'],
])('shows %s', (_, pools, expected) => expect(sessionsOf(pools)).toBe(expected));

it.each(['unread', 'fresh'])('does not bring back by rank what was taken out of the %s sessions', (pool) => {
  // Matches only cards marked as backlog or with a content group. The ranked copy has neither and
  // isn't skipped by this, so the feed itself must keep it out.
  const isHeard = ({ title, isDailyBacklog, realContentGroup }: SessionCardModel) =>
    title === 'heard' && !!(isDailyBacklog || realContentGroup);
  expect(sessionsOf({ [pool]: ['heard', 'a'], top: ['heard', 'b'] }, isHeard)).toBe('a b');
});

it('puts what is loaded later below the sessions the member has come to', () => {
  // By pool the order would be a, b, later, c, e, f, t. The settled ids pull c and e ahead of
  // later, and f and t follow in pool order.
  const pools = { daily: 'd', unread: ['a', 'b', 'later'], fresh: ['c', 'gone', 'e', 'f'], top: ['t'] };
  expect(sessionsOf(pools, ({ title }) => title === 'gone', ['d', 'a', 'b', 'c', 'e'])).toBe(
    'd a b c e later f t',
  );
});

it('holds places for what is loading, each with a key of its own', () => {
  const nothing = [undefined, [], [], [], [], [], []] as const;
  // With nothing to show or load, just these two slots still give an item.
  expect(buildRealFeed(...nothing).map(({ type }) => type)).toEqual(['noDailySession', 'diagnostic']);

  const loading = {
    isLoadingDaily: true,
    isLoadingSessions: true,
    isLoadingExperts: true,
    isLoadingReflection: true,
  };
  const feed = buildRealFeed(...nothing, undefined, loading);
  // One letter for each item: session, expert or reflection, and D for the diagnostic. The first s
  // holds the place of the daily session.
  expect(feed.map((item) => ('slot' in item ? item.slot[0] : 'D')).join('')).toBe(
    'ssssDsesrssssessssrsssssrssssss',
  );
  // All 31 slots are filled here, and equal keys would make the set smaller.
  expect(new Set(feed.map(getFeedItemKey)).size).toBe(31);
  // One less than the session placeholders above, as the daily slot isn't counted.
  expect(FEED_SESSION_SLOT_COUNT).toBe(24);
});
