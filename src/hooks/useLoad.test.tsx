import { act, renderHook, waitFor } from '@testing-library/react-native';

import { changed } from '@/api/changes';
import { reader } from '@/api/reader';
import type { Connection } from '@/device/network/types';
import type { DeviceEvent } from '@/utils/deviceEvent';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLoad } from './useLoad';

function mockEvent(name: string) {
  return jest.requireActual<typeof import('@/utils/deviceEvent')>('@/utils/deviceEvent').deviceEvent(name);
}
jest.mock('@/device/network', () => {
  const connection = mockEvent('connection');
  return { getConnection: async () => ({ kind: 'wifi' }), watchConnection: connection.listen, connection };
});
jest.mock('@/services/auth', () => {
  const left = mockEvent('left');
  return { currentUser: () => undefined, onMemberChange: left.listen, left };
});
const { connection } = jest.requireMock<{ connection: DeviceEvent<Connection> }>('@/device/network');
const { left } = jest.requireMock<{ left: DeviceEvent<void> }>('@/services/auth');

const failure = getProjectErrorForCode('generic');

it('drops an answer to an earlier key', async () => {
  const answers: Record<string, (data: string) => void> = {};
  const read = (key: string) => new Promise<string>((resolve) => (answers[key] = resolve));
  const { result, rerender } = renderHook(({ id }: { id: string }) => useLoad(id, () => read(id)), {
    initialProps: { id: 'a' },
  });
  rerender({ id: 'b' });
  await act(async () => answers.b('of b'));
  await act(async () => answers.a('of a'));
  expect(result.current).toMatchObject({ state: 'ready', data: 'of b' });
});

it('tells a failure from an empty answer, and tries again', async () => {
  const read = jest.fn<Promise<string[] | typeof failure>, []>().mockResolvedValueOnce(failure);
  const { result } = renderHook(() => useLoad('a', read));
  await waitFor(() => expect(result.current.state).toBe('failed'));
  read.mockResolvedValueOnce([]);
  act(() => result.current.retry());
  expect(result.current.state).toBe('loading');
  await waitFor(() => expect(result.current).toMatchObject({ state: 'ready', data: [] }));
});

it('keeps the data that it holds when a refresh fails', async () => {
  const read = jest.fn<Promise<string | typeof failure>, []>().mockResolvedValueOnce('held');
  const { result } = renderHook(() => useLoad('a', read));
  await waitFor(() => expect(result.current.state).toBe('ready'));
  read.mockResolvedValueOnce(failure);
  await act(async () => result.current.refresh());
  expect(result.current).toMatchObject({ state: 'ready', data: 'held' });
});

it('learns of the failure of a reader, and reads again once there is a connection', async () => {
  const answers = [failure, failure, ['note']];
  const ask = jest.fn(async (_lessonId: string) => answers.shift());
  const getNotes = reader('Failed', [], ask);
  const { result } = renderHook(() => useLoad('a', getNotes, 'a'));
  await waitFor(() => expect(result.current.state).toBe('failed'));
  for (const kind of ['none', 'wifi', 'wifi', 'none', 'wifi'] as const)
    await act(async () => connection.emit({ kind }));
  expect(result.current).toMatchObject({ state: 'ready', data: ['note'] });
  expect(ask.mock.calls).toEqual([['a'], ['a'], ['a']]);
});

describe('two screens that show the same', () => {
  const stored = { notes: ['of nora'] };
  const ask = jest.fn(async (_lessonId: string) => stored.notes);
  const getNotes = reader('Failed', [], ask, { of: ['notes'] });
  const open = () => renderHook(() => useLoad('a', getNotes, 'a')).result;

  it('share an answer, and follow a write that changes it', async () => {
    const [one, other] = [open(), open()];
    await act(async () => {});
    expect(ask).toHaveBeenCalledTimes(1);
    stored.notes = ['changed'];
    await act(async () => changed('notes'));
    expect([one.current.data, other.current.data]).toEqual([['changed'], ['changed']]);
    expect(open().current).toMatchObject({ state: 'ready', data: ['changed'] });
    await act(async () => {});
  });

  it('read again what was on its way during the write', async () => {
    let answer = (_: string[]) => {};
    ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const { result } = renderHook(() => useLoad('b', getNotes, 'b'));
    await act(async () => changed('notes'));
    await act(async () => answer(['of before']));
    expect(result.current.data).toEqual(['changed']);
  });

  it('show nothing of a member who has left, nor what was on its way to them', async () => {
    const screen = open();
    await act(async () => {});
    let answer = (_: string[]) => {};
    ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    act(() => screen.current.refresh());
    stored.notes = ['of iris'];
    act(() => left.emit());
    expect([screen.current.state, screen.current.data]).toEqual(['loading', undefined]);
    await act(async () => answer(['late']));
    expect(screen.current.data).toEqual(['of iris']);
  });
});
