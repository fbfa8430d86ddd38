/*
 * Asks for the member's wealth stage through the shared `ChoiceStep`, draws the chosen stage in
 * the mountain scene behind it, and moves on to step 2 after saving.
 */
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ChoiceStep } from '@/onboarding/kit/ChoiceStep';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { MountainScene } from '@/onboarding/kit/scenes/MountainScene';
import { TOTAL_STEPS, V40_SCREEN_NAMES, WEALTH_STAGES } from './texts';

const step = {
  route: 'NewOnboardingV40Step1',
  screenName: V40_SCREEN_NAMES.wealthJourney,
  tag: '[V40 STEP1]',
  isFirst: true,
} as const;

export default function Step1WealthJourney({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step1'>) {
  // `title` is markup with a highlighted part, so the same question is passed once more as a plain
  // string in `question`. `background` is a function because the scene depends on the current
  // choice.
  return (
    <ChoiceStep
      number={1}
      total={TOTAL_STEPS}
      step={step}
      title={
        <>
          Where are you in your <Kit.TitleHighlight>wealth journey?</Kit.TitleHighlight>
        </>
      }
      choices={WEALTH_STAGES}
      field="wealth_stage"
      question={'Where are you in your wealth \n journey?'}
      background={(chosen) => <MountainScene stage={chosen} />}
      onSaved={() => navigation.navigate('NewOnboardingV40Step2')}
    />
  );
}
