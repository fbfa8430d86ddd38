/*
 * Asks for a streak to commit to, through the shared QuestionStep, with a button that says Commit.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { QuestionStep } from './QuestionStep';
import { STREAK_COMMITMENT_OPTIONS } from './texts';

const step = { route: 'NewOnboardingV35Step7', screenName: 'streak-commitment', tag: '[V35 STEP7]' } as const;

export default function Step7({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step7'>) {
  // The next route is the Step7Graph page, not Step8. That page passes `after={5}`, so the two
  // numbers have to change together.
  return (
    <QuestionStep
      number={5}
      step={step}
      title={
        <>
          {'Commit to working on\n'}
          <Kit.TitleHighlight>your goals</Kit.TitleHighlight>
        </>
      }
      options={STREAK_COMMITMENT_OPTIONS}
      field="streak_commitment"
      buttonText="Commit"
      onSaved={() => navigation.navigate('NewOnboardingV35Step7Graph')}
    />
  );
}
