/*
 * Derives the levels and interests that a path can be filtered by, from its collection first and
 * from its lessons as a fallback.
 */
import { PILLAR_EXPERTISES, type PillarExpertise } from '@/defines';
import type { UserPath } from './paths';

export const OUTCOME_LEVELS = PILLAR_EXPERTISES;

type Filtered = Pick<UserPath, 'collection' | 'lessons'>;

/** The levels that the collection itself names. Only if it names none, those of its lessons count. */
export function pathLevels({ collection, lessons }: Filtered): PillarExpertise[] {
  const own = [collection.pillarExpertise, ...(collection.filters?.defaultFilters?.pillarExpertises ?? [])];
  const levels = own.some(Boolean) ? own : lessons.map(({ pillarExpertise }) => pillarExpertise);
  // Filtering the fixed list keeps its order, drops repeats and ignores the undefined entries.
  return OUTCOME_LEVELS.filter((level) => levels.includes(level));
}

export function pathInterests({ collection, lessons }: Filtered): string[] {
  const own = collection.filters?.defaultFilters?.categories ?? [];
  const names = own.length ? own : lessons.map(({ category }) => category ?? '');
  // Names are trimmed before they enter the Set, so "Sales " and "Sales" become one.
  return [...new Set(names.map((name) => name.trim()).filter(Boolean))];
}
