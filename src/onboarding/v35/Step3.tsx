/*
 * Asks for the member's goal by handing the GOALS options to the shared QuestionStep, and opens
 * Step4 from its saved callback.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { QuestionStep } from './QuestionStep';
import { GOALS } from './texts';

const step = { route: 'NewOnboardingV35Step3', screenName: 'onboarding_q2', tag: '[V35 STEP3]' } as const;

export default function Step3({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step3'>) {
  // The number is 2 although the route says 3, because it counts questions and not screens. The
  // answer kept under `onboarding_goal` is looked up in GOAL_PHRASES of analysisLines.ts.
  return (
    <QuestionStep
      number={2}
      step={step}
      title={
        <>
          Which <Kit.TitleHighlight>goals</Kit.TitleHighlight> do you want to{' '}
          <Kit.TitleHighlight>achieve?</Kit.TitleHighlight>
        </>
      }
      subtitle="We'll curate your growth path to drive change"
      options={GOALS}
      field="onboarding_goal"
      onSaved={() => navigation.navigate('NewOnboardingV35Step4')}
    />
  );
}
