import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth } from 'firebase/auth';
import { initializeFirestore, setLogLevel } from 'firebase/firestore/lite';

import { missingSettings, ProjectConfig } from '@/projectConfig';
import { authPersistence } from './authPersistence';
import { Failure } from './failure';

function once<T>(make: () => T) {
  let made: { value: T } | undefined;
  return () => (made ??= { value: make() }).value;
}

export const app = once(() => {
  if (missingSettings.length) throw new Error(`These settings are missing: ${missingSettings.join(', ')}`);
  // The database's client logs a failed request with its whole content, a member's journal included.
  setLogLevel('silent');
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

export const database = once(() => {
  auth(); // Requests are signed by it.
  const { documentsAddress } = ProjectConfig.firebase;
  if (!documentsAddress) return initializeFirestore(app(), {});
  const { host, protocol } = new URL(documentsAddress);
  return initializeFirestore(app(), { host, ssl: protocol === 'https:' });
});

/** A refused token isn't renewed by itself, and would fail every later request too. */
export async function withFreshToken<T>(run: () => Promise<T>): Promise<T> {
  const user = auth().currentUser;
  try {
    return await run();
  } catch (error) {
    // It may have gone out in another one's name, so the answer says nothing.
    if (user && auth().currentUser !== user) throw new Failure('failed', 'The member changed meanwhile');
    if ((error as { code?: unknown })?.code !== 'unauthenticated' || !user) throw error;
    await user.getIdToken(true);
    return run();
  }
}
