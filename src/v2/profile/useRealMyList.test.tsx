import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getFavoritesData } from '@/api/profile/favorites';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { useRealMyList } from './useRealMyList';

jest.mock('@/api/profile/favorites');
jest.mock('@/api/contentGroup');

const saved = (...ids: string[]) =>
  jest
    .mocked(getFavoritesData)
    .mockResolvedValue([
      { key: 's', type: 'savedContentGroups', list: ids.map((id) => ({ id, title: id })) },
    ]);

let savedItems = ['a', 'b'];
let profileId = 'nora';
const updateProfileSavedItems = jest.fn(async (next: string[]): Promise<ProjectError | undefined> => {
  savedItems = next;
  return undefined;
});
function Contexts({ children }: PropsWithChildren) {
  const currentProfile = { id: profileId, savedItems } as Profile;
  return (
    <ProfileContext
      value={{
        ...profileDefaults,
        currentProfile,
        currentProfileRef: {
          get current() {
            return { ...currentProfile, savedItems };
          },
        },
        updateProfileSavedItems,
      }}
    >
      {children}
    </ProfileContext>
  );
}

it('drops a removed group at once, and for as long as the backend still lists it', async () => {
  saved('b', 'a', 'b');
  const { result, rerender } = renderHook(useRealMyList, { wrapper: Contexts });
  const titles = () => result.current.items.map(({ title }) => title);
  await act(async () => {});
  expect(titles()).toEqual(['b', 'a']);

  await act(() => result.current.removeFromList('b'));
  rerender({});
  expect(titles()).toEqual(['a']);
  await act(async () => {});
  expect(titles()).toEqual(['a']);

  savedItems = ['a', 'b'];
  rerender({});
  expect(titles()).toEqual(['b', 'a']);
  await act(async () => {});

  profileId = 'felix';
  rerender({});
  expect(titles()).toEqual([]);
  await act(async () => {});
});

it('keeps two out that were removed one right after the other', async () => {
  saved('a', 'b', 'c');
  savedItems = ['a', 'b', 'c'];
  const { result } = renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  const { removeFromList } = result.current;
  await act(async () => {
    await removeFromList('a');
    await removeFromList('b');
  });
  expect(savedItems).toEqual(['c']);
});

it('says so when what was saved since could not be read, and only then', async () => {
  saved('a', 'b');
  savedItems = ['a', 'b'];
  const { result, rerender } = renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  // Without a connection some groups are known from the downloads.
  jest.mocked(getFavoritesData).mockResolvedValue([]);
  jest
    .mocked(getContentGroupById.orError)
    .mockImplementation(async (id) =>
      id === 'b' ? ({ id, title: id } as ContentGroup) : getProjectErrorForCode('generic'),
    );
  for (const [items, isMissed] of [
    [['a'], false],
    [['a', 'b', 'c'], true],
  ] as const) {
    savedItems = [...items];
    rerender({});
    await act(async () => {});
    expect(result.current.hasFailed).toBe(isMissed);
    expect(result.current.items.map(({ title }) => title)).toContain('a');
  }
});

it('says whether a removal was taken', async () => {
  saved('a');
  const { result } = renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  updateProfileSavedItems.mockResolvedValueOnce(getProjectErrorForCode('generic'));
  for (const isTaken of [false, true])
    await act(async () => expect(await result.current.removeFromList('a')).toBe(isTaken));
});
