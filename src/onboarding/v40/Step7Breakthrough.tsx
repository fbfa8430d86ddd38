/*
 * Asks for the breakthrough the member wants and then picks the route by a remote setting.
 * `ChoiceStep` handles the choice and calls `onSaved`, which records the variant and goes to step
 * 9 or step 8.
 */
import { use } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ChoiceStep } from '@/onboarding/kit/ChoiceStep';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { BREAKTHROUGH_OPTIONS, TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step7',
  screenName: V40_SCREEN_NAMES.breakthrough,
  tag: '[V40 STEP7]',
} as const;

export default function Step7Breakthrough({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step7'>) {
  const { isOnboardingWeekOverviewVariant } = use(RemoteConfigContext);
  const { setUserProperty } = use(AnalyticsContext);

  // The variant is read once and that one value is stored, set as a user property and used for the
  // route, so what is recorded matches the path taken: true leads to step 9, false to step 8.
  // Storing is not awaited, so it can't delay the navigation. The chosen goal itself is ignored
  // here.
  function onSaved(_: string, profileId: string) {
    // In an experiment, half of the members skip the big goal and go straight to the analysis.
    const skipsBigGoal = isOnboardingWeekOverviewVariant();
    void storeAnswer(profileId, 'week_overview_variant', skipsBigGoal);
    setUserProperty(TRAITS.week_overview_variant(skipsBigGoal));
    navigation.navigate(skipsBigGoal ? 'NewOnboardingV40Step9' : 'NewOnboardingV40Step8');
  }

  return (
    <ChoiceStep
      number={7}
      total={TOTAL_STEPS}
      step={step}
      title={
        <>
          What would lead to a <Kit.TitleHighlight>breakthrough</Kit.TitleHighlight> in your life?
        </>
      }
      subtitle="Pick one. We'll build your path."
      choices={BREAKTHROUGH_OPTIONS}
      field="onboarding_goal"
      onSaved={onSaved}
    />
  );
}
