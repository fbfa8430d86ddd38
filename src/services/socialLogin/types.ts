import type { ProviderToken } from '@/services/auth';
import type { ProjectError } from '@/utils/errors';

/** What an account picker gives. */
export type SocialLoginData = ProviderToken & {
  firstName: string;
  lastName: string;
  userEmail: string;
  /** Apple's, and Facebook's for members who refuse to be tracked. */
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

/** What a maker's client throws, whatever form its own errors have. */
export class LoginError extends Error {
  constructor(
    readonly problem: LoginProblem,
    message: string = problem,
  ) {
    super(message);
  }
}

/** The makers' clients, as far as a sign-in needs them. */
export type LoginClients = {
  /** The buttons are shown: what a pop-up needs is here by the time one of them is pressed. */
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
    /** Forgets who logged in last. With a statement comes the `nonce` that it was asked for with. */
    logIn: () => Promise<{ token?: ProviderToken; nonce?: string }>;
    /** Who the token belongs to. */
    me: (
      token: ProviderToken,
    ) => Promise<{ email?: string; first_name?: string; last_name?: string } | undefined>;
  };
};
