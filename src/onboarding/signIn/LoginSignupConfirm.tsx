import { use, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { FooterButton } from '@/components/signIn/FooterButton';
import { isFirstName, isLastName } from '@/components/signIn/validators';
import { AuthContext, type SignInMethod } from '@/contexts/AuthContext';
import { ToastContext } from '@/contexts/ToastContext';
import { showAlert } from '@/device/dialogs';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { useFirstStepCode } from './useFirstStepCode';
import { useWhileLoading } from './useWhileLoading';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';

/** Completes a first sign-in with Google, Facebook or Apple. */
export default function LoginSignupConfirm({ route }: OnboardingScreenProps<'LoginSignupConfirm'>) {
  const { payload, socialProviderType } = route.params;
  const { finishSocialSignup } = use(AuthContext);
  const { showToast } = use(ToastContext);
  const whileLoading = useWhileLoading();
  useFirstStepCode();
  const [firstName, setFirstName] = useState(payload.firstName ?? '');
  const [lastName, setLastName] = useState(payload.lastName ?? '');
  const firstInput = useRef<TextInput>(null);
  const lastInput = useRef<TextInput>(null);
  const isFilled = !!firstName && !!lastName;
  const accessory = useProjectAccessoryView('loginSignupConfirmId', [firstInput, lastInput], isFilled);

  async function onSignup() {
    if (!isFilled) showToast('Please fill in signup fields and try again.');
    else if (!isFirstName(firstName)) showToast('Please enter a valid first name and try again.');
    else if (!isLastName(lastName)) showToast('Please enter a valid last name and try again.');
    else {
      const { userId, userEmail = '' } = payload;
      const result = await whileLoading(() =>
        finishSocialSignup({ firstName, lastName, userId, userEmail }, socialProviderType as SignInMethod),
      );
      if (isProjectError(result))
        showAlert(
          'Sign up confirm Error',
          result.getUserMessage() || getProjectErrorForCode('genericTryAgain').message,
        );
    }
  }

  return (
    <SignInForm
      title="Confirm your <bold>info</bold>"
      accessory={accessory}
      actionText="Create account"
      onSubmit={onSignup}
      footer={<FooterButton text="Create account" disabled={!isFilled} onPress={onSignup} />}
    >
      <SignInField
        {...accessory}
        kind="name"
        autoComplete="given-name"
        ref={firstInput}
        placeholder="First name"
        defaultValue={payload.firstName}
        setValue={setFirstName}
        onSubmit={() => lastInput.current?.focus()}
      />
      <SignInField
        {...accessory}
        kind="name"
        autoComplete="family-name"
        ref={lastInput}
        placeholder="Last name"
        defaultValue={payload.lastName}
        setValue={setLastName}
        onSubmit={isFilled ? onSignup : undefined}
      />
      <SignInField
        kind="email"
        label="Your email"
        editable={false}
        returnKeyType="done"
        defaultValue={payload.userEmail}
      />
    </SignInForm>
  );
}
