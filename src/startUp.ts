import { registerFonts } from '@/device/fonts';
import { applyUpdateOnEmbeddedLaunch } from '@/device/updates';
import { getProfileByUserId } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { auth } from '@/services/firebase';
import { isProjectError } from '@/utils/errors';
import { log, warn } from '@/utils/log';

/** What the first screen depends on. */
export type StartUp = Session & { initialRemoteConfig?: Record<string, unknown> };

export type Session = {
  /** Null: somebody is signed in, but has no readable profile. Undefined: nobody, or it could not be read in time. */
  initialUser?: Profile | null;
  shouldOnboard: boolean;
  shouldOnboardValue?: string;
  onboardingCurrentStep?: string;
};

const STEP_LIMIT_MS = 8000;
/** The sign-in service may take far longer to say who is signed in; what it says later is still taken. */
const SIGNED_IN_LIMIT_MS = 4000;

/** Runs one step within its time. A late step runs on, and its result is dropped. */
export async function runPrepareStep<T>(
  name: string,
  step: () => Promise<T> | T,
  limit = STEP_LIMIT_MS,
): Promise<T> {
  const started = Date.now();
  const elapsed = () => Date.now() - started;
  log('[APP]', `Prepare step started: ${name}`);
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    const result = await Promise.race([
      Promise.resolve().then(step),
      new Promise<never>((_, fail) => {
        timer = setTimeout(() => fail(new Error(`Prepare step timed out after ${limit}ms: ${name}`)), limit);
      }),
    ]);
    log('[APP]', `Prepare step finished: ${name} (${elapsed()}ms)`);
    return result;
  } catch (error) {
    warn('[APP]', `Prepare step failed: ${name} (${elapsed()}ms)`, error);
    throw error;
  } finally {
    clearTimeout(timer);
  }
}

const ignored = () => undefined;

/** Who is signed in, and whether their onboarding is still to be finished. Never fails. */
export async function readSession(): Promise<Session> {
  const session: Session = { shouldOnboard: false };
  try {
    await runPrepareStep('authStateReady', () => auth().authStateReady(), SIGNED_IN_LIMIT_MS);
    const user = auth().currentUser;
    if (!user) return session;
    const profile = await runPrepareStep('getProfileByUserId', () => getProfileByUserId(user.uid));
    session.initialUser = isProjectError(profile) || !profile.id ? null : profile;
  } catch (error) {
    log('Failed to resume session for current user at RootComponent. Details:', error);
  }
  return session;
}

/** Everything before the first screen. Whatever fails or takes too long is passed over. */
export async function prepare(): Promise<StartUp> {
  await runPrepareStep('applyUpdateOnEmbeddedLaunch', applyUpdateOnEmbeddedLaunch, 5000).catch(ignored);
  const session = await readSession();
  await Promise.all([
    runPrepareStep('prepareFonts', () => registerFonts('older')).catch(ignored),
    runPrepareStep('prepareFontsV2', () => registerFonts('redesigned')).catch(ignored),
  ]);
  return session;
}
