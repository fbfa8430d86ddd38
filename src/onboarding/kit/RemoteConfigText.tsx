/*
 * Fills placeholders in a text from the profile and the onboarding answers, then leaves the
 * drawing to BoldedText.
 */
import { type ComponentProps, use } from 'react';

import { OnboardingContext } from '@/contexts/OnboardingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { replacePlaceholdersWithData } from '@/providers/RemoteConfigProvider/utils';
import { BoldedText } from './BoldedText';

/**
 * Gives undefined when no choice matches, so callers can fall back. Labels are lowercased to fit
 * within a sentence.
 */
const labelOf = (choices: readonly { value: string; label: string }[], value?: string | null) =>
  choices.find((choice) => choice.value === value)?.label.toLowerCase();

/** A text of the remote configuration, with what the member said of themselves filled in. */
export function RemoteConfigText({ text, ...run }: ComponentProps<typeof BoldedText>) {
  const { currentProfile } = use(ProfileContext);
  const { pillars, pillarGoals, selectedGoal, getOnboardingData } = use(OnboardingContext);
  // An empty first name also gets the fallback, because || is used there; the labels fall back
  // only when none was found.
  const filled = replacePlaceholdersWithData(text, {
    firstName: currentProfile?.firstName || 'Kelo user',
    pillar: labelOf(pillars, getOnboardingData('bg-pillar')) ?? 'pillar',
    pillarGoal: labelOf(pillarGoals, selectedGoal) ?? 'goal',
  });
  return <BoldedText {...run} text={filled} />;
}
