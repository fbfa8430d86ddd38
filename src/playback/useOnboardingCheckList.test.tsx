/*
 * Runs the checklist hook with a prepared profile, tab data and analytics, while navigation, the
 * network calls and the player are mocked. The tests look at three effects: which items are sent
 * as ticked, which events go out, and which step is left in storage. Whether the member is still
 * on the same screen is played by changing `mockScreen` between the call and its answer.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { completeChecklistItem } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { AnalyticsContext, analyticsDefaults } from '@/contexts/AnalyticsContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { TabsDataContext, tabsDataDefaults } from '@/contexts/TabsDataContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { useOnboardingCheckList } from './useOnboardingCheckList';

jest.mock('@/api/profile');
/**
 * Jest lifts `jest.mock` above the other statements and lets its factories use outer variables
 * whose names start with `mock`. The arrow function around the call puts off reading the variable
 * until it is used.
 */
const mockGoBack = jest.fn();
/**
 * The key of the only root route; a test that changes it makes the member appear to have gone
 * elsewhere.
 */
let mockScreen = 'sheet';
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ index: 0, routes: [{ key: mockScreen }] }),
    goBack: () => mockGoBack(),
  },
}));
jest.mock('@/api/contentGroup', () => ({
  getCollectionsByIds: { orError: jest.fn(async () => [{ id: 'experts', itemIds: ['film'] }]) },
}));
jest.mock('@/api/lessons', () => ({ getLessonById: jest.fn(async () => ({ id: 'film' })) }));
const mockInitializePlayer = jest.fn();
jest.mock('./usePlayerNavigation', () => ({
  usePlayerNavigation: () => ({ initializePlayer: mockInitializePlayer }),
}));

/**
 * One item is done and three are open, so the hook does not treat this checklist as finished.
 */
const open = { goalSet: true, jurnalEntry: false, expertVideoViewed: false, dailySessionViewed: false };
const sent: string[] = [];

/**
 * Without an argument the profile has no checklist. The state and the ref hold the same profile,
 * since the hook reads both.
 */
function checklistOf(onboardingChecklist?: Profile['onboardingChecklist']) {
  const currentProfile = { id: 'lena', onboardingChecklist } as Profile;
  const group = { data: [{ id: 'today' }] };
  const tabsData = { tabs: {}, todaysPicks: { type: 'todaysPicks', key: 't', list: [group] } } as never;
  const analytics = {
    ...analyticsDefaults,
    sendEvent: async ({ name }: { name: string }) => void sent.push(name),
  };
  const profile = { ...profileDefaults, currentProfile, currentProfileRef: { current: currentProfile } };
  return renderHook(useOnboardingCheckList, {
    wrapper: ({ children }: PropsWithChildren) => (
      <AnalyticsContext value={analytics}>
        <ProfileContext value={profile}>
          <TabsDataContext value={{ ...tabsDataDefaults, tabsData }}>{children}</TabsDataContext>
        </ProfileContext>
      </AnalyticsContext>
    ),
  }).result.current;
}

beforeEach(() => {
  // Empties the array in place, because the analytics stub pushes to this very array.
  sent.splice(0);
  jest.clearAllMocks();
});

it.each([
  [true, [['lena', 'dailySessionViewed']]],
  [false, []],
])('a player that opened (%s) ticks the daily session', async (hasOpened, ticked) => {
  mockInitializePlayer.mockResolvedValue(hasOpened);
  const { navigateToDailySession } = checklistOf(open);
  // The tick is not awaited by the hook itself, but its call is made before the returned promise
  // resolves, so the mock has already recorded it.
  await act(async () => void (await navigateToDailySession()));
  expect(jest.mocked(completeChecklistItem).mock.calls).toEqual(ticked);
});

it.each([
  ['sheet', 1],
  ['library', 0],
])('the expert’s video opens for who waits in the %s (%d)', async (screen, opened) => {
  mockInitializePlayer.mockResolvedValue(false);
  mockScreen = 'sheet';
  // The call is made on the sheet, and the screen changes before its answer is awaited. With
  // 'library' neither the sheet is closed nor a player opened, so both counts are 0.
  const opening = checklistOf(open).navigateToExpertCollection();
  mockScreen = screen;
  await act(async () => void (await opening));
  expect([mockGoBack, mockInitializePlayer].map((call) => call.mock.calls.length)).toEqual([opened, opened]);
});

it('says nothing of an item that could not be ticked, and remembers it once it was', async () => {
  const checklist = checklistOf(open);
  const { updateChecklistItem, getOnboardingChecklistCompletedStep } = checklist;
  // The note is kept in storage rather than in the hook, so it is cleared before anything is
  // compared.
  await checklist.clearOnboardingChecklistCompletedStep();
  // The failure is a resolved error value, not a rejection. It holds for one call, so the second
  // update of the same item succeeds.
  jest.mocked(completeChecklistItem).mockResolvedValueOnce(getProjectErrorForCode('generic'));
  await updateChecklistItem('jurnalEntry');
  expect([sent, await getOnboardingChecklistCompletedStep()]).toEqual([[], undefined]);
  await updateChecklistItem('jurnalEntry');
  expect([sent, await getOnboardingChecklistCompletedStep()]).toEqual([
    ['onboarding_action_completed'],
    'jurnalEntry',
  ]);
});

it('leaves members without a checklist, or with a finished one, alone', async () => {
  await checklistOf().updateChecklistItem('jurnalEntry');
  // All values present are true, which makes this a finished checklist though it has only one key.
  await checklistOf({ goalSet: true }).updateChecklistItem('goalSet');
  expect(completeChecklistItem).not.toHaveBeenCalled();
});
