import type { PropsWithChildren } from 'react';

import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep, type OnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { TOTAL_STEPS } from './texts';

/** `after` is the number of the question before it, whose progress bar stays. */
type Props = PropsWithChildren<{ after: number; step: OnboardingStep; onContinue: () => void }>;

/** A page between two questions, which asks nothing. */
export function PageStep({ after, step, onContinue, children }: Props) {
  const { goOn, report } = useOnboardingStep(step);
  const leave = () =>
    goOn(() => {
      report({ completed: true });
      onContinue();
    });
  return (
    <StepFrame number={after} total={TOTAL_STEPS} isBetween>
      <Kit.ContentWrapper>
        {children}
        <ContinueFoot onPress={leave} />
      </Kit.ContentWrapper>
    </StepFrame>
  );
}
