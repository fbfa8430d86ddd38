/*
 * Signs members in through the providers' browser scripts, with the same interface as the native
 * clients. `prepare` loads the Google and Facebook scripts ahead of the press, because a browser
 * may block a pop-up that opens too long after it. Apple's script is loaded at sign-in. The
 * scripts put their objects on the global scope, where they are looked up each time they are
 * needed.
 */
import { ProjectConfig } from '@/projectConfig';
import { newId } from '@/utils/newId';
import { googlePopup, googleScript } from './googlePopup';
import { facebookMe } from './me';
import { providerScript } from './providerScript';
import { LoginError, type LoginClients } from './types';

/**
 * Describes just the parts of the scripts' globals that are used here. Both are optional because
 * they don't exist until their script has run.
 */
type Scripts = {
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

const appleScript = providerScript(
  'https://appleid.cdn-apple.com/appleauth/static/jsapi/appleid/1/en_US/appleid.auth.js',
  () => page.AppleID,
);
const facebookScript = providerScript('https://connect.facebook.net/en_US/sdk.js', () => page.FB);

async function hashed(text: string) {
  const bytes = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  // Writes each byte as two hex digits, so that 10 becomes "0a" and not "a". The result always has
  // 64 characters.
  return [...new Uint8Array(bytes)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

const apple: LoginClients['apple'] = {
  signIn: async () => {
    const { auth } = await appleScript.load();
    // Apple receives the hash through `init`, while the raw nonce goes back with the token. Mixing
    // the two up would make the later comparison fail.
    const nonce = newId(32);
    auth.init({
      clientId: ProjectConfig.appleLogin.androidClientId,
      redirectURI: ProjectConfig.appleLogin.androidReturnUrl,
      scope: 'name email',
      usePopup: true,
      nonce: await hashed(nonce),
    });
    try {
      const { authorization, user } = await auth.signIn();
      return {
        identityToken: authorization.id_token,
        nonce,
        givenName: user?.name?.firstName,
        familyName: user?.name?.lastName,
      };
    } catch (error) {
      // Apple's script rejects with a plain object whose `error` holds a word, not with an
      // `Error`. The two words for a member who backed out become 'cancelled'; the rest become
      // 'failed' with the word as detail.
      const reason = (error as { error?: string })?.error;
      const closed = reason === 'popup_closed_by_user' || reason === 'user_cancelled_authorize';
      throw new LoginError(closed ? 'cancelled' : 'failed', reason);
    }
  },
};

const facebook: LoginClients['facebook'] = {
  isConfigured: !!ProjectConfig.fb.appID,
  logOut: async () => {
    // Does nothing while the script isn't loaded or no session is held, so logging out never loads
    // the script.
    if (page.FB?.getAccessToken()) page.FB.logout();
  },
  logIn: async () => {
    // As with Google, nothing may be awaited between the press and the pop-up.
    const FB = facebookScript.find() ?? (await facebookScript.load());
    FB.init({ appId: ProjectConfig.fb.appID, version: 'v23.0' });
    // Ends a session that is still held, so that the login starts afresh. It has to follow `init`,
    // which sets the SDK up.
    if (FB.getAccessToken()) FB.logout();
    // Facebook answers by callback. An answer without `authResponse` means that the member didn't
    // finish, and is reported as 'cancelled'.
    const accessToken = await new Promise<string>((resolve, reject) =>
      FB.login(
        ({ authResponse }) =>
          authResponse ? resolve(authResponse.accessToken) : reject(new LoginError('cancelled')),
        { scope: 'public_profile,email' },
      ),
    );
    return { token: { accessToken } };
  },
  me: async ({ accessToken = '' }) => facebookMe(accessToken),
};

export const loginClients: LoginClients = {
  prepare: () => {
    if (googlePopup.isConfigured) googleScript.prepare();
    if (facebook.isConfigured) facebookScript.prepare();
  },
  google: googlePopup,
  apple,
  facebook,
};
