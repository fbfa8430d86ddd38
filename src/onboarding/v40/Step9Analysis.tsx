/*
 * Plays the analysis of the member's answers and asks its questions on the way. On mount the
 * profile is read again and turned into title lines for `Analysis`, which starts with an empty
 * list until they arrive. When it is done, `leave` records the answers and picks the next screen
 * by the state of the notification permission.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { stay } from '@/navigation/whereabouts';
import { Analysis } from '@/onboarding/kit/Analysis';
import type { TitleLine } from '@/onboarding/kit/analysisProgress';
import type { Answer } from '@/onboarding/kit/AnswerIcon';
import { isNeverAskedForNotifications } from '@/onboarding/kit/isNeverAskedForNotifications';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { ANALYSIS_QUESTIONS, buildTitleLines } from './analysisLines';
import { V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step9',
  screenName: V40_SCREEN_NAMES.analysis,
  tag: '[V40 STEP9]',
} as const;

export default function Step9Analysis({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step9'>) {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { justCheckForNotificationsPermissions } = use(NotificationsContext);
  const { setUserProperty } = use(AnalyticsContext);
  const { report } = useOnboardingStep(step);
  const [lines, setLines] = useState<TitleLine[]>([]);

  const readAnswers = useEffectEvent(async () => {
    // Kept from before the await as the fallback: if the refresh rejects or brings nothing, name
    // and answers come from this profile.
    const held = currentProfile;
    // The steps before wrote their answers to the backend only, so the profile is read again.
    const fresh = await refreshProfile('step9Analysis').catch(() => undefined);
    return buildTitleLines((fresh ?? held)?.firstName, fresh?.onboarding ?? held?.onboarding ?? undefined);
  });
  // `void` makes the effect return undefined; React would otherwise receive a promise where it
  // expects a cleanup function.
  useEffect(() => void readAnswers().then(setLines), []);

  async function leave(answers: readonly Answer[]) {
    // A question without an answer is recorded as "skipped" in the user properties and the
    // profile. The report below takes the raw entries, so there it is undefined.
    const [achievable = 'skipped', committed = 'skipped'] = answers;
    setUserProperty(TRAITS.goal_achievable_answer(achievable));
    setUserProperty(TRAITS.goal_commitment_answer(committed));
    if (currentProfile) {
      void storeAnswer(currentProfile.id, 'goal_achievable_answer', achievable);
      void storeAnswer(currentProfile.id, 'goal_commitment_answer', committed);
    }
    report({ completed: true, interrupt1Answer: answers[0], interrupt2Answer: answers[1] });
    // Taken before the permission check is awaited. If the member has moved elsewhere by the time
    // it resolves, `isHere` returns false and no navigation pulls them away.
    const isHere = stay();
    const isNeverAsked = await isNeverAskedForNotifications(justCheckForNotificationsPermissions);
    if (!isHere()) return;
    if (isNeverAsked) navigation.navigate('OnboardingNotifications', { hasFirstLesson: true });
    else navigation.navigate('NewOnboardingV40Step10');
  }

  return <Analysis lines={lines} questions={ANALYSIS_QUESTIONS} onDone={(answers) => void leave(answers)} />;
}
