/*
 * Asks the second question and hands the answer on as a route parameter, so the third screen
 * needn't wait for the profile to have it.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { QuestionStep } from './QuestionStep';

const step = { route: 'NewOnboardingStep2', screenName: 'onboarding_q2', tag: '[STEP2]' } as const;

export default function Step2Intent({ navigation }: OnboardingScreenProps<'NewOnboardingStep2'>) {
  const onSaved = (selectedIntent: string) => navigation.navigate('NewOnboardingStep3', { selectedIntent });
  return <QuestionStep number={2} step={step} field="onboarding_goal" onSaved={onSaved} />;
}
