/*
 * Logs a returning person in with e-mail and password, or through one of the `socialMethods`.
 * `LoginWithEmail` shows a placeholder until the screen counts as open and the last method has
 * been read, and only then mounts `LoginForm`. There the typed values enable the button, and
 * `onSignIn` checks them before it calls `login` under the loading state. An error result goes to
 * `showLoginError`, which gets the form's own ways out: creating an account, resetting the
 * password, or the social login. Any other result is not acted on here.
 */
import { use, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View, type TextInput } from 'react-native';

import { getLastLoginMethod } from '@/api/auth/signInMethods';
import { useProjectAccessoryView } from '@/components/form/useProjectAccessoryView';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { AuthContext, type SignInMethod } from '@/contexts/AuthContext';
import { ToastContext } from '@/contexts/ToastContext';
import type { KeyboardScrollRef } from '@/device/scrolling/types';
import { FIREBASE_EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { isProjectError } from '@/utils/errors';
import { FooterButton } from './FooterButton';
import { FooterTextWithCTA } from './FooterTextWithCTA';
import { LoadingPlaceholder } from './LoadingPlaceholder';
import { loginStyles } from './LoginComponents';
import { showLoginError } from './loginError';
import { openSignInScreen } from './openSignInScreen';
import { SignInField } from './SignInField';
import { SignInForm } from './SignInForm';
import { SocialLoginButton } from './SocialLoginButton';
import { socialMethods } from './socialMethods';
import { TermsAndPolicyText } from './TermsAndPolicyText';
import { useOpened } from './useOpened';
import { useSocialLoginHandler } from './useSocialLoginHandler';
import { useWhileLoading } from './useWhileLoading';
import { isEmail } from './validators';

/**
 * Provider names keep their capitals. Only this method is lowered, because it stands inside a
 * sentence: "Last time you signed in with email and password."
 */
const getLoginMethodLabel = (method: SignInMethod) =>
  method === 'Email and password' ? 'email and password' : method;

export default function LoginWithEmail() {
  const isOpened = useOpened();
  // Undefined: it is still being read. Null: nobody signed in on this device before.
  const [lastMethod, setLastMethod] = useState<SignInMethod | null>();
  useEffect(() => {
    // A missing method becomes null, since undefined already means "still reading" and would keep
    // the placeholder on the screen.
    void getLastLoginMethod().then((method) => setLastMethod(method ?? null));
  }, []);

  // Waiting for both means that the form mounts with its final `lastMethod`, so the hint and the
  // order of the buttons do not jump after it is drawn.
  if (!isOpened || lastMethod === undefined) return <LoadingPlaceholder />;
  return <LoginForm lastMethod={lastMethod ?? undefined} />;
}

function LoginForm({ lastMethod }: { lastMethod?: SignInMethod }) {
  const { login } = use(AuthContext);
  const { showToast } = use(ToastContext);
  const { sendFirebaseEvent } = use(AnalyticsContext);
  const whileLoading = useWhileLoading();
  const socialLogin = useSocialLoginHandler();
  const [email, setEmail] = useState('');
  // Marks the e-mail field after `isEmail` turned the address down. An error that comes back from
  // `login` does not set it.
  const [isRefused, setRefused] = useState(false);
  const [password, setPassword] = useState('');
  const emailInput = useRef<TextInput>(null);
  const passwordInput = useRef<TextInput>(null);
  const scroll = useRef<KeyboardScrollRef>(null);
  // Only emptiness counts here: "a" with "b" is filled. The form of the address is checked when
  // the person submits.
  const isFilled = !!email && !!password;
  const accessory = useProjectAccessoryView('loginWithEmailId', [emailInput, passwordInput], isFilled);

  useEffect(() => {
    // The scroll waits one frame, because the open keyboard also changes the footer and with it
    // the length of the content. The ref may be empty by then, hence the optional call.
    const subscription = Keyboard.addListener('keyboardDidShow', () =>
      requestAnimationFrame(() => scroll.current?.scrollToEnd({ animated: true })),
    );
    // Without this, a listener would stay behind each time the form is left.
    return () => subscription?.remove();
  }, []);

  function createAccount() {
    void sendFirebaseEvent(FIREBASE_EVENTS.create_account_button_click());
    openSignInScreen('LoginSignup');
  }
  const resetPassword = () => openSignInScreen('LoginForgotPassword');

  // The disabled button is not the only way in: the accessory view gets this function too, so the
  // check for empty fields is repeated here. It comes before the check of the address, so that an
  // empty field gets the message about filling in.
  async function onSignIn() {
    if (!isFilled) {
      showToast('Please fill in login fields and try again.');
      return;
    }
    if (!isEmail(email)) {
      showToast('Please enter a valid email address and try again.');
      setRefused(true);
      return;
    }
    // A failed login is expected as a returned value, not as an exception, so the result has to be
    // inspected.
    const result = await whileLoading(() => login(email, password));
    if (isProjectError(result))
      showLoginError(result, lastMethod, { createAccount, resetPassword, socialLogin });
  }

  // The same button ends the full footer and the reduced one, so both follow `isFilled` alike.
  const button = <FooterButton text="Log in" disabled={!isFilled} onPress={onSignIn} />;
  // The copy matters, because `sort` works in place and `socialMethods` is shared by its
  // importers. With "Facebook" as the last method, comparing Google to Facebook gives 1 - 0 = 1,
  // which moves Google behind. Without a match each comparison gives 0 and the order stays.
  const lastFirst = [...socialMethods].sort(
    (one, other) => Number(other.method === lastMethod) - Number(one.method === lastMethod),
  );
  return (
    <SignInForm
      hasSimpleBack
      scroll={scroll}
      title="Welcome <bold>back</bold>"
      accessory={accessory}
      actionText="Log in"
      onSubmit={onSignIn}
      reducedFooter={button}
      footer={
        <>
          <View style={styles.terms}>
            <TermsAndPolicyText />
          </View>
          {button}
          <FooterTextWithCTA text="New to Kelo? " textHighlight="Create an account" onPress={createAccount} />
        </>
      }
    >
      {lastMethod && (
        <Text style={styles.hint}>Last time you signed in with {getLoginMethodLabel(lastMethod)}.</Text>
      )}
      {accessory.showFooterButtons && lastFirst.length > 0 && (
        <>
          {lastFirst.map(({ method, Logo }) => (
            <SocialLoginButton
              key={method}
              Logo={Logo}
              text={`Continue with ${method}`}
              badge={method === lastMethod ? 'Last used' : undefined}
              onPress={() => socialLogin(method)}
            />
          ))}
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text style={styles.dividerText}>or log in with email</Text>
            <View style={styles.line} />
          </View>
        </>
      )}
      <SignInField
        {...accessory}
        kind="email"
        ref={emailInput}
        placeholder="Your email"
        defaultValue={email}
        isInvalid={isRefused}
        setValue={(value) => {
          setEmail(value);
          // The mark goes with the first change, not with the next attempt to log in.
          setRefused(false);
        }}
        onSubmit={() => passwordInput.current?.focus()}
      />
      <SignInField
        {...accessory}
        kind="password"
        ref={passwordInput}
        placeholder="Password"
        setValue={setPassword}
        onSubmit={isFilled ? onSignIn : undefined}
      />
      <Pressable role="link" style={styles.forgot} onPress={resetPassword}>
        <Text style={loginStyles.forgotPassword}>Forgot password?</Text>
      </Pressable>
    </SignInForm>
  );
}

const styles = StyleSheet.create({
  terms: { marginBottom: 16 },
  hint: { ...font.paragraph, marginTop: -8, marginBottom: 16, color: COLORS.greys.light },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 16 },
  line: { flex: 1, height: 1, backgroundColor: COLORS.greys.darker, opacity: 0.5 },
  dividerText: { ...font.paragraphAlternative, color: COLORS.greys.darker },
  forgot: { alignSelf: 'flex-start' },
});
