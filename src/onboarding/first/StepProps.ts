import type { OnboardingStepItem } from '@/contexts/OnboardingContext';

export type StepProps = {
  item: OnboardingStepItem;
  onTapContinue: (item: OnboardingStepItem) => void;
  /** The answers are being handed in: none can be changed. */
  isBusy?: boolean;
};
