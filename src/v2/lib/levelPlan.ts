/*
 * Builds a fixed ladder of ten levels and looks up the requirements of one of them. Entry 0
 * belongs to level 1, so the order of the entries is the order of the levels. Only missions, best
 * streak and days come from the member; the other requirements have fixed texts and stay open,
 * except the closing one of the top tier, which is done from the start. A level without an entry,
 * 0 as well as 11, gets the last one, and an empty plan gives no requirements.
 */
import type { LevelRequirement } from '@/api/levels/types';

/**
 * `unlocks` is left out where a level names no reward.
 */
export type LevelPlanEntry = { unlocks?: string; reqs: LevelRequirement[] };

type Progress = { dailyMissionsDone: number; bestStreak: number; duzeruDays: number };

/**
 * `more` is spread last, so it can override the open state set here. Key and text are also read by
 * the progress code: a key that starts with "time" counts in part, by the "have / need" in `prog`.
 */
const req = (key: string, label: string, prog: string, more?: Partial<LevelRequirement>) => ({
  key,
  label,
  done: false,
  prog,
  ...more,
});

/** The ladder as it stands until the backend has answered. */
export function buildLevelPlan({ dailyMissionsDone, bestStreak, duzeruDays }: Progress): LevelPlanEntry[] {
  // Shared by the requirements for 60 and for 1000 days: at 61 days both show "61 days", but only
  // the first is done. It has no slash, so it is never read as a fraction.
  const days = `${duzeruDays.toLocaleString()} days`;
  return [
    {
      unlocks: 'Five Pillar Diagnostic',
      reqs: [
        req('poll', 'Answer 1 community poll', '0 / 1'),
        req('sess', "Play today's KELO session", '0 / 1'),
        req('time', 'Listen to 1 full session', '0 / 1'),
      ],
    },
    {
      unlocks: 'KELO Score & Tailor Paths',
      reqs: [
        req('path', 'Select a path', '0 / 1'),
        req('psess', 'Finish one path session', '0 / 1'),
        req('diag', 'Complete the diagnostic', '0 / 1'),
      ],
    },
    {
      unlocks: 'Your Board of Advisers',
      reqs: [
        req('streak2', 'Open KELO 2 days in a row', '1 / 2', { cta: 'Set reminder' }),
        req('sess3', 'Complete 3 sessions', '1 / 3'),
        req('bookmark', 'Bookmark 1 mentor', '0 / 1'),
      ],
    },
    {
      reqs: [
        req('time4', 'Invest 1 hour in yourself', '0 / 60 min'),
        req('streak3', 'Log in 3 days in a row', '1 / 3'),
      ],
    },
    {
      reqs: [
        req('missions5', 'Complete 5 daily missions', `${dailyMissionsDone} / 5`, {
          done: dailyMissionsDone >= 5,
        }),
        req('refl10', 'Complete 10 reflections', '0 / 10'),
        req('scrollend', 'Reach the bottom of the homepage scroll', '0 / 1'),
      ],
    },
    {
      reqs: [
        req('streak7', 'Reach a 7-day streak', `${bestStreak}-day best`, { done: bestStreak >= 7 }),
        req('path1', 'Complete a path', '0 / 1'),
        req('duzeru60', 'Be an Duzeru for 60+ days', days, { done: duzeruDays >= 60 }),
      ],
    },
    {
      reqs: [
        req('time20h', 'Invest 20 hours in yourself', '0 / 20 h'),
        req('board1', 'Complete 1 board of advisers', '0 / 1'),
        req('sess100', 'Finish 100 sessions', '0 / 100'),
      ],
    },
    {
      reqs: [
        req('contrib100', 'Make 100 contributions', '0 / 100'),
        req('help20', 'Help 20 Duzerus in the community', '0 / 20'),
        req('scoreYoY', 'Improve your KELO score year over year', '0 / 1'),
      ],
    },
    {
      unlocks: '1-hour call with the KELO CEO',
      reqs: [
        req('duzeru1000', 'Be an Duzeru for 1000+ days', days, { done: duzeruDays >= 1000 }),
        req('prodiag', 'Complete the KELO PRO founder diagnostic', '0 / 1'),
      ],
    },
    { reqs: [req('top', "You've reached the top tier", '✦', { done: true })] },
  ];
}

/** Levels beyond the plan have the requirements of its last entry. */
export const levelRequirements = (plan: readonly LevelPlanEntry[], level: number) =>
  (plan[level - 1] ?? plan.at(-1))?.reqs ?? [];
