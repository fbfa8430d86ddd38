/*
 * Follows `useMyList` through a first load and a later change of the profile, with the requests
 * mocked so that the test decides when each half arrives.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getLessonsByIds } from '@/api/lessons';
import { getFavoritesData } from '@/api/profile/favorites';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { useMyList } from './useMyList';

jest.mock('@/services/auth', () => ({ currentUser: () => undefined, onMemberChange: () => {} }));
jest.mock('@/api/profile/favorites');
jest.mock('@/api/contentGroup');
// Only `orError` exists here, so a direct call of `getLessonsByIds` would throw.
jest.mock('@/api/lessons', () => ({ getLessonsByIds: { orError: jest.fn() } }));

it('shows nothing before both halves are there, and keeps them while more is read', async () => {
  let answer = (_list: Awaited<ReturnType<typeof getFavoritesData>>) => {};
  // The promise stays open until `answer` is called. Its executor runs at once, so `answer` is the
  // resolver before the hook renders.
  jest.mocked(getFavoritesData).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  jest
    .mocked(getLessonsByIds.orError)
    .mockImplementation(async (ids) => ids.map((id) => ({ id, title: id })) as never);
  const favorite = { linkedContentId: 'session', linkedContentTitle: '', createdAtDate: new Date(1) };
  // `Contexts` reads this variable on each render, so a new list followed by `rerender` acts as a
  // changed profile.
  let lessonFavorites = [favorite];
  const Contexts = ({ children }: PropsWithChildren) => {
    const currentProfile = { id: 'nora', savedItems: ['course'], lessonFavorites } as unknown as Profile;
    return <ProfileContext value={{ ...profileDefaults, currentProfile }}>{children}</ProfileContext>;
  };
  const { result, rerender } = renderHook(() => useMyList([]), { wrapper: Contexts });
  const titles = () => result.current.myList.map(({ title }) => title);

  // Lets the lessons settle while the groups are still pending. One half alone shows no titles and
  // still counts as loading.
  await act(async () => {});
  expect([titles(), result.current.myListLoad.isLoading]).toEqual([[], true]);
  await act(async () =>
    answer([{ key: 's', type: 'savedContentGroups', list: [{ id: 'course', title: 'course' }] }] as never),
  );
  expect(titles()).toEqual(['session', 'course']);

  lessonFavorites = [favorite, { ...favorite, linkedContentId: 'another' }];
  rerender({});
  // 'another' has been asked for but not answered, and the two earlier entries stay meanwhile. The
  // next `act` lets it arrive as the third.
  expect(titles()).toEqual(['session', 'course']);
  await act(async () => {});
  expect(titles()).toHaveLength(3);
});
