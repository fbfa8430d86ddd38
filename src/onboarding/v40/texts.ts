/*
 * Holds the flow's fixed wording: screen names for reports, and the choices on offer. In each
 * choice the `value` is a code that other modules match on, while the `label` is only its wording.
 * A label can therefore be reworded alone, but a changed code must also be changed wherever it is
 * looked up.
 */
import type { Choice } from '@/onboarding/kit/ChoiceStep';

/** The number of steps that the member sees. */
export const TOTAL_STEPS = 11;

/** What the steps are called in reports. */
export const V40_SCREEN_NAMES = {
  wealthJourney: 'onboarding_q1',
  identity: 'identity',
  socialProof: 'happy_screen1',
  investmentLevel: 'development_investment',
  investmentResponse: 'happy_screen2',
  weeklyWin: 'weekly_win',
  breakthrough: 'onboarding_q2',
  bigGoal: 'onboarding_q8',
  analysis: 'onboarding_v4_analysis',
  audioLesson: 'unlock_audio',
} as const;

/**
 * These codes are the keys of `WEALTH_STAGE_PHRASES` in `analysisLines.ts`. A code without a
 * phrase there reads `who wants to reach your goals`.
 */
export const WEALTH_STAGES: readonly Choice[] = [
  { value: 'just_getting_started', label: 'Just getting started' },
  { value: 'building_toward_1m', label: 'Building towards my first $1M' },
  { value: 'between_1m_10m', label: 'Between $1-10M' },
  { value: 'beyond_10m', label: 'Beyond $10M' },
];

/**
 * `IDENTITY_PHRASES` has a phrase for each of these codes; a new one is called `a member` until it
 * gets its own.
 */
export const IDENTITIES: readonly Choice[] = [
  { value: 'enthusiast', label: 'Enthusiast' },
  { value: 'founder_entrepreneur', label: 'Founder/Entrepreneur' },
  { value: 'management_employee', label: 'Management or Employee' },
  { value: 'investor', label: 'Investor' },
  { value: 'retired_post_economic', label: 'Retired or Post-Economic' },
];

/**
 * The first three codes are repeated in `investmentResponse.ts` and lead to `investment_gap`. The
 * last two, like a code it doesn't know, lead to `investment_reinforcement`.
 */
export const INVESTMENT_LEVELS: readonly Choice[] = [
  { value: 'under_200', label: 'Less than $200' },
  { value: '200_1000', label: '$200 – $1,000' },
  { value: '1000_5000', label: '$1,000 – $5,000' },
  { value: '5000_20000', label: '$5,000 – $20,000' },
  { value: 'over_20000', label: 'Over $20,000' },
];

/**
 * The last option has no `socialProof`, so whoever reads that field must allow for its absence.
 */
export const BREAKTHROUGH_OPTIONS: readonly Choice[] = [
  {
    value: 'increase_income',
    label: 'Increase income',
    socialProof: '384 people completed a path to increase income this week',
  },
  {
    value: 'improve_investing',
    label: 'Improve investing',
    socialProof: '317 people completed a path to invest better this week',
  },
  {
    value: 'scale_business',
    label: 'Scale business',
    socialProof: '243 people completed a path that allows them to scale this week',
  },
  {
    value: 'skyrocket_career',
    label: 'Skyrocket career',
    socialProof: '127 people completed a path to get a promotion this week',
  },
  { value: 'other', label: 'Other' },
];
