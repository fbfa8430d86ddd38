/*
 * Closes the flow by turning the member's answers into title lines for the analysis, then storing
 * what was answered during it. At mount the profile is read again and the lines are built; until
 * then Analysis gets an empty list. When Analysis is done, `leave` stores the two answers, sends
 * the event and finishes the onboarding, in that order.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { Analysis } from '@/onboarding/kit/Analysis';
import type { TitleLine } from '@/onboarding/kit/analysisProgress';
import type { Answer } from '@/onboarding/kit/AnswerIcon';
import { finishOnboarding } from '@/onboarding/kit/finishOnboarding';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { ANALYSIS_QUESTIONS, buildTitleLines } from './analysisLines';

/** The flow's end: a path in the making, and then the member's home. */
export default function OnboardingAnalysis({ route }: OnboardingScreenProps<'NewOnboardingV35Analysis'>) {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);
  const [lines, setLines] = useState<TitleLine[]>([]);

  // A failed refresh isn't fatal: the profile already in the context is used instead. Later
  // spreads win, so the goal from the route replaces the profile's, but just when both of its
  // halves are there.
  const readAnswers = useEffectEvent(async () => {
    const fresh = await refreshProfile('v35Analysis').catch(() => undefined);
    const { bgAmount, bgDeadline } = route.params ?? {};
    return buildTitleLines(currentProfile?.firstName, {
      ...(fresh?.onboarding ?? currentProfile?.onboarding),
      // The goal was sealed a moment ago, and the profile may not hold it yet.
      ...(bgAmount && bgDeadline && { 'bg-amount': bgAmount, 'bg-deadline': bgDeadline }),
    });
  });
  useEffect(() => void readAnswers().then(setLines), []);

  // An answer that wasn't given is stored as null. Without a profile id the storing is skipped,
  // yet the event and the finish still follow.
  async function leave([interrupt1Answer, interrupt2Answer]: readonly Answer[]) {
    const id = currentProfile?.id;
    if (id)
      await storeAnswer(id, 'building-path', [
        { interrupt1Answer: interrupt1Answer ?? null },
        { interrupt2Answer: interrupt2Answer ?? null },
      ]);
    void sendEvent(
      EVENTS.onboarding_step({
        screenName: 'building-path',
        completed: true,
        interrupt1Answer,
        interrupt2Answer,
      }),
    );
    await finishOnboarding(id, 'true');
  }

  return <Analysis lines={lines} questions={ANALYSIS_QUESTIONS} onDone={(answers) => void leave(answers)} />;
}
