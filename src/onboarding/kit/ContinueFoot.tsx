import type { ReactNode } from 'react';

import { OnboardingKit as Kit } from './OnboardingKit';

type Props = {
  onPress: () => void;
  text?: string;
  isBusy?: boolean;
  isDisabled?: boolean;
  busyText?: string;
  children?: ReactNode;
};

/** The way on, at the bottom of a step, with what stands above the button. */
export const ContinueFoot = ({
  onPress,
  text = 'Continue',
  isBusy = false,
  isDisabled = false,
  busyText = 'Saving...',
  children,
}: Props) => (
  <Kit.ButtonWrapper>
    {children}
    <Kit.ContinueButton disabled={isBusy || isDisabled} onPress={onPress}>
      <Kit.ContinueButtonText>{isBusy ? busyText : text}</Kit.ContinueButtonText>
    </Kit.ContinueButton>
  </Kit.ButtonWrapper>
);
