import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth } from 'firebase/auth';

import { missingSettings, ProjectConfig } from '@/projectConfig';
import { authPersistence } from './authPersistence';
import { Failure } from './failure';

/** Made when it is first asked for. */
export function once<T>(make: () => T) {
  let made: { value: T } | undefined;
  return () => (made ??= { value: make() }).value;
}

export const app = once(() => {
  if (missingSettings.length) throw new Error(`These settings are missing: ${missingSettings.join(', ')}`);
  const { apiKey, projectId, appId, measurementId } = ProjectConfig.firebase;
  return initializeApp({ apiKey, projectId, appId, measurementId });
});

export const auth = once(() => {
  // Not `getAuth`: it brings the pop-up sign-in, which loads a script from outside.
  const made = initializeAuth(app(), { persistence: authPersistence() });
  if (process.env.EXPO_PUBLIC_LOCAL_BACKEND)
    connectAuthEmulator(made, ProjectConfig.firebase.authAddress ?? '', { disableWarnings: true });
  return made;
});

/**
 * Firebase's client goes on using a token that the backend has refused, and every later request would fail too. So a
 * new token is fetched, and the request sent once more.
 */
export async function withFreshToken<T>(run: () => Promise<T>): Promise<T> {
  const user = auth().currentUser;
  try {
    return await run();
  } catch (error) {
    // The request may have been sent with another member's token, so its failure says nothing about this member.
    if (user && auth().currentUser !== user) throw new Failure('failed', 'The member changed meanwhile');
    if ((error as { code?: unknown })?.code !== 'unauthenticated' || !user) throw error;
    await user.getIdToken(true);
    return run();
  }
}
