/*
 * Asks for the yearly spending on personal development through `ChoiceStep` and hands the saved
 * value to step 5b, which picks its wording by it.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ChoiceStep } from '@/onboarding/kit/ChoiceStep';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { INVESTMENT_LEVELS, TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step5',
  screenName: V40_SCREEN_NAMES.investmentLevel,
  tag: '[V40 STEP5]',
} as const;

export default function Step5InvestmentLevel({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step5'>) {
  // Shown as number 4 because step 3 leads straight here. The answer travels as the
  // `investmentValue` route parameter, so the next screen need not wait for a profile that
  // contains it.
  return (
    <ChoiceStep
      number={4}
      total={TOTAL_STEPS}
      step={step}
      title={
        <>
          How much do you invest in your <Kit.TitleHighlight>development per year?</Kit.TitleHighlight>
        </>
      }
      subtitle="books, courses, coaches, therapy, retreats, conferences"
      choices={INVESTMENT_LEVELS}
      field="development_investment"
      question="How much do you invest in your development per year?"
      onSaved={(investmentValue) => navigation.navigate('NewOnboardingV40Step5b', { investmentValue })}
    />
  );
}
