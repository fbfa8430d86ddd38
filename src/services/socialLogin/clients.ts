/*
 * Signs members in with Google, Apple and Facebook through the native libraries of iOS and
 * Android, and gives the answers one common shape. Each library is imported at its first use,
 * after the settings it depends on were checked. Errors that Google's and Apple's libraries raise
 * during sign-in pass through `named`, which turns them into a `LoginError` with a problem the
 * caller can tell apart. Google and Facebook drop the former session before each new login.
 */
import { Platform } from 'react-native';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

import { APPLE_ANDROID_CLIENT_ID, APPLE_ANDROID_RETURN_URL } from '@/defines';
import { ProjectConfig } from '@/projectConfig';
import { facebookMe } from './me';
import { readClaims } from './readClaims';
import { LoginError, type LoginClients, type LoginProblem } from './types';

const ignored = () => undefined;

/** Turns an error of a provider's library into ours. */
function named(error: unknown, problems: Record<string, LoginProblem>) {
  // A library may throw anything, even null, so the fields are read from an empty object in that
  // case.
  const { code, message } = (error ?? {}) as { code?: string | number; message?: string };
  // The code is looked up before the message, since some errors carry the known word in their text
  // alone. Numeric codes become strings because the keys of `problems` are strings. Whatever
  // matches neither counts as 'failed'.
  const known = problems[String(code)] ?? problems[message ?? ''] ?? 'failed';
  return new LoginError(known, message);
}

/**
 * Google's iOS client id is the address scheme, read backwards: "com.googleusercontent.apps.1-a" belongs to
 * "1-a.apps.googleusercontent.com".
 */
const { webClientId, iosUrlScheme } = ProjectConfig.googleLogin;
const iosClientId = iosUrlScheme.split('.').reverse().join('.');

// Without their settings the native parts of both libraries crash the application, and no `catch` helps.
const hasGoogle = !!webClientId && (Platform.OS !== 'ios' || !!iosUrlScheme);
/**
 * Both values are required; an app id without its client token leaves Facebook switched off.
 */
const hasFacebook = !!ProjectConfig.fb.appID && !!ProjectConfig.fb.clientToken;

// The library has to be set up even before `signOut`. Otherwise it keeps the last account, and the member gets no
// choice.
async function googleClient() {
  // The check comes before the import, so the native part isn't touched when settings are missing.
  if (!hasGoogle) throw new LoginError('notConfigured');
  const client = await import('@react-native-google-signin/google-signin');
  client.GoogleSignin.configure({ webClientId, iosClientId });
  return client;
}

const google: LoginClients['google'] = {
  isConfigured: hasGoogle,
  signOut: async () => (await googleClient()).GoogleSignin.signOut(),
  signIn: async () => {
    const { GoogleSignin, isSuccessResponse, statusCodes } = await googleClient();
    // Drops the remembered account so that the member is asked again. A failure here mustn't stop
    // the sign-in, hence it is ignored.
    await GoogleSignin.signOut().catch(ignored);
    try {
      // Rejects where Play Services are missing or too old. It stands inside the `try` so that the
      // rejection becomes 'noPlayServices'.
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
      const answer = await GoogleSignin.signIn();
      // A closed picker can come back as an ordinary answer instead of an error, so it is turned
      // into one here.
      if (!isSuccessResponse(answer)) throw new LoginError('cancelled');
      const { idToken, user } = answer.data;
      return {
        email: user.email,
        token: idToken ? { idToken } : undefined,
        givenName: user.givenName ?? undefined,
        familyName: user.familyName ?? undefined,
      };
    } catch (error) {
      // The 'cancelled' thrown above lands here as well. Passed through `named` it would find no
      // matching code and turn into 'failed'.
      if (error instanceof LoginError) throw error;
      throw named(error, {
        [statusCodes.SIGN_IN_CANCELLED]: 'cancelled',
        [statusCodes.IN_PROGRESS]: 'inProgress',
        [statusCodes.PLAY_SERVICES_NOT_AVAILABLE]: 'noPlayServices',
      });
    }
  },
};

async function appleOnIOS() {
  const { default: appleAuth } = await import('@invertase/react-native-apple-authentication');
  try {
    // The nonce handed back below is the one from the library's answer; it has to travel with the
    // identity token for that token to be checked. Apple gives the name at the first
    // authorization, so later logins usually come without it.
    const answer = await appleAuth.performRequest({
      requestedOperation: appleAuth.Operation.LOGIN,
      requestedScopes: [appleAuth.Scope.EMAIL, appleAuth.Scope.FULL_NAME],
    });
    return {
      identityToken: answer.identityToken ?? undefined,
      nonce: answer.nonce,
      givenName: answer.fullName?.givenName ?? undefined,
      familyName: answer.fullName?.familyName ?? undefined,
    };
  } catch (error) {
    // 'unexplained' is kept apart from 'failed' so that the caller can show a message of its own
    // for it.
    throw named(error, {
      [appleAuth.Error.CANCELED]: 'cancelled',
      [appleAuth.Error.UNKNOWN]: 'unexplained',
    });
  }
}

async function appleOnAndroid() {
  // Without this address the library would open Apple's page, and nothing would lead back from it.
  if (!APPLE_ANDROID_RETURN_URL) throw new LoginError('notConfigured');
  const { appleAuthAndroid } = await import('@invertase/react-native-apple-authentication');
  try {
    appleAuthAndroid.configure({
      clientId: APPLE_ANDROID_CLIENT_ID,
      redirectUri: APPLE_ANDROID_RETURN_URL,
      responseType: appleAuthAndroid.ResponseType.ALL,
      scope: appleAuthAndroid.Scope.ALL,
    });
    const answer = await appleAuthAndroid.signIn();
    // `user` is optional in the answer, so both names may be undefined while the token is present.
    return {
      identityToken: answer.id_token,
      nonce: answer.nonce,
      givenName: answer.user?.name?.firstName,
      familyName: answer.user?.name?.lastName,
    };
  } catch (error) {
    throw named(error, {
      [appleAuthAndroid.Error.SIGNIN_CANCELLED]: 'cancelled',
      [appleAuthAndroid.Error.NOT_CONFIGURED]: 'notConfigured',
      [appleAuthAndroid.Error.SIGNIN_FAILED]: 'signInFailed',
    });
  }
}

async function facebookClient() {
  // Every Facebook call comes through here, so `logOut` rejects too when the settings are missing.
  if (!hasFacebook) throw new LoginError('notConfigured');
  return import('react-native-fbsdk-next');
}

const facebook: LoginClients['facebook'] = {
  isConfigured: hasFacebook,
  logOut: async () => (await facebookClient()).LoginManager.logOut(),
  logIn: async () => {
    const { AccessToken, AuthenticationToken, LoginManager, Settings } = await facebookClient();
    // The SDK has to be initialised before the other calls. The logout then ends an earlier
    // session, so that its token can't be taken for the new one.
    Settings.initializeSDK();
    LoginManager.logOut();
    // On iOS Facebook gives no access token for members who refuse tracking. It gives an identity token instead, signed
    // by Facebook.
    const isLimited = !(await Settings.getAdvertiserTrackingEnabled());
    // Facebook gets the SHA-256 hash and the caller gets the raw value. Whoever checks the
    // identity token can hash the raw nonce and compare. The ordinary login uses no nonce.
    const nonce = randomUUID();
    const { isCancelled } = await LoginManager.logInWithPermissions(
      ['public_profile', 'email'],
      isLimited ? 'limited' : 'enabled',
      isLimited ? await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce) : undefined,
    );
    if (isCancelled) throw new LoginError('cancelled');
    // The two modes leave their tokens in different places: 'enabled' yields an access token,
    // 'limited' an identity token. If the library holds none, `token` is undefined and the caller
    // has to deal with that.
    if (!isLimited) {
      const { accessToken } = (await AccessToken.getCurrentAccessToken()) ?? {};
      return { token: accessToken ? { accessToken } : undefined };
    }
    const { authenticationToken: idToken } = (await AuthenticationToken.getAuthenticationTokenIOS()) ?? {};
    return { token: idToken ? { idToken } : undefined, nonce };
  },
  // An identity token already carries the e-mail and names, so they are read from it without a
  // request. An access token says nothing by itself, and Facebook has to be asked.
  me: async ({ idToken, accessToken }) => {
    if (idToken === undefined) return facebookMe(accessToken);
    const { email, given_name, family_name } = readClaims(idToken);
    return { email, first_name: given_name, last_name: family_name };
  },
};

export const loginClients: LoginClients = {
  google,
  apple: { signIn: Platform.OS === 'ios' ? appleOnIOS : appleOnAndroid },
  facebook,
};
