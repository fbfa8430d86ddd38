/*
 * Creates an account from two names, an e-mail address and a password, with social sign-ins and a
 * log-in link beside the form. `useSignupFields` holds what is typed, `check` guards the request
 * and `whileLoading` wraps it. Errors come back as values: an address in use leads to a look-up of
 * its sign-in methods and an offer to log in, other errors to a plain alert. After a success the
 * screen takes no step of its own.
 */
import { use, useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { fetchLoginProvidersNames } from '@/api/auth/signInMethods';
import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { AuthContext } from '@/contexts/AuthContext';
import { showAlert } from '@/device/dialogs';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { isProjectError } from '@/utils/errors';
import { FooterButton } from './FooterButton';
import { FooterTextWithCTA } from './FooterTextWithCTA';
import { LoadingPlaceholder } from './LoadingPlaceholder';
import { openSignInScreen } from './openSignInScreen';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { SocialLoginButton } from './SocialLoginButton';
import { socialMethods } from './socialMethods';
import { TermsAndPolicyText } from './TermsAndPolicyText';
import { useFirstStepCode } from './useFirstStepCode';
import { useOpened } from './useOpened';
import { useSignupFields } from './useSignupFields';
import { useSocialLoginHandler } from './useSocialLoginHandler';
import { useWhileLoading } from './useWhileLoading';

/**
 * The keys are the form's fields: `field('email')` and `typed.email` both rely on them. As it
 * stands outside the component, the hook gets the same object on each render.
 */
const EMPTY = { firstName: '', lastName: '', email: '', password: '' };

export default function LoginSignup({ navigation }: OnboardingScreenProps<'LoginSignup'>) {
  const { signup } = use(AuthContext);
  const whileLoading = useWhileLoading();
  const socialLogin = useSocialLoginHandler();
  const isOpened = useOpened();
  useFirstStepCode();
  const { typed, isFilled, check, field, setRefused } = useSignupFields(EMPTY, 'sign-up');
  const firstName = useRef<TextInput>(null);
  const lastName = useRef<TextInput>(null);
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  // The refs follow the order of the fields on the screen, which is also the order in which
  // submitting one field focuses the next.
  const accessory = useProjectAccessoryView(
    'loginSignupId',
    [firstName, lastName, email, password],
    isFilled,
  );

  async function onSignup() {
    // The button is enabled as soon as the form is filled, but filled values may still fail
    // `check`; then nothing is sent.
    if (!check()) return;
    const result = await whileLoading(() =>
      signup(typed.email, typed.password, typed.firstName, typed.lastName),
    );
    if (!isProjectError(result)) return;
    // Other errors end here with their own message. Past this point the address is known to be
    // taken.
    if (result.code !== 'signupEmailInUse') {
      showAlert('Signup Error', result.message);
      return;
    }
    // Comes before the look-up, so that the field is marked without waiting for the network.
    setRefused('email');
    // `typed` belongs to the render whose handler was called, so this asks about the same address
    // that was sent to `signup`, even if the field has been edited meanwhile.
    const methods = await fetchLoginProvidersNames(typed.email);
    // "Google" and "Facebook" give " (signed in with Google, Facebook)". An empty list adds
    // nothing, and the sentence ends right after "email".
    const how = methods.length ? ` (signed in with ${methods.join(', ')})` : '';
    showAlert('Account already exists', `You already have a Kelo account with this email${how}.`, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Log in', onPress: () => openSignInScreen('LoginExistingAccount') },
    ]);
  }

  // Stands after the hooks on purpose: React needs the same hooks in the same order on each
  // render. Moved above them, it would break the render in which `isOpened` changes.
  if (!isOpened) return <LoadingPlaceholder />;
  // The same element serves as `reducedFooter` and inside `footer`, so text, disabled state and
  // action can't differ between the two.
  const button = <FooterButton text="Create account" disabled={!isFilled} onPress={onSignup} />;
  // The small social buttons get a `label` in place of `text`. The password field submits the form
  // once it is filled; until then it has no submit action.
  return (
    <SignInForm
      hasSimpleBack
      title="Welcome to <bold>Kelo</bold>"
      lines={['Your account is the hub for your most valuable strategic plays.', "Let's set it up to win."]}
      accessory={accessory}
      actionText="Create account"
      onSubmit={onSignup}
      reducedFooter={button}
      footer={
        <>
          <View style={styles.terms}>
            <TermsAndPolicyText />
          </View>
          {button}
          <View style={styles.socialRow}>
            {socialMethods.map(({ method, Logo }) => (
              <SocialLoginButton
                key={method}
                tinyVariant
                label={`Continue with ${method}`}
                Logo={Logo}
                onPress={() => socialLogin(method)}
              />
            ))}
          </View>
          <FooterTextWithCTA
            text="Already a member? "
            textHighlight="Log in"
            onPress={() => navigation.navigate('LoginExistingAccount')}
          />
        </>
      }
    >
      <SignInField
        {...accessory}
        {...field('firstName')}
        kind="name"
        autoComplete="given-name"
        ref={firstName}
        placeholder="First name"
        onSubmit={() => lastName.current?.focus()}
      />
      <SignInField
        {...accessory}
        {...field('lastName')}
        kind="name"
        autoComplete="family-name"
        ref={lastName}
        placeholder="Last name"
        onSubmit={() => email.current?.focus()}
      />
      <SignInField
        {...accessory}
        {...field('email')}
        kind="email"
        ref={email}
        placeholder="Your email"
        onSubmit={() => password.current?.focus()}
      />
      <SignInField
        {...accessory}
        {...field('password')}
        kind="password"
        autoComplete="new-password"
        ref={password}
        placeholder="Password"
        onSubmit={isFilled ? onSignup : undefined}
      />
    </SignInForm>
  );
}

const styles = StyleSheet.create({
  terms: { marginBottom: 16 },
  socialRow: { flexDirection: 'row', justifyContent: 'center' },
});
