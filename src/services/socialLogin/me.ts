/*
 * Asks Google or Facebook over HTTP for the person behind an access token, and reports every
 * failure as a `LoginError` with 'noAnswer'.
 */
import { withLimit } from '@/services/failure';
import { LoginError } from './types';

/* The providers' own records of the person whom a token belongs to. */

async function read(address: string, headers?: Record<string, string>) {
  try {
    const answer = await withLimit(15_000, fetch(address, { headers }));
    // Without this `await`, a body that isn't JSON would reject outside the `try` and reach the
    // caller as a bare parse error.
    if (answer.ok) return await answer.json();
    // Caught just below: a 401 ends as "The person could not be read: Error: status 401".
    throw new Error(`status ${answer.status}`);
  } catch (error) {
    throw new LoginError('noAnswer', `The person could not be read: ${error}`);
  }
}

export const googleMe = (
  accessToken: string,
): Promise<{ email?: string; given_name?: string; family_name?: string }> =>
  read('https://www.googleapis.com/oauth2/v3/userinfo', { authorization: `Bearer ${accessToken}` });

export function facebookMe(
  accessToken: string,
): Promise<{ email?: string; first_name?: string; last_name?: string }> {
  const query = new URLSearchParams({ fields: 'email, first_name, last_name', access_token: accessToken });
  return read(`https://graph.facebook.com/me?${query}`);
}
