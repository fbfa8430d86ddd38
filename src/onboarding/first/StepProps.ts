import type { OnboardingStepItem } from '@/contexts/OnboardingContext';

export type StepProps = { item: OnboardingStepItem; onTapContinue: (item: OnboardingStepItem) => void };
