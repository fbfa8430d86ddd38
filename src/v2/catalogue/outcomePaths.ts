import { change, held } from '@/api/answers';
import { getContentGroupById } from '@/api/contentGroup';
import { getCollectionsForGoal } from '@/api/goals';
import type { OutcomeGoal } from '@/api/goals/types';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { fetchPathStats, tryToBuildPath, withStats, type UserPath, type UserPathWithProgress } from './paths';

const FEATURED_SHOWN = 3;

/** The paths that lead to one outcome. */
export type OutcomePathSet = {
  /** Collections that the goal puts first, and that made a path. */
  featuredIds: string[];
  paths: UserPath[];
  /** The figures are in. */
  hasPlays: boolean;
};

async function readOutcome(goal: OutcomeGoal): Promise<OutcomePathSet | ProjectError> {
  const { featuredCollectionIds: featuredIds } = goal;
  const answers = await Promise.all([
    getCollectionsForGoal.orError(goal.name),
    ...featuredIds.map((id) => getContentGroupById.orError(id)),
  ]);
  const [tagged, ...featured] = answers.map((answer) => (isProjectError(answer) ? undefined : answer));
  const collections = new Map(
    [...featured, tagged].flat().flatMap((group) => (group ? [[group.id, group] as const] : [])),
  );
  const built = await Promise.all([...collections.values()].map((collection) => tryToBuildPath(collection)));
  const paths = built.filter((path): path is UserPath => !!path && !isProjectError(path));
  const failure = [...answers, ...built].find(isProjectError);
  if (failure && !paths.length) return failure;
  const hasPath = (id: string) => paths.some(({ contentGroupId }) => contentGroupId === id);
  return { featuredIds: featuredIds.filter(hasPath), paths, hasPlays: false };
}

/** With `afterPause`, an outcome that comes back empty or fails is read once more after that pause. */
export const getOutcomePaths = reader(
  '[PATHS] The paths of an outcome failed',
  undefined,
  async (goal: OutcomeGoal, afterPause?: () => Promise<unknown>) => {
    const first = await readOutcome(goal);
    if (!afterPause || (!isProjectError(first) && first.paths.length)) return first;
    await afterPause();
    return readOutcome(goal);
  },
  { keptFor: Infinity, isWhole: ({ paths }) => paths.length > 0 },
);

async function readFigures(goal: OutcomeGoal, set: OutcomePathSet) {
  const stats = await fetchPathStats(set.paths);
  // No figure could be read. `hasPlays` stays false, so the next screen that shows the outcome asks again.
  if (stats.every(({ totalPlays }) => totalPlays === undefined)) return;
  change(getOutcomePaths, [goal], (shown) => {
    const statsOf = (path: UserPath) =>
      stats[set.paths.findIndex(({ contentGroupId }) => contentGroupId === path.contentGroupId)];
    return { ...shown, paths: shown.paths.map((path) => withStats(path, statsOf(path))), hasPlays: true };
  });
}

const figuresUnderWay = new Map<string, Promise<void>>();

/**
 * Reads how many members played the paths of an outcome. Ends also when that fails. Only an outcome's own screen calls
 * this: the list of all paths would ask for the figures of every outcome at once.
 */
export async function loadOutcomeFigures(goal: OutcomeGoal) {
  const set = held(getOutcomePaths, goal);
  if (!set?.paths.length || set.hasPlays) return;
  const reading =
    figuresUnderWay.get(goal.id) ?? readFigures(goal, set).finally(() => figuresUnderWay.delete(goal.id));
  figuresUnderWay.set(goal.id, reading);
  await reading;
}

/** The most played path stands on top, then up to three featured ones, then the rest. */
export function arrangeOutcome(
  { featuredIds, hasPlays }: Pick<OutcomePathSet, 'featuredIds' | 'hasPlays'>,
  paths: readonly UserPathWithProgress[],
) {
  const most = Math.max(...paths.map(({ totalPlays }) => totalPlays));
  const favorite = hasPlays ? paths.find(({ totalPlays }) => totalPlays === most) : paths[0];
  const others = paths.filter((path) => path !== favorite);
  const ids = featuredIds.filter((id) => id !== favorite?.contentGroupId).slice(0, FEATURED_SHOWN);
  const featured = ids.flatMap((id) => others.filter(({ contentGroupId }) => contentGroupId === id));
  const more = others.filter((path) => !featured.includes(path));
  return { favorite, featured, more, all: [...(favorite ? [favorite] : []), ...featured, ...more] };
}
