/*
 * Tests the review request from the rule to the store. The first table checks
 * shouldShowAppStoreReviewModal alone; the other tests render the hook together with its modal,
 * press the buttons as a member would, and compare the calls to the store and the analytics events
 * in order. The clock is fixed before each test, and the profile update and the store are mocked.
 */
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { updateProfileAppStoreReview } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { AnalyticsContext, analyticsDefaults } from '@/contexts/AnalyticsContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { storeReview } from '@/device/review';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { AppStoreReviewModal } from './AppStoreReviewModal';
import { shouldShowAppStoreReviewModal } from './shouldShowAppStoreReviewModal';
import { useAppStoreReview } from './useAppStoreReview';

jest.mock('@/api/profile');
// The factory lists the three functions that the hook calls, so no real store prompt or page can
// open.
jest.mock('@/device/review', () => ({
  storeReview: { isAvailable: jest.fn(), ask: jest.fn(), openPage: jest.fn() },
}));

const now = new Date(2027, 2, 19).getTime();
// Clearing the recorded calls keeps the tests independent: the last one expects that isAvailable
// wasn't called, though earlier ones did call it.
beforeEach(() => {
  jest.clearAllMocks();
  clock.set(now);
});
afterAll(clock.reset);

// The rows sit on both sides of each limit: 30 days is just enough and 29 is not, while a count of
// 3 refuses even after 300 days. The first row has no record at all, as for a member who was never
// asked.
it.each([
  [undefined, undefined, true],
  [2, 31, true],
  [2, 30, true],
  [1, 29, false],
  [3, 300, false],
])('asked %s times, last %s days ago: asks again %s', (count, days, expected) => {
  // Only toMillis is imitated, since the rule reads nothing else from the timestamp.
  const lastPromptAt = { toMillis: () => now - (days ?? 0) * DAY_MS };
  const appStoreReview = count === undefined ? undefined : { count, lastPromptAt };
  expect(shouldShowAppStoreReviewModal({ appStoreReview })).toBe(expected);
});

/**
 * The smallest owner of the hook: a text that triggers the check, and the modal wired to the
 * hook's state and handlers.
 */
function Reactions() {
  const { showReviewModal, checkAndShowReviewModal, handleClose, handleReview } = useAppStoreReview();
  return (
    <>
      <Text onPress={checkAndShowReviewModal}>Like</Text>
      <AppStoreReviewModal visible={showReviewModal} onClose={handleClose} onReview={handleReview} />
    </>
  );
}

/**
 * Renders with a profile that has just an id, so there is no earlier prompt and the modal opens.
 * The returned array keeps filling after the return, which lets a test press more buttons and then
 * check all events.
 */
async function likeALesson() {
  const sent: string[] = [];
  const analytics = {
    ...analyticsDefaults,
    sendEvent: async ({ name }: { name: string }) => void sent.push(name),
  };
  const profile = { ...profileDefaults, currentProfile: { id: 'nora' } as Profile };
  render(<Reactions />, {
    wrapper: ({ children }: PropsWithChildren) => (
      <AnalyticsContext value={analytics}>
        <ProfileContext value={profile}>{children}</ProfileContext>
      </AnalyticsContext>
    ),
  });
  // The async act lets the awaited update and refresh finish, so the view event is in the list
  // before the next press.
  await act(async () => fireEvent.press(screen.getByText('Like')));
  return sent;
}

it.each([
  ['the store’s prompt', true],
  ['the store’s page', false],
])('leads to %s', async (_, isAvailable) => {
  jest.mocked(storeReview.isAvailable).mockResolvedValue(isAvailable);
  const sent = await likeALesson();
  // No earlier record means 0 + 1, hence a count of 1.
  expect(updateProfileAppStoreReview).toHaveBeenCalledWith('nora', {
    count: 1,
    lastPromptAt: expect.any(Date),
  });
  await act(async () => fireEvent.press(screen.getByText('Leave a Review')));
  expect(screen.queryByText('Leave a Review')).toBeNull();
  expect([storeReview.ask, storeReview.openPage].map((call) => jest.mocked(call).mock.calls.length)).toEqual(
    isAvailable ? [1, 0] : [0, 1],
  );
  // The event for the native prompt belongs only to the branch that asks the store; opening the
  // page sends none.
  expect(sent).toEqual([
    'review_pre_prompt_view',
    'review_pre_prompt_accepted',
    ...(isAvailable ? ['native_review_prompt_triggered'] : []),
  ]);
});

it('leaves who declines alone', async () => {
  const sent = await likeALesson();
  await act(async () => fireEvent.press(screen.getByText('Maybe Later')));
  expect(screen.queryByText('Maybe Later')).toBeNull();
  expect(sent).toEqual(['review_pre_prompt_view', 'review_pre_prompt_dismissed']);
  expect(storeReview.isAvailable).not.toHaveBeenCalled();
});
