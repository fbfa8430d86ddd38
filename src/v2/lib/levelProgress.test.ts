/*
 * Checks how progress is read from requirement texts, and how it is summed for the built-in plan
 * and for a backend's list.
 */
import { buildLevelPlan, levelRequirements } from './levelPlan';
import { levelProgress, progressFraction, reqProgress, ringFraction } from './levelProgress';

/**
 * Five missions complete one of the three requirements of level 5, hence the third expected below.
 */
const plan = buildLevelPlan({ dailyMissionsDone: 5, bestStreak: 3, duzeruDays: 61 });
const req = (prog: string, done = false) => ({ key: 'any', label: '', done, prog });

it.each([
  ['0 / 60 min', 0],
  ['1 / 2', 0.5],
  ['3 / 2', 1],
  ['1 / 0', undefined],
  ['Done', undefined],
])('reads "%s"', (prog, fraction) => expect(progressFraction(prog)).toBe(fraction));

it('counts parts of the backend’s requirements, and of the plan only times', () => {
  expect(reqProgress([])).toBe(1);
  // Done counts 1, the half 0.5 and the last 0: 1.5 / 3 = 0.5.
  expect(reqProgress([req('Done', true), req('1 / 2'), req('0 / 1')])).toBe(0.5);
  expect(levelProgress(plan, 3)).toBe(0);
  expect(levelProgress(plan, 5)).toBeCloseTo(1 / 3);
  expect([ringFraction(plan, 4), ringFraction(plan, 5)]).toEqual([0, 1]);
});

it('gives the top of the plan for levels outside it', () => {
  expect([0, 11].map((level) => levelRequirements(plan, level)[0].key)).toEqual(['top', 'top']);
});
