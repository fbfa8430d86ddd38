/*
 * Decides which rows a timeline has, and how far a collection has come. Collections that were read
 * win over placeholders, and placeholders are counted from the ids the path has unlocked.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { RawLearningPath } from '@/api/learningPath/types';

/** Undefined: the collection is still on its way. */
export type TimelineRow = ContentGroup | undefined;

const PLACEHOLDERS = 5;
const placeholders = (count: number): TimelineRow[] => Array.from({ length: count });

/** The collections as they unlock, one list a survey. */
export function timelineRows(
  { availableCollections = {} }: Pick<RawLearningPath, 'availableCollections'>,
  groups?: readonly ContentGroup[][],
  only5Cells = false,
): TimelineRow[][] {
  // The first list decides: once it is filled, empty ones are dropped, so no group without rows
  // reaches the screen.
  if (groups?.[0]?.length) return groups.filter((group) => group.length);
  if (groups?.length) return [placeholders(PLACEHOLDERS)];
  const unlocked = Object.values(availableCollections).map(({ length }) => placeholders(length));
  return only5Cells ? unlocked.slice(0, 1) : unlocked;
}

export type CollectionState = 'notStarted' | 'inProgress' | 'completed';

type Ids = readonly string[] | null;

export function collectionState(itemIds?: Ids, finished?: Ids): CollectionState {
  if (!itemIds || !finished) return 'notStarted';
  const done = itemIds.filter((id) => finished.includes(id)).length;
  // Has to come before the comparison: with no items, 0 of 0 would count as completed.
  if (!done) return 'notStarted';
  return done === itemIds.length ? 'completed' : 'inProgress';
}
