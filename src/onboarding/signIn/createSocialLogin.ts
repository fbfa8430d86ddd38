import { parseProviderToName } from '@/api/auth/signInMethods';
import type { Profile } from '@/api/profile/types';
import type {
  AccountLinkRequest,
  AuthContextValue,
  SignInMethod,
  SocialSignInResult,
  SocialSignupPayload,
} from '@/contexts/AuthContext';
import { showAlert } from '@/device/dialogs';
import type { DialogButton } from '@/device/dialogs/types';
import { arrival } from '@/device/waiting/arrival';
import { getProjectErrorForCode } from '@/utils/errors';

export type SocialLoginCallbacks = {
  /** The person signs in with e-mail and password, and the waiting credential is linked to that account. */
  onLinkSocialWithEmail: (email: string) => void;
  /** Signed in for the first time: there is no profile yet. */
  onCreateSocialAccount: (payload: SocialSignupPayload, method: SignInMethod) => void;
  /** With the profile, or with nothing after a credential was linked. */
  onSuccess: (profile?: Profile) => void;
};

type Means = Pick<
  AuthContextValue,
  'connectWithGoogle' | 'connectWithApple' | 'connectWithFacebook' | 'setPendingCredential'
> & { setIsLoading: (isLoading: boolean) => void };

const CANCEL: DialogButton = { text: 'Cancel', style: 'cancel' };

/** Runs a sign-in with Google, Facebook or Apple from any sign-in screen, with the questions that it may lead to. */
export function createSocialLogin(means: Means, callbacks: SocialLoginCallbacks) {
  const { setIsLoading, setPendingCredential } = means;

  async function socialLogin(method: SignInMethod) {
    setIsLoading(true);
    try {
      if (method === 'Google') treat(await means.connectWithGoogle(), method);
      else if (method === 'Apple') treat(await means.connectWithApple(), method);
      else if (method === 'Facebook') means.connectWithFacebook((result) => treat(result, method));
      else setIsLoading(false);
    } catch (error) {
      setIsLoading(false);
      throw error;
    }
  }

  function treat(result: SocialSignInResult, method: SignInMethod) {
    const isSignedIn = result !== 'cancelled' && ('id' in result || 'provider' in result);
    // The cover that shows "loading" stays until the next screen is drawn.
    if (isSignedIn) void arrival().then(() => setIsLoading(false));
    else setIsLoading(false);
    if (result === 'cancelled') return;
    if ('id' in result) callbacks.onSuccess(result);
    else if ('userId' in result) callbacks.onCreateSocialAccount(result, method);
    else if ('providers' in result) askToLink(result);
    else if ('provider' in result) callbacks.onSuccess();
    else
      showAlert(
        'Sign In Error',
        result.getUserMessage() || getProjectErrorForCode('genericTryAgain').message,
      );
  }

  function signInWith(method: SignInMethod, email: string) {
    if (method === 'Email and password') callbacks.onLinkSocialWithEmail(email);
    else void socialLogin(method);
  }

  function askToLink(request: AccountLinkRequest) {
    const { providers, credential, email } = request;
    if (!providers.length) {
      askAfterRefusal(request);
      return;
    }
    const link = () => {
      if (providers.length > 1) {
        pickMethod(
          request,
          providers,
          'Continue Sign In',
          'Choose from the options below the provider you want to sign in with.',
        );
        return;
      }
      setPendingCredential(credential);
      signInWith(providers[0], email);
    };
    showAlert(
      'Confirmation',
      `Email is already in use, on an account signed in with ${providers.join(',')}. Do you want to link accounts?`,
      [CANCEL, { text: 'Continue', onPress: link }],
    );
  }

  /** The service only said that an account exists, not how its owner signs in. */
  function askAfterRefusal(request: AccountLinkRequest) {
    const method = parseProviderToName(request.credential.providerId);
    const others = (['Email and password', 'Google', 'Facebook'] as const).filter((name) => name !== method);
    const offer = method ? ` and we'll link ${method} to it` : '';
    pickMethod(
      request,
      others,
      'Account already exists',
      `You already have a Kelo account with ${request.email}, created with a different sign-in method. Sign in the way you did before${offer}.`,
    );
  }

  function pickMethod(
    { credential, email }: AccountLinkRequest,
    methods: readonly SignInMethod[],
    title: string,
    text: string,
  ) {
    setPendingCredential(credential);
    showAlert(title, text, [
      { ...CANCEL, onPress: () => setPendingCredential(undefined) },
      ...methods.map((method) => ({ text: method, onPress: () => signInWith(method, email) })),
    ]);
  }

  return socialLogin;
}
