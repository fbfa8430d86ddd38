/*
 * Turns requirements into fractions from 0 to 1. A level's share is the average over its
 * requirements, where a done one counts fully and an open one by its text or not at all. The ring
 * looks at the level's first time requirement alone.
 */
import type { LevelRequirement } from '@/api/levels/types';
import { levelRequirements, type LevelPlanEntry } from './levelPlan';

/** "1 / 2" is a half. Nothing for a text without a count. */
export function progressFraction(prog: string): number | undefined {
  // Without a match both numbers are undefined, and the division gives NaN.
  const [, have, need] = /([\d.]+)\s*\/\s*([\d.]+)/.exec(prog) ?? [];
  const fraction = Number(have) / Number(need);
  // Also turns "1 / 0", which is infinite, into undefined; "3 / 2" is capped at 1.
  return Number.isFinite(fraction) ? Math.min(1, fraction) : undefined;
}

const countsTime = ({ key }: LevelRequirement) => key.startsWith('time');

function shareOf(
  requirements: readonly LevelRequirement[],
  countsInPart: (requirement: LevelRequirement) => boolean,
) {
  // An empty list counts as complete, which also avoids dividing by zero.
  if (!requirements.length) return 1;
  const parts = requirements.map((requirement) => {
    if (requirement.done) return 1;
    return countsInPart(requirement) ? (progressFraction(requirement.prog) ?? 0) : 0;
  });
  return parts.reduce((sum, part) => sum + part, 0) / requirements.length;
}

export const completedRequirementCount = (plan: readonly LevelPlanEntry[], level: number) =>
  levelRequirements(plan, level).filter(({ done }) => done).length;

/** In the built-in plan only requirements of time count in part. Of those that come from the backend all do. */
export const levelProgress = (plan: readonly LevelPlanEntry[], level: number) =>
  shareOf(levelRequirements(plan, level), countsTime);
export const reqProgress = (requirements: readonly LevelRequirement[]) => shareOf(requirements, () => true);

export function ringFraction(plan: readonly LevelPlanEntry[], level: number) {
  const time = levelRequirements(plan, level).find(countsTime);
  // A level without a time requirement shows a full ring.
  return !time || time.done ? 1 : (progressFraction(time.prog) ?? 0);
}
