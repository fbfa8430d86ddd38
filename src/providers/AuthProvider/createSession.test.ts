/*
 * These tests run createSession with its services mocked and check how a session is resumed for
 * the member "nora". A single set of inert helpers serves them all, and each test replaces only
 * the helper that it watches or slows down. They cover slow screen code, a member who leaves while
 * the profile is being read, and a kept profile with an old streak.
 */
import { getProfileByUserId } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { showDialog } from '@/device/dialogs';
import { enterShell } from '@/navigation/navigationRef';
import { currentUser } from '@/services/auth';
import { captureLog } from '@/utils/log';
import { createSession, type SessionHelpers } from './createSession';

jest.mock('@/api/auth', () => ({}));
jest.mock('@/api/profile', () => ({ getProfileByUserId: jest.fn() }));
jest.mock('@/api/notes', () => ({ getAllNotesCountForProfileId: async () => 0 }));
jest.mock('@/device/dialogs', () => ({ showDialog: jest.fn() }));
jest.mock('@/navigation/navigationRef', () => ({ enterShell: jest.fn(), resetTo: jest.fn() }));
// By default somebody is signed in whose uid equals the id of the profile below, which resume and
// takeSession both compare.
jest.mock('@/services/auth', () => ({
  currentUser: jest.fn(() => ({ uid: 'nora' })),
  onMemberChange: jest.fn(),
  signInKnown: async () => {},
}));
jest.mock('@/services/linkService', () => ({ linkService: { setIdentity: async () => {} } }));

/**
 * The date has to be a real one, because updateAnalyticsProfileAttributes calls getTime on it.
 */
const nora = { id: 'nora', stats: {}, lessonFavorites: [], createdAtDate: new Date() } as unknown as Profile;
const later = async () => undefined;
const nothing = () => {};
const helpers: SessionHelpers = {
  setCurrentProfile: nothing,
  refreshProfile: later,
  onUpdateInteractionInfo: later,
  deleteOldProfileData: later,
  identifyUser: later,
  logOutAnalytics: nothing,
  sendEvent: later,
  setUserEmail: nothing,
  setUserFirstLastAndFullName: nothing,
  setUserProperty: nothing,
  getOnboardingVersionText: () => '4.0',
  facebookEvents: { setFacebookUserIdentity: nothing, logFacebookCompletedRegistration: nothing },
  fetchMemberProviders: later,
  setIsLoading: nothing,
};

it('calls nobody unreachable whose profile is here while the code of their screens is on its way', async () => {
  captureLog(() => {});
  jest.useFakeTimers();
  jest.mocked(getProfileByUserId).mockResolvedValue(nora);
  // Takes 5000 ms, more than the 3000 ms that resume is patient. The limit runs out when setMember
  // has already noted the member, so tellUnreachable returns without a dialog.
  const fetchMemberProviders = () => new Promise<void>((resolve) => setTimeout(resolve, 5000));
  const session = createSession({ ...helpers, fetchMemberProviders });
  void session.resume(undefined);
  await jest.advanceTimersByTimeAsync(5000);
  expect(enterShell).toHaveBeenCalled();
  expect(showDialog).not.toHaveBeenCalled();
  jest.useRealTimers();
});

it('lets nobody in whose profile comes after they have left', async () => {
  let answer = (_: Profile) => {};
  // Keeps the profile request open until the test calls answer.
  jest.mocked(getProfileByUserId).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const setCurrentProfile = jest.fn();
  const resumed = createSession({ ...helpers, setCurrentProfile }).resume(undefined);
  // Has to come after resume has started: resume reads currentUser first, and would otherwise use
  // up this answer and stop there. Now the check in takeSession, after the profile has come, gets
  // it.
  jest.mocked(currentUser).mockReturnValueOnce(undefined);
  answer(nora);
  await resumed;
  expect(setCurrentProfile).not.toHaveBeenCalled();
});

it('tells services the streak as it is now, not as it was when the device last read it', async () => {
  const streakOf = (dailyStreak: number) => ({ ...nora, userId: 'nora', stats: { dailyStreak } }) as Profile;
  const setUserProperty = jest.fn();
  const refreshProfile = async () => streakOf(1);
  await createSession({ ...helpers, setUserProperty, refreshProfile }).resume(streakOf(9));
  // The traits are sent in the background, after resume has resolved. The tick comes when the
  // promise callbacks that are queued by then have run.
  await new Promise(process.nextTick);
  const streaks = setUserProperty.mock.calls.filter(([{ name }]) => name === 'current_streak');
  expect(streaks.map(([{ value }]) => value)).toEqual(['1']);
});
