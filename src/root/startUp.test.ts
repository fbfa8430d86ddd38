/*
 * Checks how the start works out its session: who is signed in, whether onboarding is due, and
 * that a silent backend doesn't stop it. The sign-in and profile modules are mocked. A test sets
 * their answers, mostly through `signIn`, then calls `readSession` or `prepare` and compares what
 * comes back. The limited home flag in `ProjectStorage` is shared between tests, so it is written
 * over after each.
 */
import { getKeptProfile, getProfileByUserId, updateNewOnboardingField } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { fetchRemoteConfigValues, getKeptRemoteConfigValues } from '@/providers/RemoteConfigProvider/utils';
import { currentUser } from '@/services/auth';
import { getProjectErrorForCode } from '@/utils/errors';
import { prepare, readSession, runPrepareStep } from './startUp';

jest.mock('@/services/auth');
jest.mock('@/api/profile');
jest.mock('@/providers/RemoteConfigProvider/utils', () => ({
  fetchRemoteConfigValues: jest.fn(),
  getKeptRemoteConfigValues: jest.fn(),
}));
// Resolves at once, so `readSession`, which awaits it, doesn't load the providers.
jest.mock('@/providers/MemberProviders/fetchMemberProviders', () => ({
  fetchMemberProviders: async () => {},
}));
// Only `homeScreen` is given. A `prepare` that led to sign-in would fail in its `fetchFirstScreen`
// step, and that is passed over.
jest.mock('./rootRoutes', () => ({ homeScreen: { fetch: async () => {} } }));

/**
 * Due for onboarding as he stands. Tests that need him let in set `shouldOnboard` to null.
 */
const theo = {
  id: 'theo',
  shouldOnboard: '4.0',
  onboarding: { currentStep: 'NewOnboardingV40Step5' },
} as Profile;

/**
 * The type is taken from the real function, so an error can be passed as well as a profile.
 */
const signIn = (profile: Awaited<ReturnType<typeof getProfileByUserId>>) => {
  jest.mocked(currentUser).mockReturnValue({ uid: 'theo' });
  jest.mocked(getProfileByUserId).mockResolvedValue(profile);
};

beforeEach(() => {
  jest.mocked(currentUser).mockReturnValue(undefined);
});
// Real timers come first, so that nothing awaited afterwards can hang on a faked clock.
afterEach(async () => {
  jest.useRealTimers();
  await ProjectStorage.setItem(STORAGE_KEYS.limitedHomeActivated);
});

test('nobody signed in is told apart from a member without a readable profile', async () => {
  expect(await readSession()).toEqual({ shouldOnboard: false });
  // An error instead of a profile gives null, while nobody signed in leaves `initialUser`
  // undefined. `toEqual` tells these two apart.
  signIn(getProjectErrorForCode('profileInvalidParsing'));
  expect(await readSession()).toEqual({ initialUser: null, shouldOnboard: false });
});

test('a member is let in with what the device knows of them, unless onboarding is due', async () => {
  signIn(theo);
  jest.mocked(getKeptProfile).mockReturnValueOnce({ ...theo, shouldOnboard: null, firstName: 'kept' });
  expect(await readSession()).toMatchObject({ initialUser: { firstName: 'kept' }, shouldOnboard: false });
  // This kept profile is itself due for onboarding, so the backend is asked and its answer is
  // used.
  jest.mocked(getKeptProfile).mockReturnValueOnce({ ...theo, firstName: 'kept' });
  expect(await readSession()).toMatchObject({ initialUser: theo, shouldOnboard: true });
});

test('a member whom the device knows waits for no answer', async () => {
  // Never settles: waiting for it would run a step into its limit of 8000 ms.
  const never = new Promise<never>(() => {});
  const kept = { homeFeedBootstrapEnabled: { value: 'true', source: 'remote' as const } };
  signIn(theo);
  jest.mocked(getKeptProfile).mockReturnValueOnce({ ...theo, shouldOnboard: null });
  jest.mocked(getProfileByUserId).mockReturnValue(never);
  jest.mocked(fetchRemoteConfigValues).mockReturnValue(never);
  jest.mocked(getKeptRemoteConfigValues).mockReturnValue(kept);
  expect(await prepare()).toMatchObject({ initialUser: { id: 'theo' }, initialRemoteConfig: kept });
});

test('onboarding goes on where the member left it', async () => {
  signIn(theo);
  expect(await readSession()).toEqual({
    initialUser: theo,
    shouldOnboard: true,
    shouldOnboardValue: '4.0',
    onboardingCurrentStep: 'NewOnboardingV40Step5',
  });
});

test('a limited home takes the place of onboarding, also one that was only stored on this device', async () => {
  signIn({ ...theo, onboarding: { limited_home_active: true } });
  expect((await readSession()).shouldOnboard).toBe(false);
  signIn(theo);
  // The stored text 'false' skips onboarding just as 'true' does.
  await ProjectStorage.setItem(STORAGE_KEYS.limitedHomeActivated, 'false');
  expect((await readSession()).shouldOnboard).toBe(false);
  expect(updateNewOnboardingField).toHaveBeenCalledWith('theo', 'onboardingCompleted', 'true');
});

test('a silent backend holds nobody up', async () => {
  // The clock is faked before `readSession` starts, because its time limit is set during the call.
  jest.useFakeTimers();
  signIn(theo);
  jest.mocked(getProfileByUserId).mockReturnValue(new Promise(() => {}));
  const session = readSession();
  await jest.advanceTimersByTimeAsync(8000);
  expect(await session).toEqual({ initialUser: undefined, shouldOnboard: false });
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const step = expect(runPrepareStep('slow', () => new Promise(() => {}), 50)).rejects.toThrow(
    'Prepare step timed out after 50ms: slow',
  );
  await jest.advanceTimersByTimeAsync(50);
  await step;
});
