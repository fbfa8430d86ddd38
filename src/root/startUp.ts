import { Platform } from 'react-native';

import { checkIfShouldOnboard } from '@/api/auth/signInMethods';
import { takeFeedAhead } from '@/api/homeFeed/ahead';
import { getKeptProfile, getProfileByUserId, updateNewOnboardingField } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import type { RemoteConfigValues } from '@/contexts/RemoteConfigContext';
import { STORAGE_KEYS } from '@/defines';
import { askForLessMotion } from '@/device/animation/moving';
import { prefetchPictures } from '@/device/pictures/Picture';
import { ProjectStorage } from '@/device/storage';
import { applyUpdateOnEmbeddedLaunch } from '@/device/updates';
import { drawerPicture, introPicture } from '@/onboarding/signIn/pictures';
import { fetchMemberProviders } from '@/providers/MemberProviders/fetchMemberProviders';
import { fetchRemoteConfigValues, getKeptRemoteConfigValues } from '@/providers/RemoteConfigProvider/utils';
import { currentUser, signInKnown } from '@/services/auth';
import { fetchFonts, prepareFonts, prepareFontsV2 } from '@/theme/fonts';
import { isProjectError } from '@/utils/errors';
import { log, warn } from '@/utils/log';
import { fetchTopPicture } from '@/v2/feed/topPicture';
import { homeScreen, onboardingScreen } from './rootRoutes';

/** What the first screen depends on. */
export type StartUp = Session & { initialRemoteConfig?: RemoteConfigValues };

export type Session = {
  /** Null: somebody is signed in, but has no readable profile. Undefined: nobody, or it could not be read in time. */
  initialUser?: Profile | null;
  shouldOnboard: boolean;
  shouldOnboardValue?: string;
  onboardingCurrentStep?: string;
};

const STEP_LIMIT_MS = 8000;
/**
 * Firebase may need far longer until it knows who is signed in. The start doesn't wait for that; `createSession` hears
 * of it later.
 */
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

const hasLimitedHome = ({ onboarding }: Profile) =>
  onboarding?.limited_home_active === true && onboarding.onboardingCompleted !== true;

/** Whether the member has to go back into onboarding, and where to. */
async function readOnboarding(profile: Profile): Promise<Omit<Session, 'initialUser'>> {
  if (!checkIfShouldOnboard(profile)) return { shouldOnboard: false };
  const limitedHome = await ProjectStorage.getItem(STORAGE_KEYS.limitedHomeActivated);
  if (limitedHome === 'true' || limitedHome === 'false') {
    await runPrepareStep('updateNewOnboardingField', () =>
      updateNewOnboardingField(profile.id, 'onboardingCompleted', 'true'),
    ).catch(ignored);
    log('[APP] Local limited home flag found, skipping onboarding');
    return { shouldOnboard: false };
  }
  return {
    shouldOnboard: !hasLimitedHome(profile),
    shouldOnboardValue: profile.shouldOnboard ?? undefined,
    onboardingCurrentStep: profile.onboarding?.currentStep,
  };
}

async function findSession(onSignedIn?: () => void): Promise<Session> {
  let initialUser: Profile | null | undefined;
  try {
    // A member who was signed in last time counts as signed in, and doesn't wait for Firebase's answer.
    if (!currentUser()) await runPrepareStep('signInKnown', signInKnown, SIGNED_IN_LIMIT_MS);
    const user = currentUser();
    if (!user) return { shouldOnboard: false };
    onSignedIn?.();
    const kept = getKeptProfile(user.uid);
    if (kept && !checkIfShouldOnboard(kept)) return { initialUser: kept, shouldOnboard: false };
    const answer = await runPrepareStep('getProfileByUserId', () => getProfileByUserId(user.uid));
    initialUser = isProjectError(answer) || !answer.id ? null : answer;
    if (initialUser) return { initialUser, ...(await readOnboarding(initialUser)) };
  } catch (error) {
    log('Failed to resume session for current user at RootComponent. Details:', error);
  }
  return { initialUser, shouldOnboard: false };
}

/**
 * Who is signed in, and whether their onboarding is still to be finished. Never fails. `onSignedIn` runs as soon as
 * it is known that there is somebody.
 */
export async function readSession(onSignedIn?: () => void): Promise<Session> {
  const session = await findSession(onSignedIn);
  // Only in the browser is this code loaded separately, and visitors there don't need it.
  if (session.initialUser || Platform.OS !== 'web') await fetchMemberProviders();
  return session;
}

// A browser shows the hosted intro, and keeps the packaged one with the application's files.
const preloadImages = () =>
  prefetchPictures(Platform.OS === 'web' ? [drawerPicture] : [introPicture, drawerPicture]);

// In the browser the first screen's code is a file of its own, and comes while the rest is prepared.
function fetchHome() {
  fetchFonts('redesigned');
  void fetchTopPicture();
  return Promise.all([fetchMemberProviders(), homeScreen.fetch(), import('@/v2/feed/ForYouScreen')]);
}
function fetchSignIn() {
  fetchFonts('older');
  return onboardingScreen.fetch();
}
const fetchFirstScreen = ({ initialUser, shouldOnboard }: Session): Promise<unknown> =>
  initialUser && !shouldOnboard ? fetchHome() : fetchSignIn();

/** Everything before the first screen. Whatever fails or takes too long is passed over. */
export async function prepare(): Promise<StartUp> {
  // Both come before any screen's code: an update may replace it, and its styles are made as it is loaded.
  await Promise.all([
    runPrepareStep('applyUpdateOnEmbeddedLaunch', applyUpdateOnEmbeddedLaunch, 5000).catch(ignored),
    runPrepareStep('askForLessMotion', askForLessMotion, 500).catch(ignored),
  ]);
  // Members start with the values that the device has kept, and newer ones are read behind the first screen. Visitors
  // wait for the newest texts.
  const keptRemoteConfig = currentUser() && getKeptRemoteConfigValues();
  const reading = readSession(() => void fetchHome().catch(ignored));
  const [session, initialRemoteConfig] = await Promise.all([
    reading,
    keptRemoteConfig ?? runPrepareStep('fetchRemoteConfigValues', fetchRemoteConfigValues).catch(ignored),
    runPrepareStep('prepareFonts', prepareFonts).catch(ignored),
    runPrepareStep('prepareFontsV2', prepareFontsV2).catch(ignored),
    reading.then((found) => runPrepareStep('fetchFirstScreen', () => fetchFirstScreen(found))).catch(ignored),
  ]);
  // Drops the feed that was asked for: what the member says in onboarding decides what it holds.
  if (session.shouldOnboard) void takeFeedAhead();
  // Only the sign-in screens show these pictures.
  if (!session.initialUser) void runPrepareStep('preloadImages', preloadImages).catch(ignored);
  return { ...session, initialRemoteConfig };
}
