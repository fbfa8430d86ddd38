/*
 * Offers the social logins to the screens and turns whatever the provider clients do into one kind
 * of result: the login data, a project error or the word 'cancelled'. The clients are picked once,
 * when the module loads, and all logins share them. Google and Apple return their result, while
 * Facebook hands it to a callback. Facebook's event calls are wrapped here too, so that their
 * failures don't reach the screens.
 */
import { DEFAULT_USER_FIRST_NAME, DEFAULT_USER_LAST_NAME } from '@/defines';
import { facebookEvents } from '@/services/facebookEvents';
import type { ProjectErrorCode } from '@/utils/errorMessages';
import { getProjectErrorForCode, getProjectErrorFromRawError, type ProjectError } from '@/utils/errors';
import { loginClients } from './clients';
import { readClaims } from './readClaims';
import { LoginError, type LoginClients, type LoginProblem, type SocialLoginResult } from './types';

export type { SocialLoginData, SocialLoginResult } from './types';

let clients: LoginClients = loginClients;
// The swap has to happen before `offeredLogins` is worked out below, as that reads `isConfigured`
// just once. `require` keeps the local module from being run unless the variable is set.
if (process.env.EXPO_PUBLIC_LOCAL_BACKEND) {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  clients = (require('./localClients') as typeof import('./localClients')).localClients;
}

/** Screens leave out the buttons of providers that this build has no settings for. */
export const offeredLogins = {
  Google: clients.google.isConfigured,
  Facebook: clients.facebook.isConfigured,
};

/** Call it when a screen shows the buttons: it loads what their pop-ups need. */
export const prepareLogins = () => clients.prepare?.();

type Codes = Partial<Record<LoginProblem, ProjectErrorCode>>;

/** The error for a failed choice: its own code, else the fallback, else one made from the failure. */
function failed(error: unknown, codes: Codes, fallback?: ProjectErrorCode): 'cancelled' | ProjectError {
  const problem = error instanceof LoginError ? error.problem : undefined;
  // Backing out is no error, so it comes back as a plain word that callers can tell from something
  // to show.
  if (problem === 'cancelled') return 'cancelled';
  // For example, 'failed' isn't in Google's table and ends as 'googlePlayServicesGeneric'. Apple
  // passes no fallback, so there the same problem gets its error from the raw failure.
  const code = (problem && codes[problem]) ?? fallback;
  return code ? getProjectErrorForCode(code) : getProjectErrorFromRawError(error);
}

const ignored = () => undefined;

const googleLogin = {
  // Resolves to undefined whether or not the sign-out works, so a caller can await it without a
  // `catch`.
  logout: () => clients.google.signOut().then(ignored, ignored),
  // Nothing is awaited before the client is called: in the browser it opens a pop-up, which needs the press itself.
  login: async (): Promise<SocialLoginResult> => {
    try {
      const { email, token, givenName = '', familyName = '' } = await clients.google.signIn();
      // Both are needed: the e-mail becomes `userEmail`, and the token proves the login.
      if (!email || !token) return getProjectErrorForCode('googleInvalidEmailAndToken');
      // Spreading the token puts `idToken` or `accessToken` directly on the result, whichever the
      // client supplied.
      return { ...token, firstName: givenName, lastName: familyName, userEmail: email };
    } catch (error) {
      const codes: Codes = {
        inProgress: 'googleAuthInProgress',
        noPlayServices: 'googlePlayServicesUnavailable',
        blocked: 'googlePopupBlocked',
        noAnswer: 'googleNoAnswer',
      };
      return failed(error, codes, 'googlePlayServicesGeneric');
    }
  },
};

const appleLogin = {
  login: async (): Promise<SocialLoginResult> => {
    // Declared outside because two separate `try` blocks use it: the first covers the provider's
    // failures, the second an unreadable token, and each has its own error codes.
    let answer: Awaited<ReturnType<LoginClients['apple']['signIn']>>;
    try {
      answer = await clients.apple.signIn();
    } catch (error) {
      return failed(error, {
        unexplained: 'appleTwoFactorAuthentication',
        notConfigured: 'appleAndroidNotConfigured',
        signInFailed: 'appleAuthFailed',
      });
    }
    const { identityToken, nonce, givenName = '', familyName = '' } = answer;
    // The nonce is as necessary as the token, since it goes along in the result.
    if (!identityToken || !nonce) return getProjectErrorForCode('appleInvalidToken');
    try {
      // The client's answer has no e-mail field, so the address comes from the token's claims. The
      // names come from the answer.
      const { email } = readClaims(identityToken);
      if (!email) return getProjectErrorForCode('appleInvalidEmail');
      return {
        idToken: identityToken,
        firstName: givenName,
        lastName: familyName,
        userEmail: email,
        nonce,
      };
    } catch {
      return getProjectErrorForCode('appleMalformedToken');
    }
  },
};

const facebookLogin = {
  logout: () => clients.facebook.logOut().then(ignored, ignored),
  login: async (callback: (result: SocialLoginResult) => void): Promise<void> => {
    // The callback runs exactly once per login, also after a cancellation or a failure, because
    // `facebookAccount` turns its errors into results.
    callback(await facebookAccount());
  },
};

async function facebookAccount(): Promise<SocialLoginResult> {
  try {
    const { token, nonce } = await clients.facebook.logIn();
    if (!token) return getProjectErrorForCode('facebookInvalidAccessToken');
    // A second step is needed because `logIn` yields just a token. The client decides whether the
    // person is read from it or requested.
    const person = await clients.facebook.me(token);
    if (!person) return getProjectErrorForCode('generic');
    if (!person.email) return getProjectErrorForCode('facebookInvalidEmail');
    // Empty names are replaced by the defaults as well as missing ones, hence `||`. The nonce is
    // added just when the login used one, so that the result has no empty `nonce` field.
    return {
      ...token,
      firstName: person.first_name || DEFAULT_USER_FIRST_NAME,
      lastName: person.last_name || DEFAULT_USER_LAST_NAME,
      userEmail: person.email,
      ...(nonce && { nonce }),
    };
  } catch (error) {
    // With no codes and no fallback, every problem but 'cancelled' gets its error from the raw
    // failure.
    return failed(error, {});
  }
}

const events = {
  setFacebookUserIdentity: (userId: string, email?: string) => {
    // Event calls aren't awaited and their rejections are dropped, so reporting can't hold up or
    // break a login.
    facebookEvents.setUserId(userId).catch(ignored);
    if (email) facebookEvents.setUserEmail(email).catch(ignored);
  },
  logFacebookCompletedRegistration: (method: string) => {
    facebookEvents.logCompletedRegistration(method).catch(ignored);
  },
};

/* The same objects at every call, so that they can be handed on. No login throws. */
export const useGoogleLogin = () => googleLogin;
export const useAppleLogin = () => appleLogin;
export const useFacebookLogin = () => facebookLogin;
export const useFacebookEvents = () => events;

/**
 * Derived from the objects themselves, so the types follow when a method is changed.
 */
export type FacebookEventCalls = typeof events;
export type SocialLogins = {
  google: typeof googleLogin;
  apple: typeof appleLogin;
  facebook: typeof facebookLogin;
  facebookEvents: FacebookEventCalls;
};
