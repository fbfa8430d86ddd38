/*
 * Checks that the reflection list is shared between hooks, read again on a new day and forgotten
 * when the member leaves. The cloud function is replaced by one that passes on what ask returns,
 * so each test decides what arrives and when. The clock is moved by hand to reach the next day.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { executeCloudFunction } from '@/api';
import type { ReflectionListItem } from '@/api/journal/types';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { useReflectionList } from './useReflectionList';

jest.mock('@/api');
// Keeps the callbacks given to onMemberChange, so that leave can run them as a change of member
// would.
jest.mock('@/services/auth', () => {
  const listeners: (() => void)[] = [];
  return {
    currentUser: () => ({ uid: 'iris' }),
    onMemberChange: (forget: () => void) => listeners.push(forget),
    leave: () => listeners.forEach((forget) => forget()),
  };
});
const { leave } = jest.requireMock<{ leave: () => void }>('@/services/auth');

const ask = jest.fn<Promise<ReflectionListItem[]>, []>();
jest.mocked(executeCloudFunction).mockImplementation(async () => ({ data: { reflections: await ask() } }));
const item = (key: string): ReflectionListItem => ({ key, text: key, responses: [{ key: 'answer' }] });

/**
 * Mounts the hook anew under a profile. The empty async act lets answers that are ready arrive
 * before the result is looked at.
 */
const open = async () => {
  const currentProfile = { id: 'nora' } as Profile;
  const wrapper = ({ children }: PropsWithChildren) => (
    <ProfileContext value={{ ...profileDefaults, currentProfile }}>{children}</ProfileContext>
  );
  const screen = renderHook(() => useReflectionList(), { wrapper });
  await act(async () => {});
  return screen;
};
const keys = ({ result }: Awaited<ReturnType<typeof open>>) =>
  result.current.reflections.map(({ key }) => key);

// The list outlives a single hook, so leaving clears what the test before has read. Resetting ask
// also drops its call count and unused answers.
beforeEach(() => {
  ask.mockReset();
  ask.mockResolvedValue([item('one'), item('two')]);
  act(leave);
});
afterEach(() => clock.reset());

it("is read once a day, and keeps yesterday's until there is a new one", async () => {
  const first = await open();
  await open();
  expect(ask).toHaveBeenCalledTimes(1);

  clock.set(clock.now() + DAY_MS);
  // An empty answer doesn't replace yesterday's list, and the next mount asks again on the same
  // day.
  ask.mockResolvedValueOnce([]);
  expect(keys(await open())).toEqual(['one', 'two']);
  ask.mockResolvedValueOnce([item('three')]);
  expect(keys(await open())).toEqual(['three']);
  // The hook mounted first was not opened again, yet it shows the new list too.
  expect(keys(first)).toEqual(['three']);
});

it('shows nothing of another member, also when their list comes late', async () => {
  // Holds back the first answer until after the member has changed and the new list is there; only
  // then could the old one overwrite it.
  let answer: (items: ReflectionListItem[]) => void = () => {};
  ask.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await open();
  ask.mockResolvedValueOnce([item('mine')]);
  act(leave);
  const screen = await open();
  await act(async () => answer([item('theirs')]));
  expect(keys(screen)).toEqual(['mine']);
});
