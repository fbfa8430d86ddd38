/*
 * Asks the first question through QuestionStep, which saves the answer as net_worth_band; the
 * second screen opens without receiving it, only after the save.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { QuestionStep } from './QuestionStep';

const step = {
  route: 'NewOnboardingStep1',
  screenName: 'onboarding_q1',
  tag: '[STEP1]',
  isFirst: true,
} as const;

export default function Step1IdentityGate({ navigation }: OnboardingScreenProps<'NewOnboardingStep1'>) {
  const onSaved = () => navigation.navigate('NewOnboardingStep2');
  return <QuestionStep number={1} step={step} field="net_worth_band" onSaved={onSaved} />;
}
