import type { OnboardingStepItem } from '@/providers/OnboardingProvider/defines';

export type StepProps = { item: OnboardingStepItem; onTapContinue: (item: OnboardingStepItem) => void };
