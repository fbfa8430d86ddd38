/*
 * Puts together the paths to browse for an outcome, works out which levels and interests are worth
 * offering for them, and narrows them to what was chosen. The arrays passed in stay unchanged.
 */
import type { PillarExpertise } from '@/defines';
import { OUTCOME_LEVELS, pathInterests, pathLevels } from '@/v2/catalogue/pathFilters';
import type { UserPath } from '@/v2/catalogue/paths';

export type OutcomeFilter = { levels: readonly PillarExpertise[]; interests: readonly string[] };

/** An outcome's own paths, then the rest of the catalogue. */
export function combinePaths<Path extends UserPath>(
  own: readonly Path[],
  catalogue: readonly Path[],
): Path[] {
  // A path found in both lists keeps its place among the outcome's own.
  const ids = new Set(own.map(({ contentGroupId }) => contentGroupId));
  return [...own, ...catalogue.filter(({ contentGroupId }) => !ids.has(contentGroupId))];
}

/** What the paths can be filtered by; the interests that most of them have come first. */
export function outcomeChoices(paths: readonly UserPath[]) {
  const levels = new Set(paths.flatMap(pathLevels));
  const counts = new Map<string, number>();
  for (const interest of paths.flatMap(pathInterests)) counts.set(interest, (counts.get(interest) ?? 0) + 1);
  // Equal counts fall back to the alphabet, which keeps the order steady however the paths are
  // sorted.
  const byCount = [...counts].sort(
    ([one, count], [other, otherCount]) => otherCount - count || one.localeCompare(other),
  );
  return {
    levels: OUTCOME_LEVELS.filter((level) => levels.has(level)),
    interests: byCount.map(([interest]) => interest),
  };
}

/**
 * An empty choice lets everything through; otherwise one match is enough. A path without a level
 * drops out once a level is chosen.
 */
const passes = <T>(chosen: readonly T[], own: readonly T[]) =>
  !chosen.length || own.some((each) => chosen.includes(each));

export const filterPaths = <Path extends UserPath>(
  paths: readonly Path[],
  { levels, interests }: OutcomeFilter,
) => paths.filter((path) => passes(levels, pathLevels(path)) && passes(interests, pathInterests(path)));
