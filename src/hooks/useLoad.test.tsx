import { act, renderHook, waitFor } from '@testing-library/react-native';

import { reader } from '@/api/reader';
import type { Connection } from '@/device/network/types';
import { deviceEvent } from '@/utils/deviceEvent';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLoad } from './useLoad';

const mockConnection = deviceEvent<Connection>('connection');
jest.mock('@/device/network', () => ({
  getConnection: async () => ({ kind: 'wifi' }),
  watchConnection: (listener: (connection: Connection) => void) => mockConnection.listen(listener),
}));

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
    await act(async () => mockConnection.emit({ kind }));
  expect(result.current).toMatchObject({ state: 'ready', data: ['note'] });
  expect(ask.mock.calls).toEqual([['a'], ['a'], ['a']]);
});
