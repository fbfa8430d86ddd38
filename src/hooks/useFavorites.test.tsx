/*
 * Checks that adding a favourite updates the list, the toast and the score together, or none of
 * them. The profile lives in a ref that the mocked update rewrites, much as a provider would, so a
 * second call can see what the first one stored.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { addLessonActionScore } from '@/api/lessonScoring';
import type { LessonFavorite, Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { ToastContext, toastDefaults } from '@/contexts/ToastContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { useFavorites } from './useFavorites';

jest.mock('@/api/lessonScoring');

const showToast = jest.fn();
const currentProfileRef: { current?: Profile } = {};
/**
 * The body has no `await`, so the ref holds the new list as soon as the function is called, before
 * its promise resolves. `undefined` stands for success and an error is returned, not thrown.
 */
const updateFavoritesList = jest.fn(async (lessonFavorites: LessonFavorite[]) => {
  currentProfileRef.current = { ...currentProfileRef.current!, lessonFavorites };
  return undefined as ReturnType<typeof getProjectErrorForCode> | undefined;
});

function Contexts({ children }: PropsWithChildren) {
  return (
    <ToastContext value={{ ...toastDefaults, showToast }}>
      <ProfileContext value={{ ...profileDefaults, currentProfileRef, updateFavoritesList }}>
        {children}
      </ProfileContext>
    </ToastContext>
  );
}
const favorites = () => renderHook(useFavorites, { wrapper: Contexts }).result.current;
const calm = { linkedContentId: 'l', linkedContentTitle: 'Calm' };

beforeEach(() => {
  // This clears the recorded calls but keeps the implementation of `updateFavoritesList`.
  jest.clearAllMocks();
  currentProfileRef.current = { id: 'nora', lessonFavorites: [] as LessonFavorite[] } as Profile;
});

it('adds a lesson once, also by two taps in a row', async () => {
  const { addToFavorites } = favorites();
  // Both calls come from the same render and start before either has resolved, so a list
  // remembered from that render would let the second one through.
  await act(() => Promise.all([addToFavorites(calm), addToFavorites(calm)]));
  expect(updateFavoritesList).toHaveBeenCalledTimes(1);
  expect(showToast.mock.calls).toEqual([['Saved to your list']]);
  expect(addLessonActionScore).toHaveBeenCalledWith({ userId: 'nora', lessonId: 'l', action: 'addFavorite' });
});

it('does not call a refused lesson saved', async () => {
  // Replaces the update for one call, which leaves the ref untouched and answers with an error.
  updateFavoritesList.mockResolvedValueOnce(getProjectErrorForCode('generic'));
  const { addToFavorites } = favorites();
  await act(() => addToFavorites(calm));
  expect(showToast).not.toHaveBeenCalled();
  expect(addLessonActionScore).not.toHaveBeenCalled();
});

it('takes no lesson without a title', async () => {
  const { addToFavorites } = favorites();
  await act(() => addToFavorites({ ...calm, linkedContentTitle: '' }));
  expect(updateFavoritesList).not.toHaveBeenCalled();
});
