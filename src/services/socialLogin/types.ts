import type { ProjectError } from '@/utils/errors';

/** What an account picker gives. `accessToken` is the token that the sign-in service takes for this provider. */
export type SocialLoginData = {
  accessToken: string;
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
  google: {
    /** False in a build without its settings: nothing here works then, and nothing may be offered. */
    isConfigured: boolean;
    signOut: () => Promise<unknown>;
    signIn: () => Promise<{ email?: string; idToken?: string; givenName?: string; familyName?: string }>;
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
    /** With a `nonce`, the token is a signed statement of who somebody is. */
    logIn: () => Promise<{ accessToken?: string; nonce?: string }>;
    /** Who the token belongs to. */
    me: (
      accessToken: string,
    ) => Promise<{ email?: string; first_name?: string; last_name?: string } | undefined>;
  };
};
