/*
 * Runs the step hook inside real contexts with a mocked profile API, navigation and root state,
 * and checks what it stores, reports and tells the member. `storeAnswer` and its time limit are
 * not mocked, so the tests steer them through the result of `store`. Opening the hook already
 * makes one `store` call for the current step, so a result meant for an answer has to be queued
 * after `open()`.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { updateNewOnboardingField } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { AnalyticsContext, analyticsDefaults } from '@/contexts/AnalyticsContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { ToastContext, toastDefaults } from '@/contexts/ToastContext';
import { useOnboardingStep } from './useOnboardingStep';

jest.mock('@/api/profile', () => ({ updateNewOnboardingField: jest.fn(async () => true) }));
const mockNavigation = { isFocused: jest.fn(() => true), addListener: () => () => {} };
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));
/**
 * Jest lifts `jest.mock` above the other code and lets a factory use outer variables only if their
 * names begin with `mock`. This one is read at each `getRootState` call, so a test can change the
 * route in the middle.
 */
let mockStep = 'second';
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: { isReady: () => true, getRootState: () => ({ index: 0, routes: [{ key: mockStep }] }) },
}));

const store = jest.mocked(updateNewOnboardingField);
const sendEvent = jest.fn(async () => {});
const showToast = jest.fn();
let currentProfile: Profile | undefined;

/**
 * Reads `currentProfile` at render time, so a test sets the variable and then rerenders.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <ToastContext value={{ ...toastDefaults, showToast }}>
    <AnalyticsContext value={{ ...analyticsDefaults, sendEvent }}>
      <ProfileContext value={{ ...profileDefaults, currentProfile }}>{children}</ProfileContext>
    </AnalyticsContext>
  </ToastContext>
);

const step = { route: 'NewOnboardingV40Step2', screenName: 'identity', tag: '[STEP]' } as const;
const open = () => renderHook(() => useOnboardingStep(step), { wrapper });

beforeEach(() => {
  // Clears the recorded calls but keeps implementations: a lasting `mockReturnValue` outlives its
  // test, a used-up `Once` doesn't.
  jest.clearAllMocks();
  currentProfile = { id: 'sami' } as Profile;
});

it('remembers the step in front once the member is there, and never a covered one', () => {
  currentProfile = undefined;
  const { rerender } = open();
  expect(store).not.toHaveBeenCalled();
  currentProfile = { id: 'sami' } as Profile;
  rerender({});
  expect(store.mock.calls).toEqual([['sami', 'currentStep', 'NewOnboardingV40Step2']]);
  expect(sendEvent).toHaveBeenCalledWith(
    expect.objectContaining({ screen_name: 'identity', completed: 'false' }),
  );
  // The new campaign makes the effect run again, this time for a step that isn't focused, so the
  // count of calls must stay at 1.
  mockNavigation.isFocused.mockReturnValueOnce(false);
  currentProfile = { id: 'sami', targetCampaign: 'spring' } as Profile;
  rerender({});
  expect(store).toHaveBeenCalledTimes(1);
});

it('stays and says so when an answer is refused', async () => {
  const { result } = open();
  store.mockResolvedValueOnce(false);
  const navigate = jest.fn();
  await act(() =>
    result.current.goOn(async () => {
      await result.current.save('identity', 'investor');
      navigate();
    }),
  );
  expect(showToast).toHaveBeenCalledWith('Something went wrong. Please try again.');
  expect(navigate).not.toHaveBeenCalled();
  expect(result.current.isBusy).toBe(false);
});

it('leads nobody on who has gone back meanwhile', async () => {
  const { result } = open();
  let answer = (_: boolean) => {};
  // The promise hands over its `resolve` at once, so `answer` is usable before the hook asks for
  // it.
  store.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const navigate = jest.fn();
  await act(async () => {
    void result.current.goOn(async () => {
      await result.current.save('identity', 'investor');
      navigate();
    });
    // The route changes while the answer is still on its way. `save` then throws although the
    // answer was stored, and `goOn` shows no message because the step is no longer in front.
    mockStep = 'first';
    answer(true);
  });
  expect([navigate, showToast].map((call) => call.mock.calls)).toEqual([[], []]);
});

it('goes on after eight seconds without an answer, and takes one press at a time', async () => {
  jest.useFakeTimers();
  const { result } = open();
  // This write never settles, so only the limit in `storeAnswer` can end the wait. The fake clock
  // has to be in place before that timer starts.
  store.mockReturnValue(new Promise(() => {}));
  const navigate = jest.fn();
  const way = async () => {
    await result.current.save('identity', 'investor');
    navigate();
  };
  await act(async () => {
    void result.current.goOn(way);
    // Comes before any rerender, so the `isGoing` ref has to turn it away; the `isBusy` state
    // would be too late.
    void result.current.goOn(way);
  });
  expect(result.current.isBusy).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(navigate).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
