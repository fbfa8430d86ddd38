/*
 * Runs useRealMyList against a mocked backend and a hand-made profile, to pin down what the member
 * sees when the two disagree. The module variable savedItems plays the stored profile: the mocked
 * update writes it, and both the context value and the ref read it. Changing it draws nothing by
 * itself, so a test calls rerender after a change and then awaits an empty act, which lets pending
 * answers arrive. The value outlives a test, while the records in memory are dropped before each
 * one.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getFavoritesData } from '@/api/profile/favorites';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { useRealMyList } from './useRealMyList';

jest.mock('@/services/auth', () => {
  // The list lives inside the factory because jest hoists the mock above the imports, where
  // variables of the module don't exist yet.
  const listeners: (() => void)[] = [];
  return {
    currentUser: () => ({ uid: 'nora' }),
    onMemberChange: (forget: () => void) => listeners.push(forget),
    leave: () => listeners.forEach((forget) => forget()),
  };
});
const { leave } = jest.requireMock<{ leave: () => void }>('@/services/auth');
jest.mock('@/api/profile/favorites');
jest.mock('@/api/contentGroup');

/**
 * The answer holds for all later calls until it is replaced. With no ids the section is there but
 * its list is empty, which sends getOwnGroups to reading group by group.
 */
const saved = (...ids: string[]) =>
  jest
    .mocked(getFavoritesData)
    .mockResolvedValue([
      { key: 's', type: 'savedContentGroups', list: ids.map((id) => ({ id, title: id })) },
    ]);

let savedItems = ['a', 'b'];
/**
 * Resolving to undefined means success, as removeFromList negates the answer: undefined becomes
 * true, an error becomes false.
 */
const updateProfileSavedItems = jest.fn(async (next: string[]): Promise<ProjectError | undefined> => {
  savedItems = next;
  return undefined;
});
beforeEach(() => act(leave));

/**
 * A getter, so a read between two renders sees the newest savedItems. The currentProfile of the
 * context stays as it was when last drawn.
 */
const currentProfileRef = {
  get current() {
    return { id: 'nora', savedItems } as Profile;
  },
};

function Contexts({ children }: PropsWithChildren) {
  const currentProfile = { id: 'nora', savedItems } as Profile;
  return (
    <ProfileContext
      value={{
        ...profileDefaults,
        currentProfile,
        currentProfileRef,
        updateProfileSavedItems,
      }}
    >
      {children}
    </ProfileContext>
  );
}

it('drops a removed group at once, and for as long as the backend still lists it', async () => {
  // The answer has another order than the profile and names 'b' twice. The titles must still
  // follow savedItems, with one row for each id.
  saved('b', 'a', 'b');
  const { result, rerender } = renderHook(useRealMyList, { wrapper: Contexts });
  const titles = () => result.current.items.map(({ title }) => title);
  await act(async () => {});
  expect(titles()).toEqual(['a', 'b']);

  await act(() => result.current.removeFromList('b'));
  rerender({});
  expect(titles()).toEqual(['a']);
  // Gives a late answer, which would still list 'b', the chance to bring the row back.
  await act(async () => {});
  expect(titles()).toEqual(['a']);

  // Saved again, 'b' has to show in the very next render, before anything more is awaited.
  savedItems = ['a', 'b'];
  rerender({});
  expect(titles()).toEqual(['a', 'b']);
  await act(async () => {});
});

it('is there without a connection after a restart', async () => {
  saved('a', 'b');
  savedItems = ['a', 'b'];
  renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  // From here on the common list is empty and the single reads give errors, so the two items can't
  // come from a new answer.
  saved();
  jest.mocked(getContentGroupById.orError).mockResolvedValue(getProjectErrorForCode('generic'));
  // The answers in memory are gone, those on the device aren't.
  act(leave);
  const { result } = renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  expect(result.current).toMatchObject({ items: [{ title: 'a' }, { title: 'b' }], hasFailed: false });
});

it('keeps two out that were removed one right after the other', async () => {
  saved('a', 'b', 'c');
  savedItems = ['a', 'b', 'c'];
  const { result } = renderHook(useRealMyList, { wrapper: Contexts });
  await act(async () => {});
  // Taken once and used twice, with no render in between. The second call must start from ['b',
  // 'c'], not from the three ids last drawn, or 'a' would return.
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
  // With ['a'] nothing is missed, as 'a' is known from the first answer. With 'new' added, the
  // single reads yield just 'b': a partial answer, not an error, and still hasFailed must be true.
  for (const [items, isMissed] of [
    [['a'], false],
    [['a', 'b', 'new'], true],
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
  // Holds for one call and skips the usual body, so savedItems stays as it is. The second round of
  // the loop gets the normal update and true.
  updateProfileSavedItems.mockResolvedValueOnce(getProjectErrorForCode('generic'));
  for (const isTaken of [false, true])
    await act(async () => expect(await result.current.removeFromList('a')).toBe(isTaken));
});
