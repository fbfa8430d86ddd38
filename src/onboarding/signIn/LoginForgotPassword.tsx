/*
 * Takes an e-mail address and requests a reset link for it. The button and the form's submit share
 * `onRecoverPassword`, which checks the address before anything is sent, reports in toasts and
 * leaves the screen after success.
 */
import { use, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { AuthContext } from '@/contexts/AuthContext';
import { ToastContext } from '@/contexts/ToastContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { FooterButton } from './FooterButton';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { useWhileLoading } from './useWhileLoading';
import { isEmail } from './validators';

const SENT =
  "If your account is associated with this email address you will receive an email to reset your password. If you don't, please try another email.";

export default function LoginForgotPassword({ navigation }: OnboardingScreenProps<'LoginForgotPassword'>) {
  const { recoverPassword } = use(AuthContext);
  const { showToast } = use(ToastContext);
  const whileLoading = useWhileLoading();
  const [email, setEmail] = useState('');
  // Set when the address fails `isEmail` and cleared by the next edit, so the mark doesn't stay on
  // text that has changed since.
  const [isRefused, setRefused] = useState(false);
  const input = useRef<TextInput>(null);
  // Being filled is enough here, as it is for the button: "abc" gets as far as `onRecoverPassword`
  // and is refused there.
  const accessory = useProjectAccessoryView('loginForgotPasswordId', [input], !!email);

  async function onRecoverPassword() {
    if (!isEmail(email)) {
      showToast('Please enter a valid email address and try again.');
      setRefused(true);
      return;
    }
    // An unknown address gives no error: nobody can find out here who is a member.
    const error = await whileLoading(() => recoverPassword(email));
    // `recoverPassword` hands its error back as a value, so a falsy result means success. After an
    // error the screen stays open with the address kept for another try.
    if (error) {
      showToast(error.message, 4000);
      return;
    }
    showToast(SENT, 4000);
    // If this is the first screen of its stack, there is nothing to go back to, and it stays open.
    if (navigation.canGoBack()) navigation.goBack();
  }

  return (
    <SignInForm
      hasSimpleBack
      title="Reset your <bold>password</bold>"
      lines={['We’ll email you a link to reset your password']}
      accessory={accessory}
      actionText="Reset password"
      onSubmit={onRecoverPassword}
      footer={<FooterButton text="Reset password" disabled={!email} onPress={onRecoverPassword} />}
    >
      <SignInField
        {...accessory}
        kind="email"
        ref={input}
        placeholder="Your email"
        isInvalid={isRefused}
        setValue={(value) => {
          setEmail(value);
          setRefused(false);
        }}
        onSubmit={email ? onRecoverPassword : undefined}
      />
    </SignInForm>
  );
}
