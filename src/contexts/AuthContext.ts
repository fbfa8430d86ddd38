import { createContext } from 'react';

import type { Profile } from '@/api/profile/types';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { nothing, later } from './defaults';

export type SignInMethod = 'Google' | 'Facebook' | 'Apple' | 'Email and password';

/** A social account's credential that waits to be linked to the account with the same e-mail. */
export type PendingCredential = { credential: unknown; providerId: string; email?: string };

/** Signed in, and the waiting credential linked: `provider` is its method, `name` that of this sign-in. */
export type LinkedAccountResult = { provider: SignInMethod; name: SignInMethod };

/** Nobody is signed in: the e-mail belongs to an account with these methods. */
export type AccountLinkRequest = { providers: SignInMethod[]; credential: PendingCredential; email: string };

/** Signed in, but without a profile yet: the confirmation of names follows. */
export type SocialSignupPayload = { firstName: string; lastName: string; userId: string; userEmail: string };

export type SocialSignInResult =
  'cancelled' | Profile | LinkedAccountResult | AccountLinkRequest | SocialSignupPayload | ProjectError;

export type AuthContextValue = {
  didLogin?: string;
  didLogout?: string;
  pendingCredentialRef: { current?: PendingCredential };
  login: (email: string, password: string) => Promise<Profile | LinkedAccountResult | ProjectError>;
  signup: (
    email: string,
    password: string,
    firstName: string,
    lastName: string,
  ) => Promise<Profile | ProjectError>;
  /** Answers an error only when the request never reached the service. */
  recoverPassword: (email: string) => Promise<ProjectError | undefined>;
  connectWithFacebook: (callback?: (result: SocialSignInResult, method?: SignInMethod) => void) => void;
  connectWithGoogle: () => Promise<SocialSignInResult>;
  finishSocialSignup: (
    payload: SocialSignupPayload,
    method?: SignInMethod,
  ) => Promise<Profile | ProjectError>;
  connectWithApple: () => Promise<SocialSignInResult>;
  getPendingCredential: () => PendingCredential | undefined;
  setPendingCredential: (credential?: PendingCredential) => void;
  logout: () => Promise<void>;
};

const refused = async () => getProjectErrorForCode('generic');

export const authDefaults: AuthContextValue = {
  didLogin: undefined,
  didLogout: undefined,
  pendingCredentialRef: { current: undefined },
  login: refused,
  signup: refused,
  recoverPassword: later,
  connectWithFacebook: (callback) => callback?.('cancelled'),
  connectWithGoogle: async () => 'cancelled',
  finishSocialSignup: refused,
  connectWithApple: async () => 'cancelled',
  getPendingCredential: nothing,
  setPendingCredential: nothing,
  logout: later,
};

export const AuthContext = createContext(authDefaults);
