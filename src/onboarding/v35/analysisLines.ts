/*
 * Turns stored onboarding answers into the lines shown while the member's path is prepared, and
 * holds the questions asked meanwhile. `buildTitleLines` gives two simple lines in any case, and a
 * third about the biggest goal only when both an amount and a readable deadline are stored.
 */
import type { ProfileOnboarding } from '@/api/profile/types';
import type { AnalysisQuestions, TitleLine } from '@/onboarding/kit/analysisProgress';

export const ANALYSIS_QUESTIONS: AnalysisQuestions = [
  { triggerAt: 25, question: 'Do you believe in yourself?' },
  { triggerAt: 75, question: 'Do you prioritize your success?' },
];

/**
 * Keys are values of GOALS in texts.ts. `other` has no phrase and gets the general one, as does a
 * missing answer.
 */
const GOAL_PHRASES: Partial<Record<string, string>> = {
  increase_income: 'increase income',
  reach_financial_freedom: 'reach financial freedom',
  start_or_grow_business: 'grow a business',
  improve_investing: 'invest better',
  skyrocket_career: 'skyrocket their career',
};

/** "Mar 14, 2027" as "Mar 2027"; nothing for any other text. */
export const toShortMonthYear = (text?: unknown) =>
  typeof text === 'string' ? /^(\w{3,})\s+\d{1,2},\s*(\d{4})$/.exec(text)?.slice(1).join(' ') : undefined;

/** What is said of the member while their path is being prepared. */
export function buildTitleLines(firstName?: string, answers: ProfileOnboarding = {}): TitleLine[] {
  const phrase = GOAL_PHRASES[String(answers.onboarding_goal)] ?? 'reach their goals';
  // A deadline in another shape, such as 2027-03-14, gives undefined, and the goal line is then
  // left out even if an amount is stored.
  const deadline = toShortMonthYear(answers['bg-deadline']);
  const lines: TitleLine[] = [
    { kind: 'simple', text: `Preparing a growth path for ${firstName || 'you'}` },
    { kind: 'simple', text: `an entrepreneur who wants to ${phrase}` },
  ];
  if (answers['bg-amount'] && deadline)
    lines.push({
      kind: 'goal',
      text: 'the biggest goal is:',
      subText: `Be worth ${answers['bg-amount']} by ${deadline}`,
    });
  return lines;
}
