import { ProjectConfig } from '@/projectConfig';
import { googleMe } from './me';
import { providerScript } from './providerScript';
import { LoginError, type LoginClients, type LoginProblem } from './types';

/*
 * Google's sign-in for the browser, by the pop-up that is made for buttons. Google also has a prompt that shows by
 * itself, but once a member has closed that, the browser holds it back for weeks.
 */

type Answer = { access_token?: string; error?: string };
type Accounts = {
  initTokenClient: (options: {
    client_id: string;
    scope: string;
    prompt: 'select_account';
    callback: (answer: Answer) => void;
    error_callback: (error: { type: string }) => void;
  }) => { requestAccessToken: () => void };
};

export const googleScript = providerScript(
  'https://accounts.google.com/gsi/client',
  () => (globalThis as { google?: { accounts?: { oauth2?: Accounts } } }).google?.accounts?.oauth2,
);

const problems: Record<string, LoginProblem> = {
  access_denied: 'cancelled',
  popup_closed: 'cancelled',
  popup_failed_to_open: 'blocked',
};

/**
 * Google doesn't report a pop-up that was left open behind the page. A member who is back on the page for so long has
 * given up.
 */
const BACK_FOR_MS = 5000;

function onceLeftOpen(tell: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(tell, BACK_FOR_MS);
  };
  const goOn = () => clearTimeout(timer);
  window.addEventListener('focus', wait);
  window.addEventListener('blur', goOn);
  return () => {
    goOn();
    window.removeEventListener('focus', wait);
    window.removeEventListener('blur', goOn);
  };
}

async function askForToken(accounts: Accounts) {
  let release = () => {};
  const answer = new Promise<string>((resolve, reject) => {
    const fail = (reason = '') => reject(new LoginError(problems[reason] ?? 'noAnswer', reason));
    release = onceLeftOpen(() => fail('popup_closed'));
    accounts
      .initTokenClient({
        client_id: ProjectConfig.googleLogin.webClientId,
        scope: 'openid email profile',
        prompt: 'select_account',
        callback: ({ access_token, error }) => (access_token ? resolve(access_token) : fail(error)),
        error_callback: ({ type }) => fail(type),
      })
      .requestAccessToken();
  });
  return answer.finally(release);
}

export const googlePopup: LoginClients['google'] = {
  isConfigured: !!ProjectConfig.googleLogin.webClientId,
  // The pop-up always asks which account it shall be.
  signOut: async () => undefined,
  signIn: async () => {
    // If the script is here nothing is awaited before the pop-up: browsers only allow one during the press itself.
    const accessToken = await askForToken(googleScript.find() ?? (await googleScript.load()));
    const { email, given_name: givenName, family_name: familyName } = await googleMe(accessToken);
    return { email, token: { accessToken }, givenName, familyName };
  },
};
