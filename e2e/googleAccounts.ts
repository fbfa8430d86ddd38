/** Google's sign-in imitated, for a build that knows only the hosted services. */
import type { BrowserContext } from '@playwright/test';

export const SCRIPT = 'https://accounts.google.com/gsi/client';

const person = { email: 'nora.ellenby@example.com', given_name: 'Nora', family_name: 'Ellenby' };

type Options = {
  client_id: string;
  scope: string;
  callback: (answer: object) => void;
  error_callback: (error: { type: string }) => void;
};

/** Runs in the page, in place of Google's script. */
function bringAccounts() {
  const initTokenClient = ({ callback, error_callback, client_id, scope }: Options) => ({
    requestAccessToken() {
      // Like a strict browser, it allows a pop-up only during the press itself.
      const isPressed = window.event?.type === 'click';
      const popup = isPressed && window.open(`https://accounts.google.com/choose?${client_id} ${scope}`);
      if (!popup) return error_callback({ type: 'popup_failed_to_open' });
      window.addEventListener('message', ({ data }) => callback(data), { once: true });
      const watch = setInterval(() => {
        if (!popup.closed) return;
        clearInterval(watch);
        error_callback({ type: 'popup_closed' });
      }, 50);
    },
  });
  Object.assign(window, { google: { accounts: { oauth2: { initTokenClient } } } });
}

const headers = { 'access-control-allow-origin': '*', 'access-control-allow-headers': 'authorization' };
const choice = (name: string, answer: object) =>
  `<button onclick='opener.postMessage(${JSON.stringify(answer)}, "*"); close()'>${name}</button>`;

/** Its pop-up offers one account, or to refuse. */
export async function imitateGoogle(context: BrowserContext) {
  // The local backend reads the person out of the token.
  const access_token = JSON.stringify({
    sub: `google-${person.email}`,
    email: person.email,
    email_verified: true,
  });
  const answers = {
    [SCRIPT]: {
      contentType: 'text/javascript',
      body: `(${bringAccounts})()`,
    },
    'https://accounts.google.com/choose**': {
      contentType: 'text/html',
      body: choice(person.given_name, { access_token }) + choice('Refuse', { error: 'access_denied' }),
    },
    'https://www.googleapis.com/oauth2/v3/userinfo': { headers, json: person },
  };
  for (const [address, answer] of Object.entries(answers))
    await context.route(address, (route) => route.fulfill(answer));
}
