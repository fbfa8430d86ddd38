import type { ProviderToken } from '@/services/auth';
import type { ProjectError } from '@/utils/errors';

/** What an account picker gives. */
export type SocialLoginData = ProviderToken & {
  firstName: string;
  lastName: string;
  userEmail: string;
  /** Comes with the identity tokens of Apple, and of Facebook for members who refuse tracking. */
  nonce?: string;
};

export type SocialLoginResult = SocialLoginData | 'cancelled' | ProjectError;

export type LoginProblem =
  | 'cancelled'
  | 'inProgress'
  /** Google Play services are missing. */
  | 'noPlayServices'
  /** The browser let no pop-up open. */
  | 'blocked'
  /** The provider is out of reach. */
  | 'noAnswer'
  /** Apple names no reason. */
  | 'unexplained'
  | 'notConfigured'
  /** Apple's own word on Android. */
  | 'signInFailed'
  /** Anything else. */
  | 'failed';

/** The error of every provider's library, whatever its own errors look like. */
export class LoginError extends Error {
  constructor(
    readonly problem: LoginProblem,
    message: string = problem,
  ) {
    super(message);
  }
}

/** The providers' libraries, as far as a sign-in needs them. */
export type LoginClients = {
  /** Called when the buttons are shown, so that a pop-up can open as soon as one is pressed. */
  prepare?: () => void;
  google: {
    /** False in a build without its settings: nothing here works then, and nothing may be offered. */
    isConfigured: boolean;
    signOut: () => Promise<unknown>;
    /** Always asks for the account, whichever was used last. */
    signIn: () => Promise<{ email?: string; token?: ProviderToken; givenName?: string; familyName?: string }>;
  };
  apple: {
    signIn: () => Promise<{
      identityToken?: string;
      nonce?: string;
      givenName?: string;
      familyName?: string;
    }>;
  };
  facebook: {
    isConfigured: boolean;
    logOut: () => Promise<unknown>;
    /** Forgets first who was logged in last. `nonce` comes with an identity token, which was asked for with it. */
    logIn: () => Promise<{ token?: ProviderToken; nonce?: string }>;
    /** Who the token belongs to. */
    me: (
      token: ProviderToken,
    ) => Promise<{ email?: string; first_name?: string; last_name?: string } | undefined>;
  };
};
