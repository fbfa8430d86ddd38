/*
 * Posts a call to a cloud function in the current member's name and unwraps the answer. `send`
 * does one request, `withFreshToken` runs it, and `withLimit` bounds the whole, including the wait
 * for the sign-in.
 */
import { ProjectConfig } from '@/projectConfig';
import { currentUser, signInKnown } from './auth';
import { Failure, toFailure, withLimit } from './failure';
import { auth, withFreshToken } from './firebase';

/**
 * "PERMISSION_DENIED" becomes "permission-denied"; anything but a text becomes "unknown".
 */
const codeOf = (status: unknown) =>
  typeof status === 'string' ? status.toLowerCase().replaceAll('_', '-') : 'unknown';

/** Calls a cloud function by its whole name and gives its result. Throws a `Failure`. */
export async function callFunction(name: string, data: unknown, milliseconds: number): Promise<unknown> {
  const abort = new AbortController();
  // Taken before any waiting, so that `send` can tell whether the member has changed since the
  // call was made.
  const { uid } = currentUser() ?? {};

  async function send() {
    await signInKnown();
    const user = auth().currentUser;
    if (uid && user?.uid !== uid) throw new Failure('failed', 'The member has left');
    const token = await user?.getIdToken();
    let answer: Response;
    let body: { result?: unknown; error?: { status?: string; message?: string } } | undefined;
    try {
      answer = await fetch(`${ProjectConfig.firebase.functionsAddress}/${name}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
        body: JSON.stringify({ data }),
        signal: abort.signal,
      });
    } catch (error) {
      throw new Failure('offline', (error as Error)?.message ?? 'No connection');
    }
    try {
      body = await answer.json();
    } catch {
      // A proxy's page, or an answer that broke off.
    }
    // Tests for the key, not the value, so a result of null still counts as success. A body that
    // could not be read falls through to the throw, even with status 200.
    if (answer.ok && body && 'result' in body) return body.result;
    const code = answer.status === 401 ? 'unauthenticated' : codeOf(body?.error?.status);
    throw { code, message: body?.error?.message ?? `The function answered ${answer.status}` };
  }

  try {
    return await withLimit(milliseconds, withFreshToken(send));
  } catch (error) {
    throw toFailure(error);
  } finally {
    // Stops a request that is still running when the time limit has passed; after a finished one
    // it does nothing.
    abort.abort();
  }
}
