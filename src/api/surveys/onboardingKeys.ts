/** Where the answers of the first onboarding flow belong in the first survey. */
import type { PillarType } from '@/defines';
import type { OnboardingChoice, OnboardingChoiceGroup } from './types';

/**
 * Both keys are required here, whatever the group type allows.
 */
type SurveyKeys = Required<Pick<OnboardingChoiceGroup, 'questionKey' | 'responseKey'>>;
/**
 * Given `bigGoalMoney-3`, the response key becomes `bigGoalMoney-3-response-1`.
 */
const firstResponse = (questionKey: string): SurveyKeys => ({
  questionKey,
  responseKey: `${questionKey}-response-1`,
});

export const ONBOARDING_SURVEY_DATA_KEYS: {
  /**
   * Spelled out below instead of built by `firstResponse`, because its response key ends without
   * `-1`.
   */
  bgPillar: SurveyKeys;
  /**
   * The `Record` type makes a new pillar type fail to compile until it has its keys here.
   */
  bgGoal: Record<PillarType, SurveyKeys>;
  bgDescription: SurveyKeys;
} = {
  bgPillar: { questionKey: 'bigGoalPillar', responseKey: 'bigGoalPillar-response' },
  bgGoal: {
    financial: firstResponse('bigGoalMoney-3'),
    emotional: firstResponse('bigGoalPersonalGrowth-1'),
    intellectual: firstResponse('bigGoalIntellectual-1'),
    relationship: firstResponse('bigGoalGreaterRelationships-1'),
    physical: firstResponse('bigGoalBetterHealth-3'),
  },
  bgDescription: firstResponse('bigGoalFreeText'),
};

/** Ends each list of goals. */
export const DEFAULT_BG_GOALS_OTHER: OnboardingChoice = { value: 'other', label: 'Other' };
