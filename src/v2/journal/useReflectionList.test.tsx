import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getReflectionList, getReflectionReplyCount } from '@/api/journal';
import type { ReflectionListItem } from '@/api/journal/types';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { useReflectionList } from './useReflectionList';

jest.mock('@/api/journal', () => {
  const reader = () => Object.assign(jest.fn(), { orError: jest.fn() });
  return { getReflectionList: reader(), getReflectionReplyCount: reader() };
});
jest.mock('@/api/journal/days', () => ({ markReflectionQuestionsAsSeen: jest.fn() }));

const ask = jest.mocked(getReflectionList.orError);
const item = (key: string): ReflectionListItem => ({ key, text: key, responses: [{ key: 'answer' }] });

let memberId = '';
const open = async () => {
  const currentProfile = { id: memberId } as Profile;
  const wrapper = ({ children }: PropsWithChildren) => (
    <ProfileContext value={{ ...profileDefaults, currentProfile }}>{children}</ProfileContext>
  );
  const screen = renderHook(() => useReflectionList(), { wrapper });
  const first = screen.result.current;
  await act(async () => {});
  return { ...screen, first };
};
const keys = ({ result }: Awaited<ReturnType<typeof open>>) =>
  result.current.reflections.map(({ key }) => key);

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset();
  ask.mockResolvedValue([item('one'), item('two')]);
  // The list lives as long as the application: each test is another member's.
  memberId += 'x';
});
afterEach(() => {
  jest.useRealTimers();
  clock.reset();
});

it('shows an answer on every screen at once, and how many answered soon after', async () => {
  const [tab, feed] = [await open(), await open()];
  expect(feed.first.isLoading).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);

  jest.mocked(getReflectionReplyCount.orError).mockResolvedValue(8);
  act(() => void tab.result.current.submit('two', 'Always'));
  expect(feed.result.current.reflections[1]).toMatchObject({ savedAnswer: 'Always' });
  tab.unmount();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(feed.result.current.reflections[1]).toMatchObject({ savedAnswer: 'Always', replyCount: 8 });
});

it("keeps yesterday's list until there is a new one", async () => {
  await open();
  clock.set(clock.now() + DAY_MS);
  ask.mockResolvedValueOnce([]);
  const second = await open();
  expect(second.first.isLoading).toBe(true);
  expect(keys(second)).toEqual(['one', 'two']);
  ask.mockResolvedValueOnce([item('three')]);
  expect(keys(await open())).toEqual(['three']);
  expect(keys(second)).toEqual(['three']);
});

it('keeps an answer that was given while the new list was on its way', async () => {
  await open();
  clock.set(clock.now() + DAY_MS);
  let answer: (items: ReflectionListItem[]) => void = () => {};
  ask.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const { result } = await open();
  await act(async () => void result.current.submit('two', 'Always'));
  await act(async () => answer([item('one'), item('two')]));
  expect(result.current.reflections).toMatchObject([{ key: 'one' }, { key: 'two', savedAnswer: 'Always' }]);
});

it('shows nothing of another member, also when their list comes late', async () => {
  let answer: (items: ReflectionListItem[]) => void = () => {};
  ask.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await open();
  memberId += '-next';
  ask.mockResolvedValueOnce([item('mine')]);
  const screen = await open();
  await act(async () => answer([item('theirs')]));
  expect(keys(screen)).toEqual(['mine']);
});
