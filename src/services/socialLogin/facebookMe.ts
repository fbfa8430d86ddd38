import { Failure, withLimit } from '@/services/failure';

/** Facebook's own record of the person whom the token belongs to. */
export async function facebookMe(accessToken: string) {
  const query = new URLSearchParams({ fields: 'email, first_name, last_name', access_token: accessToken });
  const answer = await withLimit(15_000, fetch(`https://graph.facebook.com/me?${query}`));
  if (!answer.ok) throw new Failure('failed', `The person could not be read: ${answer.status}`);
  return answer.json();
}
