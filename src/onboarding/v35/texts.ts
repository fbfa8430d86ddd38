/*
 * Gathers the options and wordings of the flow as plain data, together with the number of counted
 * questions. For the questions the label is shown and the value is stored, so a value is tied to
 * saved profiles and to lookups elsewhere in the flow. The inspiring people differ: Step5 saves
 * their labels.
 */
import { DEFAULT_FAMOUS_PEOPLE } from '@/providers/OnboardingProvider/defines';

/** The questions, as the member counts them. */
export const TOTAL_STEPS = 8;

/** `value` is what the profile stores. */
export type Option = { value: string; label: string; badge?: string };

/**
 * `between_1m_10m` and `beyond_10m` are also keys in bigGoal.ts; renamed only here, they would get
 * the default amount of $1M.
 */
export const WEALTH_STAGES: readonly Option[] = [
  { value: 'just_getting_started', label: 'Just getting started' },
  { value: 'building_toward_1m', label: 'Building toward my first $1M' },
  { value: 'between_1m_10m', label: 'Between $1M–$10M' },
  { value: 'beyond_10m', label: 'Beyond $10M' },
];

export const GOALS: readonly Option[] = [
  { value: 'increase_income', label: 'Increase income' },
  { value: 'reach_financial_freedom', label: 'Reach financial freedom' },
  { value: 'start_or_grow_business', label: 'Start or grow a business' },
  { value: 'improve_investing', label: 'Improve investing' },
  { value: 'skyrocket_career', label: 'Skyrocket career' },
  { value: 'other', label: 'Other' },
];

export const TIME_COMMITMENT_OPTIONS: readonly Option[] = [
  { value: '5_min', label: '5 min / day', badge: 'Light' },
  { value: '10_min', label: '10 min / day', badge: 'Easy' },
  { value: '15_min', label: '15 min / day', badge: 'Steady' },
  { value: '20_plus_min', label: '20+ min / day', badge: 'Serious' },
];

export const STREAK_COMMITMENT_OPTIONS: readonly Option[] = [
  { value: '7_day', label: '7-day streak', badge: 'Nice' },
  { value: '14_day', label: '14-day streak', badge: 'Strong' },
  { value: '21_day', label: '21-day streak', badge: 'Powerful' },
  { value: '30_day', label: '30-day streak', badge: 'Determined' },
];

/** Reports of this flow join the names by an underscore. */
export const INSPIRING_PEOPLE = DEFAULT_FAMOUS_PEOPLE.responses.map((person) => ({
  ...person,
  value: person.value.replace('-', '_'),
}));

/**
 * `statementText` is a code, not the wording: answers are kept, reported and saved by it, so it
 * must be unique. The sentences are what the card shows. They serve as React keys, so no two
 * within a statement may be the same.
 */
export const RELATE_STATEMENTS = [
  {
    statementText: 'capable_of_more',
    sentences: ['I know I’m capable of more.', 'I just need clarity and structure.'],
  },
  {
    statementText: 'control_over_life',
    sentences: ['I don’t just want more money.', 'I want control over my time, my stress, and my future.'],
  },
  {
    statementText: 'ready_to_build',
    sentences: ['I’m tired of thinking about the life I want.', 'I’m ready to actually build it.'],
  },
] as const;
