import { Platform } from 'react-native';

import { APPLE_ANDROID_CLIENT_ID, APPLE_ANDROID_RETURN_URL } from '@/defines';
import { ProjectConfig } from '@/projectConfig';
import { facebookMe } from './facebookMe';
import { LoginError, type LoginClients, type LoginProblem } from './types';

/** Gives an error of a maker's client its name here. */
function named(error: unknown, problems: Record<string, LoginProblem>) {
  const { code, message } = (error ?? {}) as { code?: string | number; message?: string };
  const known = problems[String(code)] ?? problems[message ?? ''] ?? 'failed';
  return new LoginError(known, message);
}

const google: LoginClients['google'] = {
  signOut: async () => (await import('@react-native-google-signin/google-signin')).GoogleSignin.signOut(),
  signIn: async () => {
    const { GoogleSignin, isSuccessResponse, statusCodes } =
      await import('@react-native-google-signin/google-signin');
    try {
      GoogleSignin.configure({ webClientId: ProjectConfig.googleLogin.webClientId });
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
      const answer = await GoogleSignin.signIn();
      if (!isSuccessResponse(answer)) throw new LoginError('cancelled');
      const { idToken, user } = answer.data;
      return {
        email: user.email,
        idToken: idToken ?? undefined,
        givenName: user.givenName ?? undefined,
        familyName: user.familyName ?? undefined,
      };
    } catch (error) {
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
    throw named(error, {
      [appleAuth.Error.CANCELED]: 'cancelled',
      [appleAuth.Error.UNKNOWN]: 'unexplained',
    });
  }
}

async function appleOnAndroid() {
  const { appleAuthAndroid } = await import('@invertase/react-native-apple-authentication');
  try {
    appleAuthAndroid.configure({
      clientId: APPLE_ANDROID_CLIENT_ID,
      redirectUri: APPLE_ANDROID_RETURN_URL,
      responseType: appleAuthAndroid.ResponseType.ALL,
      scope: appleAuthAndroid.Scope.ALL,
    });
    const answer = await appleAuthAndroid.signIn();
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

const facebook: LoginClients['facebook'] = {
  logOut: async () => (await import('react-native-fbsdk-next')).LoginManager.logOut(),
  logIn: async () => {
    const { AccessToken, LoginManager } = await import('react-native-fbsdk-next');
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) throw new LoginError('cancelled');
    return { accessToken: (await AccessToken.getCurrentAccessToken())?.accessToken };
  },
  me: facebookMe,
};

export const loginClients: LoginClients = {
  google,
  apple: { signIn: Platform.OS === 'ios' ? appleOnIOS : appleOnAndroid },
  facebook,
};
