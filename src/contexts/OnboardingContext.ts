/*
 * Types the contract between onboarding screens and the provider that holds their answers. Answers
 * are saved and read one key at a time, and `onTapContinue` gives the collected
 * `OnboardingAnswers` at the last step, in the type that `onSubmitOnboardingData` takes. Without a
 * provider the lists are empty and there are zero steps.
 */
import { createContext } from 'react';

import type { OnboardingChoice, QuestionAnswers } from '@/api/surveys/types';

import { nothing } from './defaults';

export type OnboardingStepItem = { type: string; step: number; hideHeader?: boolean; index: number };

export type OnboardingAnswerKey =
  'people' | 'bg-pillar' | 'bg-goal' | 'bg-description' | 'bg-deadline' | 'motivated' | 'onboarding-version';

/** The answers of the first onboarding flow, as the profile keeps them. */
export type OnboardingAnswers = {
  famousPeople: string[];
  famousPeopleNames: string[];
  bgPillar: string;
  bgGoal: string;
  bgDescription: string;
  bgDeadline: string;
  motivated: string;
  answers: QuestionAnswers;
};

export type OnboardingContextValue = {
  /** True after any step but the last, which gives the answers, or nothing when one is missing. */
  onTapContinue: (stepType: string) => true | OnboardingAnswers | undefined;
  famousPeople: readonly OnboardingChoice[];
  pillars: readonly OnboardingChoice[];
  /** Those of the chosen pillar. */
  pillarGoals: readonly OnboardingChoice[];
  onboardingStepsData: readonly OnboardingStepItem[];
  maxSteps: number;
  lastStepType?: string;
  /**
   * The type ties no key to text or to a list, so the reader has to pick `getOnboardingData` or
   * `getOnboardingArrayData` to match what was saved.
   */
  saveOnboardingData: (answer: { type: OnboardingAnswerKey; data?: string | readonly string[] }) => void;
  getOnboardingData: (key: OnboardingAnswerKey) => string | undefined;
  getOnboardingArrayData: (key: OnboardingAnswerKey) => string[] | undefined;
  /**
   * Test the result of `onTapContinue` against `true` before passing it here, since the answers
   * object is truthy as well.
   */
  onSubmitOnboardingData: (answers: OnboardingAnswers) => Promise<boolean>;
  selectedGoal?: string;
  setSelectedGoal: (value?: string) => void;
};

export const onboardingDefaults: OnboardingContextValue = {
  onTapContinue: nothing,
  famousPeople: [],
  pillars: [],
  pillarGoals: [],
  onboardingStepsData: [],
  maxSteps: 0,
  saveOnboardingData: nothing,
  getOnboardingData: nothing,
  getOnboardingArrayData: nothing,
  onSubmitOnboardingData: async () => false,
  selectedGoal: undefined,
  setSelectedGoal: nothing,
};

export const OnboardingContext = createContext(onboardingDefaults);
