/*
 * Turns onboarding answers into the sentences of the analysis step, next to the questions that go
 * with it. Each coded answer is looked up in a phrase table of its own, and one that is absent or
 * unknown gets general wording, so the first three lines are there whatever was stored. The goal
 * is the member's own text and comes last.
 */
import type { ProfileOnboarding } from '@/api/profile/types';
import type { AnalysisQuestions, TitleLine } from '@/onboarding/kit/analysisProgress';

export const ANALYSIS_QUESTIONS: AnalysisQuestions = [
  { triggerAt: 50, question: 'Do you believe this goal is achievable?' },
  { triggerAt: 75, question: 'Are you committed to achieving it?' },
];

/**
 * Keyed by answer code. The lookup asks for own keys, so an answer such as `constructor` doesn't
 * pick up an inherited property.
 */
type Phrases = Record<string, string>;

const IDENTITY_PHRASES: Phrases = {
  enthusiast: 'an enthusiast',
  founder_entrepreneur: 'a founder',
  management_employee: 'a manager',
  investor: 'an investor',
  retired_post_economic: 'a retiree',
};

const WEALTH_STAGE_PHRASES: Phrases = {
  just_getting_started: 'get started',
  building_toward_1m: 'get to $1 million',
  between_1m_10m: 'scale the business',
  beyond_10m: 'optimize wealth',
};

/**
 * The code `other` has no entry, so it reads `Growth is the highest priority`.
 */
const PRIORITY_PHRASES: Phrases = {
  increase_income: 'Increasing income',
  improve_investing: 'Investing better',
  scale_business: 'Business operations',
  skyrocket_career: 'Getting promoted',
};

// Other flows store other codes, and texts, in the same places. They get the general wording.
const phrase = (phrases: Phrases, answer: unknown, otherwise: string) =>
  typeof answer === 'string' && Object.hasOwn(phrases, answer) ? phrases[answer] : otherwise;

/** What is said of the member while their path is being built. */
export function buildTitleLines(firstName: string | undefined, answers: ProfileOnboarding = {}): TitleLine[] {
  const lines: TitleLine[] = [
    {
      kind: 'simple',
      text: `Building a path for ${firstName ?? 'You'}, ${phrase(IDENTITY_PHRASES, answers.identity, 'a member')}`,
    },
    {
      kind: 'simple',
      text: `who wants to ${phrase(WEALTH_STAGE_PHRASES, answers.wealth_stage, 'reach your goals')}`,
    },
    {
      kind: 'priority',
      text: `${phrase(PRIORITY_PHRASES, answers.onboarding_goal, 'Growth')} is the`,
      subText: 'highest priority',
    },
  ];
  // Read as `unknown`, so that the check below decides whether it is text, not the declared type.
  const goal: unknown = answers.big_goal;
  // An empty goal adds no line: the result then has three lines, not four.
  if (typeof goal === 'string' && goal)
    lines.push({ kind: 'goal', text: 'the biggest goal is:', subText: goal });
  return lines;
}
