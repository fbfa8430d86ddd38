import { ProjectConfig } from '@/projectConfig';
import { newId } from '@/utils/newId';
import { facebookMe } from './facebookMe';
import { readClaims } from './readClaims';
import { LoginError, type LoginClients } from './types';

/* Each provider's own script, loaded when its button is pressed for the first time. */

type PromptMoment = {
  isSkippedMoment: () => boolean;
  isDismissedMoment: () => boolean;
  getDismissedReason: () => string;
};
type Scripts = {
  google?: {
    accounts: {
      id: {
        initialize: (options: {
          client_id: string;
          callback: (answer: { credential: string }) => void;
        }) => void;
        prompt: (listener: (moment: PromptMoment) => void) => void;
        disableAutoSelect: () => void;
      };
    };
  };
  FB?: {
    init: (options: { appId: string; version: string }) => void;
    login: (
      callback: (answer: { authResponse?: { accessToken: string } }) => void,
      options: { scope: string },
    ) => void;
    logout: () => void;
    getAccessToken: () => string | null;
  };
  AppleID?: {
    auth: {
      init: (options: Record<string, unknown>) => void;
      signIn: () => Promise<{
        authorization: { id_token: string };
        user?: { name?: { firstName?: string; lastName?: string } };
      }>;
    };
  };
};
const page = globalThis as unknown as Scripts;

const loading = new Map<string, Promise<void>>();

function load(address: string): Promise<void> {
  const begun = loading.get(address);
  if (begun) return begun;
  const script = document.createElement('script');
  const loaded = new Promise<void>((resolve, reject) => {
    script.onload = () => resolve();
    script.onerror = () => {
      loading.delete(address);
      reject(new LoginError('failed', 'The provider could not be reached'));
    };
  });
  loading.set(address, loaded);
  script.src = address;
  document.head.append(script);
  return loaded;
}

async function googleAccounts() {
  await load('https://accounts.google.com/gsi/client');
  const { google } = page;
  if (!google) throw new LoginError('failed');
  return google.accounts.id;
}

const google: LoginClients['google'] = {
  isConfigured: !!ProjectConfig.googleLogin.webClientId,
  signOut: async () => page.google?.accounts.id.disableAutoSelect(),
  signIn: async () => {
    const accounts = await googleAccounts();
    const idToken = await new Promise<string>((resolve, reject) => {
      accounts.initialize({
        client_id: ProjectConfig.googleLogin.webClientId,
        callback: ({ credential }) => resolve(credential),
      });
      accounts.prompt((moment) => {
        const done = moment.isDismissedMoment() && moment.getDismissedReason() === 'credential_returned';
        if (!done && (moment.isSkippedMoment() || moment.isDismissedMoment()))
          reject(new LoginError('cancelled'));
      });
    });
    const { email, given_name: givenName, family_name: familyName } = readClaims(idToken);
    return { idToken, email, givenName, familyName };
  },
};

async function hashed(text: string) {
  const bytes = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return [...new Uint8Array(bytes)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

const apple: LoginClients['apple'] = {
  signIn: async () => {
    await load('https://appleid.cdn-apple.com/appleauth/static/jsapi/appleid/1/en_US/appleid.auth.js');
    if (!page.AppleID) throw new LoginError('failed');
    const nonce = newId(32);
    page.AppleID.auth.init({
      clientId: ProjectConfig.appleLogin.androidClientId,
      redirectURI: ProjectConfig.appleLogin.androidReturnUrl,
      scope: 'name email',
      usePopup: true,
      nonce: await hashed(nonce),
    });
    try {
      const { authorization, user } = await page.AppleID.auth.signIn();
      return {
        identityToken: authorization.id_token,
        nonce,
        givenName: user?.name?.firstName,
        familyName: user?.name?.lastName,
      };
    } catch (error) {
      const reason = (error as { error?: string })?.error;
      const closed = reason === 'popup_closed_by_user' || reason === 'user_cancelled_authorize';
      throw new LoginError(closed ? 'cancelled' : 'failed', reason);
    }
  },
};

const facebook: LoginClients['facebook'] = {
  isConfigured: !!ProjectConfig.fb.appID,
  logOut: async () => {
    if (page.FB?.getAccessToken()) page.FB.logout();
  },
  logIn: async () => {
    await load('https://connect.facebook.net/en_US/sdk.js');
    const { FB } = page;
    if (!FB) throw new LoginError('failed');
    FB.init({ appId: ProjectConfig.fb.appID, version: 'v23.0' });
    return new Promise((resolve, reject) =>
      FB.login(
        ({ authResponse }) => (authResponse ? resolve(authResponse) : reject(new LoginError('cancelled'))),
        { scope: 'public_profile,email' },
      ),
    );
  },
  me: facebookMe,
};

export const loginClients: LoginClients = { google, apple, facebook };
