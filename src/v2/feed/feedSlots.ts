/*
 * Builds the list of feed items by walking a fixed template of slots and filling each from its
 * pool. Sessions from the four pools first go into one queue, without repeats and without skipped
 * cards, and settled ones are moved to the front. Each session slot then takes the next card of
 * that queue, while experts and reflections have queues of their own. A slot whose queue is empty
 * shows a placeholder while its pool loads and otherwise vanishes. The keys made at the end let a
 * list tell the items apart.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import type { RealReflection } from '@/v2/lib/realReflection';
import { realLessonToSessionCard, type SessionCardModel } from '@/v2/lib/sessionCards';
import type { FeedItem, PoolSource } from './types';

type Slot = 'daily' | 'session' | 'diagnostic' | 'expert' | 'reflection';

const sessions = (count: number) => Array<Slot>(count).fill('session');

/**
 * The order here is the order on the screen. With every slot filled it gives 31 items, so sessions
 * beyond the last session slot aren't shown.
 */
export const FEED_SLOT_TEMPLATE: readonly Slot[] = [
  'daily',
  ...sessions(3),
  'diagnostic',
  'session',
  'expert',
  'session',
  'reflection',
  ...sessions(4),
  'expert',
  ...sessions(4),
  'reflection',
  ...sessions(5),
  'reflection',
  ...sessions(6),
];

/**
 * Counts the slots that take from the session queue, 24 in all; the daily slot is filled
 * separately.
 */
export const FEED_SESSION_SLOT_COUNT = FEED_SLOT_TEMPLATE.filter((slot) => slot === 'session').length;

export type LessonInGroup = { lesson: Lesson; contentGroup: ContentGroup };

/**
 * A flag matters only for slots that found nothing in their pool: set, they hold a place,
 * otherwise they are left out.
 */
export type FeedFlags = {
  isLoadingDaily?: boolean;
  isLoadingSessions?: boolean;
  isLoadingExperts?: boolean;
  isLoadingReflection?: boolean;
};

/**
 * Remembers the list an entry came from, which is lost once the two are merged.
 */
type Sourced<T> = { entry: T; source: PoolSource };

/** New, new, recent, and over again; when one list has run out, the rest of the other follows. */
function twoToOne<T>(newLessons: readonly T[], recentlyPlayed: readonly T[]): Sourced<T>[] {
  // The mapped arrays are new, so the splicing below empties them and not the caller's lists.
  const fresh = newLessons.map((entry): Sourced<T> => ({ entry, source: 'newLessons' }));
  const recent = recentlyPlayed.map((entry): Sourced<T> => ({ entry, source: 'recentlyPlayed' }));
  const merged: Sourced<T>[] = [];
  // Splice takes what is left when there are fewer, so each round removes something and the loop
  // ends. New a, b, c, d and recent x, y, z give a, b, x, c, d, y, z.
  while (fresh.length || recent.length) merged.push(...fresh.splice(0, 2), ...recent.splice(0, 1));
  return merged;
}

/** The feed: its template filled from the pools. Slots for which there is nothing are left out. */
export function buildRealFeed(
  daily: LessonInGroup | undefined,
  newLessons: readonly LessonInGroup[],
  recentlyPlayed: readonly LessonInGroup[],
  unreadSessions: readonly Lesson[],
  topRankedSessions: readonly Lesson[],
  expertVideos: readonly ExpertVideo[],
  reflections: readonly RealReflection[],
  shouldSkip: (card: SessionCardModel) => boolean = () => false,
  flags: FeedFlags = {},
  /** Lessons the member has come to: they stay in this order, and what is loaded later stands below them. */
  settledIds: readonly string[] = [],
): FeedItem[] {
  const dailyId = daily?.lesson.id;
  // Starts with the daily session, which has its place on top and must not come again below.
  // Without one the set holds undefined, which the check for an id keeps from matching.
  const used = new Set([dailyId]);
  const queue: { card: SessionCardModel; poolSource: PoolSource }[] = [];
  function pushSessionCard(card: SessionCardModel, poolSource: PoolSource) {
    const id = card.realLesson?.id;
    // A skipped card isn't noted as used, so the same lesson in a later pool is judged again with
    // the card made there. Cards without a lesson id can't be checked for repeats.
    if (shouldSkip(card) || (id && used.has(id))) return;
    if (id) used.add(id);
    queue.push({ card, poolSource });
  }

  // The order of these loops decides which pool a repeated lesson is shown from: the first one to
  // queue it wins.
  for (const lesson of unreadSessions)
    pushSessionCard({ ...realLessonToSessionCard(lesson), isDailyBacklog: true }, 'unread');
  for (const { entry, source } of twoToOne(newLessons, recentlyPlayed))
    pushSessionCard(realLessonToSessionCard(entry.lesson, entry.contentGroup), source);

  // Sessions of the earlier pools are left out here, also those that were skipped there.
  const elsewhere = new Set([
    dailyId,
    ...unreadSessions.map(({ id }) => id),
    ...[...newLessons, ...recentlyPlayed].map(({ lesson }) => lesson.id),
  ]);
  for (const lesson of topRankedSessions)
    if (!elsewhere.has(lesson.id)) pushSessionCard(realLessonToSessionCard(lesson), 'topRanked');

  // Lessons that aren't settled all get the same place behind the settled ones. With five settled
  // ids, the last of them gets 4 and any other lesson 5.
  const placeOf = ({ card }: (typeof queue)[number]) => {
    const place = settledIds.indexOf(card.realLesson?.id ?? '');
    return place < 0 ? settledIds.length : place;
  };
  // The sort is stable, so cards with equal places keep the order of their pools.
  queue.sort((one, other) => placeOf(one) - placeOf(other));

  // Experts and reflections are copied because the slots take entries off these arrays, and the
  // caller's lists must stay whole.
  const waiting = { cards: queue, experts: [...expertVideos], reflections: [...reflections] };
  // Counts only the sessions that are really shown: placeholders and slots left out take no
  // number.
  let index = 0;
  const loading = (slot: 'session' | 'expert' | 'reflection', isLoading?: boolean): FeedItem[] =>
    isLoading ? [{ type: 'loading', slot }] : [];

  const fill: Record<Slot, () => FeedItem[]> = {
    daily() {
      // The daily session is placed without asking shouldSkip, so a skipping rule doesn't remove
      // it from the top.
      if (daily) {
        const card = realLessonToSessionCard(daily.lesson, daily.contentGroup);
        return [{ type: 'session', index: index++, card, isTop: true }];
      }
      return flags.isLoadingDaily ? loading('session', true) : [{ type: 'noDailySession' }];
    },
    session() {
      const next = waiting.cards.shift();
      // The queued entry brings its card and its pool source into the item.
      return next
        ? [{ type: 'session', index: index++, isTop: false, ...next }]
        : loading('session', flags.isLoadingSessions);
    },
    diagnostic: () => [{ type: 'diagnostic' }],
    expert() {
      const expert = waiting.experts.shift();
      return expert ? [{ type: 'expert', expert }] : loading('expert', flags.isLoadingExperts);
    },
    reflection() {
      const reflection = waiting.reflections.shift();
      return reflection
        ? [{ type: 'reflection', reflection }]
        : loading('reflection', flags.isLoadingReflection);
    },
  };
  // Runs from top to bottom, which the shared queues and the index rely on; an empty array from a
  // slot disappears in the flattening.
  return FEED_SLOT_TEMPLATE.flatMap((slot) => fill[slot]());
}

/**
 * Items with content are keyed by that content, so they keep their key when they move.
 */
export function getFeedItemKey(item: FeedItem, position: number) {
  switch (item.type) {
    case 'session':
      return `session-${item.card.realLesson?.id ?? item.card.title}`;
    case 'expert':
      return `expert-${item.expert.short.id ?? item.expert.lesson.id}`;
    case 'reflection':
      // An empty key gives way to the prompt as well, which the other cases don't do for an empty
      // id.
      return `reflection-${item.reflection.key || item.reflection.prompt}`;
    default:
      // Several placeholders can have the same type, so the position tells them apart.
      return `${item.type}-${position}`;
  }
}
