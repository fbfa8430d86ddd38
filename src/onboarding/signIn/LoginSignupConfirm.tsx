/*
 * Lets a person correct the names that came with a social account before the sign-up is completed.
 * The route brings the payload and the provider: the names become the form's editable start
 * values, while user id and e-mail go on to `finishSocialSignup` as they came. An error comes back
 * as a value and ends in an alert; after a success this screen does nothing more itself.
 */
import { use, useRef } from 'react';
import type { TextInput } from 'react-native';

import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { AuthContext, type SignInMethod } from '@/contexts/AuthContext';
import { showAlert } from '@/device/dialogs';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { FooterButton } from './FooterButton';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { useFirstStepCode } from './useFirstStepCode';
import { useSignupFields } from './useSignupFields';
import { useWhileLoading } from './useWhileLoading';

/** Completes a first sign-in with Google, Facebook or Apple. */
export default function LoginSignupConfirm({ route }: OnboardingScreenProps<'LoginSignupConfirm'>) {
  const { payload, socialProviderType } = route.params;
  const { finishSocialSignup } = use(AuthContext);
  const whileLoading = useWhileLoading();
  useFirstStepCode();
  // The payload may lack a name. It then starts as an empty string, so `typed` holds strings from
  // the first render on.
  const { typed, isFilled, check, field } = useSignupFields({
    firstName: payload.firstName ?? '',
    lastName: payload.lastName ?? '',
  });
  const firstInput = useRef<TextInput>(null);
  const lastInput = useRef<TextInput>(null);
  // Lists the two names and not the e-mail field, which can't be edited and has no ref.
  const accessory = useProjectAccessoryView('loginSignupConfirmId', [firstInput, lastInput], isFilled);

  async function onSignup() {
    if (!check()) return;
    // The address is taken from the payload and not from the field, which merely shows it. The
    // default covers an undefined address, so the request always carries a string in that case.
    const { userId, userEmail = '' } = payload;
    // `typed` holds just the two names; spreading it puts their edited forms next to the id and
    // the address.
    const result = await whileLoading(() =>
      finishSocialSignup({ ...typed, userId, userEmail }, socialProviderType as SignInMethod),
    );
    // `||` and not `??`, so that an empty user message also gives way to the general one and the
    // alert isn't left without words.
    if (isProjectError(result))
      showAlert(
        'Sign up confirm Error',
        result.getUserMessage() || getProjectErrorForCode('genericTryAgain').message,
      );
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
        {...field('firstName')}
        kind="name"
        autoComplete="given-name"
        ref={firstInput}
        placeholder="First name"
        onSubmit={() => lastInput.current?.focus()}
      />
      <SignInField
        {...accessory}
        {...field('lastName')}
        kind="name"
        autoComplete="family-name"
        ref={lastInput}
        placeholder="Last name"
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
