/*
 * Asks how others would identify the member, using the shared `ChoiceStep` with a lake scene
 * behind it, and opens step 3 from `onSaved`.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ChoiceStep } from '@/onboarding/kit/ChoiceStep';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { LakeScene } from '@/onboarding/kit/scenes/LakeScene';
import { IDENTITIES, TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step2',
  screenName: V40_SCREEN_NAMES.identity,
  tag: '[V40 STEP2]',
} as const;

export default function Step2WealthIdentity({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step2'>) {
  // The lake scene takes no stage, so `background` ignores the choice it could receive. The answer
  // belongs to the `identity` field, and `question` repeats the highlighted title as plain text.
  return (
    <ChoiceStep
      number={2}
      total={TOTAL_STEPS}
      step={step}
      title={
        <>
          What would others <Kit.TitleHighlight>identify you as?</Kit.TitleHighlight>
        </>
      }
      choices={IDENTITIES}
      field="identity"
      question="What would others identify you as?"
      background={() => <LakeScene />}
      onSaved={() => navigation.navigate('NewOnboardingV40Step3')}
    />
  );
}
