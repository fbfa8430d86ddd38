/*
 * Runs the first onboarding as a row of pages and owns what they share: the current index, the
 * seal on the commitment, its animation scale and the submitting state. A page reports its item
 * through goOn, which asks the context's onTapContinue whether it may proceed, then turns to the
 * next page or, after the last, lets finish submit the answers. The outcome decides whether the
 * member goes on to the notifications or back.
 */
import { type ComponentType, use, useEffect, useEffectEvent, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';

import { PAGED_MS, PageRow } from '@/components/frame/PageRow';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { OnboardingContext } from '@/contexts/OnboardingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { stay } from '@/navigation/whereabouts';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { OnboardingBreakScreen } from './OnboardingBreakScreen';
import { OnboardingStepCommit } from './OnboardingStepCommit';
import { OnboardingStepGoal } from './OnboardingStepGoal';
import { OnboardingStepMotivated } from './OnboardingStepMotivated';
import { OnboardingStepPeople } from './OnboardingStepPeople';
import { OnboardingStepPillar } from './OnboardingStepPillar';
import { OnboardingStepsNavigationHeader } from './OnboardingStepsNavigationHeader';
import type { StepProps } from './StepProps';
import { useSubmission } from './useSubmission';

/**
 * The commit page is absent because it needs extra props and is rendered separately. Any other
 * type without an entry gives an empty page.
 */
const pages: Record<string, ComponentType<StepProps>> = {
  welcome: OnboardingBreakScreen,
  people: OnboardingStepPeople,
  'pre-pillar': OnboardingBreakScreen,
  'bg-pillar': OnboardingStepPillar,
  'bg-goal': OnboardingStepGoal,
  'post-goal': OnboardingBreakScreen,
  motivated: OnboardingStepMotivated,
};

/** The first onboarding: eight pages side by side, and their answers handed in at the end. */
export default function OnboardingSteps({ navigation }: OnboardingScreenProps<'OnboardingSteps'>) {
  const { onboardingStepsData, maxSteps, onTapContinue, saveOnboardingData } = use(OnboardingContext);
  const { getOnboardingVersionText } = use(RemoteConfigContext);
  const { sendEvent } = use(AnalyticsContext);
  const { currentProfile } = use(ProfileContext);
  const submit = useSubmission();
  const [index, setIndex] = useState(0);
  const [isSealed, setSealed] = useState(false);
  const commitAnimationScale = useSharedValue(1);
  const [isSubmitting, setSubmitting] = useState(false);

  const opened = useEffectEvent(() => {
    saveOnboardingData({ type: 'onboarding-version', data: getOnboardingVersionText() });
    const signUpCampaign = currentProfile?.targetCampaign;
    void sendEvent(EVENTS.onboarding_step({ screenName: 'welcome', signUpCampaign, completed: false }));
  });
  useEffect(() => opened(), []);

  async function finish(type: string) {
    const answers = onTapContinue(type);
    // onTapContinue can also return something falsy or plain true, and then there are no answers
    // to submit. isSubmitting keeps a later press from handing them in again during the wait.
    if (!answers || answers === true || isSubmitting) return;
    setSubmitting(true);
    // Taken before the wait, so that the outcome moves nobody who has left this page by then.
    const isHere = stay();
    const isTaken = await submit(answers);
    if (isHere() && isTaken) navigation.navigate('OnboardingNotifications');
    else if (isHere() && navigation.canGoBack()) navigation.goBack();
    setSubmitting(false);
  }

  function goOn({ type, index: from }: StepProps['item']) {
    // Counted from the item's own index rather than the state, so two quick presses on page 2 both
    // lead to 3.
    const next = from + 1;
    if (next === onboardingStepsData.length) {
      void finish(type);
      return;
    }
    if (!onTapContinue(type)) return;
    setIndex(next);
  }

  function goOnSealed(item: StepProps['item']) {
    goOn(item);
    // The seal swaps the animation for the plain button, so it waits PAGED_MS to keep the swap out
    // of the page turn. The scale returns to its starting value of 1 for the header and for a
    // member who comes back.
    setTimeout(() => {
      setSealed(true);
      commitAnimationScale.set(1);
    }, PAGED_MS);
  }

  // Undefined when there are no steps, and then the header is left out.
  const current = onboardingStepsData[index];
  return (
    <ProjectScreenContainer type="justFlex">
      <PageRow
        items={onboardingStepsData}
        keyOf={(item) => `${item.type}-${item.index}`}
        index={index}
        render={(item) => {
          const Page = pages[item.type];
          if (Page) return <Page item={item} onTapContinue={goOn} isBusy={isSubmitting} />;
          return (
            item.type === 'commit' && (
              <OnboardingStepCommit
                item={item}
                onTapContinue={goOn}
                onTapContinueForCommit={goOnSealed}
                commitAnimationCompleted={isSealed}
                commitAnimationScale={commitAnimationScale}
              />
            )
          );
        }}
      />
      {current && (
        <OnboardingStepsNavigationHeader
          currentItem={current}
          maxSteps={maxSteps}
          onPressBack={(before) => !isSubmitting && setIndex(before)}
          commitAnimationScale={commitAnimationScale}
        />
      )}
    </ProjectScreenContainer>
  );
}
