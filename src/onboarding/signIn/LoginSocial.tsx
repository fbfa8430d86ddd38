/*
 * Logs in to an existing e-mail account for a person who came with a social one. The address
 * arrives with the route and can't be changed, so the password is all there is to type. The
 * pending social credential is kept in the auth context: this screen drops it when the person goes
 * back, and otherwise leaves it for the login.
 */
import { use, useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { AuthContext } from '@/contexts/AuthContext';
import { ToastContext } from '@/contexts/ToastContext';
import { showAlert } from '@/device/dialogs';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { getProjectErrorForCode, isProjectError } from '@/utils/errors';
import { FooterButton } from './FooterButton';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { useWhileLoading } from './useWhileLoading';

/** Signs in with e-mail and password. The social account with which the person came is then linked to that account. */
export default function LoginSocial({ navigation, route }: OnboardingScreenProps<'LoginSocial'>) {
  // The params may be absent. `onLogin` then ends in an alert and sends no request.
  const email = route.params?.email;
  const { login, setPendingCredential } = use(AuthContext);
  const { showToast } = use(ToastContext);
  const whileLoading = useWhileLoading();
  const [password, setPassword] = useState('');
  const input = useRef<TextInput>(null);
  const accessory = useProjectAccessoryView('loginSocialId', [input], !!password);

  // Whichever way the person goes back, the social account must not be linked any more. A completed sign-in removes
  // this screen, too, but by another action.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        // Other actions, such as a reset of the stack, leave the credential as it is.
        // `addListener` returns the function that unsubscribes, and the effect returns it in turn
        // as its clean-up, so no listener is left behind.
        if (['GO_BACK', 'POP'].includes(data.action.type)) setPendingCredential(undefined);
      }),
    [navigation, setPendingCredential],
  );

  async function onLogin() {
    Keyboard.dismiss();
    // The button is disabled while the field is empty, but the field's own submit isn't, so an
    // empty password can get this far.
    if (!password) {
      showToast('Please enter a valid password and try again.');
      return;
    }
    // Read ahead because two cases use it: a missing address, and an error that has no user
    // message of its own.
    const { message } = getProjectErrorForCode('genericTryAgain');
    if (!email) {
      showAlert('Login Error', message);
      return;
    }
    const result = await whileLoading(() => login(email, password));
    // A failed login leaves the screen open and the credential pending, so the person can try
    // another password and still have the accounts linked.
    if (isProjectError(result)) showAlert('Linking Error', result.getUserMessage() || message);
  }

  return (
    <SignInForm
      hasSimpleBack
      title="Welcome <bold>back</bold>"
      lines={['Log in to link your email with the social account']}
      accessory={accessory}
      actionText="Link account"
      onSubmit={onLogin}
      footer={<FooterButton text="Link account" disabled={!password} onPress={onLogin} />}
    >
      <SignInField
        kind="email"
        label="Your email"
        editable={false}
        returnKeyType="done"
        defaultValue={email}
      />
      <SignInField
        {...accessory}
        kind="password"
        ref={input}
        placeholder="Password"
        setValue={setPassword}
        onSubmit={onLogin}
      />
    </SignInForm>
  );
}
