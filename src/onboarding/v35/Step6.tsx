/*
 * Asks how much time a day the member can give, through the shared QuestionStep, and opens Step7
 * once the answer is saved.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { LINE_BREAK, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { QuestionStep } from './QuestionStep';
import { TIME_COMMITMENT_OPTIONS } from './texts';

const step = { route: 'NewOnboardingV35Step6', screenName: 'time-commitment', tag: '[V35 STEP6]' } as const;

export default function Step6({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step6'>) {
  // Part of the title is a template string because JSX would drop the space after `on` at the end
  // of the line.
  return (
    <QuestionStep
      number={4}
      step={step}
      title={
        <>
          {`How much time can you${LINE_BREAK}spend on `}
          <Kit.TitleHighlight>your success</Kit.TitleHighlight>?
        </>
      }
      options={TIME_COMMITMENT_OPTIONS}
      field="time_commitment"
      onSaved={() => navigation.navigate('NewOnboardingV35Step7')}
    />
  );
}
