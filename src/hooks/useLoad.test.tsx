/*
 * Runs `useLoad` against real readers and plain functions, with the device and the member replaced
 * by events that the tests emit. Answers come from queues or from promises resolved by hand, so a
 * test decides what arrives first and what fails. The first tests follow a single screen through
 * late answers, failures and retries. The two groups at the end cover answers that are held for a
 * time, and answers that several screens share until a write or a change of member.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { changed } from '@/api/changes';
import { reader } from '@/api/reader';
import type { AppPresence } from '@/device/appState';
import type { Connection } from '@/device/network/types';
import { clock } from '@/utils/clock';
import type { DeviceEvent } from '@/utils/deviceEvent';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLoad } from './useLoad';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer functions only
 * when the name begins with `mock`. The real `deviceEvent` is therefore fetched in here and not
 * imported.
 */
function mockEvent(name: string) {
  return jest.requireActual<typeof import('@/utils/deviceEvent')>('@/utils/deviceEvent').deviceEvent(name);
}
jest.mock('@/device/network', () => {
  const connection = mockEvent('connection');
  return { getConnection: async () => ({ kind: 'wifi' }), watchConnection: connection.listen, connection };
});
jest.mock('@/device/appState', () => {
  const presence = mockEvent('presence');
  return { watchAppPresence: presence.listen, presence };
});
jest.mock('@/services/auth', () => {
  const left = mockEvent('left');
  return { currentUser: () => ({ uid: 'iris' }), onMemberChange: left.listen, left };
});
/**
 * These are the same event objects that the factories wired to the listeners, so an `emit` in a
 * test reaches the code that listens.
 */
const { connection } = jest.requireMock<{ connection: DeviceEvent<Connection> }>('@/device/network');
const { presence } = jest.requireMock<{ presence: DeviceEvent<AppPresence> }>('@/device/appState');
const { left } = jest.requireMock<{ left: DeviceEvent<void> }>('@/services/auth');

const failure = getProjectErrorForCode('generic');

it('drops an answer to an earlier key', async () => {
  const answers: Record<string, (data: string) => void> = {};
  const read = (key: string) => new Promise<string>((resolve) => (answers[key] = resolve));
  const { result, rerender } = renderHook(({ id }: { id: string }) => useLoad(id, () => read(id)), {
    initialProps: { id: 'a' },
  });
  // Both reads are open now. The answer for `b` comes first and the one for `a` after it, and the
  // late one must not replace it.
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
  // A retry after a failure shows `loading` at once, because `useLoad` reports `failed` only while
  // nothing is being fetched.
  expect(result.current.state).toBe('loading');
  await waitFor(() => expect(result.current).toMatchObject({ state: 'ready', data: [] }));
});

it('keeps the data that it holds when a new reading fails', async () => {
  const read = jest.fn<Promise<string | typeof failure>, []>().mockResolvedValueOnce('held');
  const { result } = renderHook(() => useLoad('a', read));
  await waitFor(() => expect(result.current.state).toBe('ready'));
  read.mockResolvedValueOnce(failure);
  await act(async () => result.current.retry());
  // The failed reading changes `reading` only; `state` follows the data that is still held.
  expect(result.current).toMatchObject({ state: 'ready', data: 'held' });
});

it('learns of the failure of a reader, and reads again once there is a connection', async () => {
  const answers = [failure, failure, ['note']];
  const ask = jest.fn(async (_lessonId: string) => answers.shift());
  const getNotes = reader('Failed', [], ask);
  const { result } = renderHook(() => useLoad('a', getNotes, 'a'));
  await waitFor(() => expect(result.current.state).toBe('failed'));
  // Five events may lead to two more reads, no more: the first fails again and the second brings
  // the note. A further read would show up as a fourth call of `ask`.
  for (const kind of ['none', 'wifi', 'wifi', 'none', 'wifi'] as const)
    await act(async () => connection.emit({ kind }));
  expect(result.current).toMatchObject({ state: 'ready', data: ['note'] });
  expect(ask.mock.calls).toEqual([['a'], ['a'], ['a']]);
});

it('reads what failed again when the member comes back, and leaves alone what is there', async () => {
  const ask = jest
    .fn(async (_: string): Promise<string | typeof failure> => 'there')
    .mockResolvedValueOnce(failure);
  const getNote = reader('Failed', '', ask);
  // With a reader the question is made from the arguments, so the equal keys don't make these two
  // share an answer. The single failure goes to the first one.
  const both = renderHook(() => [useLoad('a', getNote, 'a'), useLoad('a', getNote, 'b')]);
  await waitFor(() => expect(both.result.current).toMatchObject([{ state: 'failed' }, { state: 'ready' }]));
  for (const next of ['background', 'active'] as const) await act(async () => presence.emit(next));
  expect(both.result.current[0]).toMatchObject({ state: 'ready', data: 'there' });
  expect(ask.mock.calls).toEqual([['a'], ['b'], ['a']]);
});

it('holds the answer to a search no longer than somebody sees it', async () => {
  const search = reader('Failed', [], async (words: string) => [words], { isPassing: true });
  // The same words twice: if the first answer were still held, the second round would open as
  // `ready`.
  for (const words of ['sea', 'sea']) {
    const { result, unmount } = renderHook(() => useLoad(words, search, words));
    expect(result.current.state).toBe('loading');
    await waitFor(() => expect(result.current.data).toEqual([words]));
    unmount();
    // Lets a timer turn pass after the unmount, so that the answer can be dropped before the next
    // round.
    await act(() => new Promise((resolve) => setTimeout(resolve)));
  }
});

describe('what is kept for a while, and always has something in it', () => {
  // Each call makes its own queue, `ask` and reader. An empty list doesn't count as whole, and it
  // is also what `ask` gives once the queue has run out.
  function shared() {
    const answers: (string[] | typeof failure)[] = [];
    const ask = jest.fn(async () => answers.shift() ?? []);
    const read = reader('Failed', [], ask, { keptFor: 1000, isWhole: (list) => list.length > 0 });
    /** What a screen shows at first, and once its read has ended. */
    async function open() {
      const { result, unmount } = renderHook(() => useLoad('key', read));
      // An empty list joins to an empty string, which `??` lets through. So '' means ready with
      // nothing in it, while `loading` or `failed` means that there is no data.
      const seen = () => result.current.data?.join() ?? result.current.state;
      const first = seen();
      await act(async () => {});
      const last = seen();
      unmount();
      return [first, last];
    }
    return { ask, read, answers, open };
  }
  // The tests move the clock ahead, which would make answers look old in the next one.
  afterEach(() => clock.reset());

  it('opens on what is held, and reads again only what is no longer fresh', async () => {
    const { ask, read, answers, open } = shared();
    answers.push(['a'], ['b']);
    expect(await open()).toEqual(['loading', 'a']);
    expect(await open()).toEqual(['a', 'a']);
    // Called outside a screen, the reader gives the held answer too, without asking.
    expect(await read()).toEqual(['a']);
    expect(ask).toHaveBeenCalledTimes(1);
    // 2000 ms is past the 1000 of `keptFor`, so the next screen opens on `a` and then shows `b`.
    clock.set(Date.now() + 2000);
    expect(await open()).toEqual(['a', 'b']);
  });

  // Each inner array is one row of arguments: the first row passes an empty list, the second the
  // failure.
  it.each([[[]], [failure]])('keeps data over %j, and asks again at the next showing', async (nothing) => {
    const { answers, open } = shared();
    answers.push(['a'], nothing, ['b']);
    await open();
    clock.set(Date.now() + 2000);
    expect(await open()).toEqual(['a', 'a']);
    // The clock hasn't been moved again. Another read happens because the last one brought nothing
    // whole, so it didn't make `a` fresh.
    expect(await open()).toEqual(['a', 'b']);
  });

  it('tells a failure from an empty answer, and takes neither for fresh', async () => {
    const { answers, open } = shared();
    answers.push(failure, [], ['a']);
    expect(await open()).toEqual(['loading', 'failed']);
    expect((await open())[1]).toBe('');
    expect((await open())[1]).toBe('a');
  });

  it('reads what came in part again once there is a connection', async () => {
    const { read, answers } = shared();
    answers.push([], ['a']);
    const { result } = renderHook(() => useLoad('key', read));
    // The empty list has arrived by now. It is an answer and no failure, yet the connection must
    // still lead to a new read.
    await act(async () => {});
    for (const kind of ['none', 'wifi'] as const) await act(async () => connection.emit({ kind }));
    expect(result.current.data).toEqual(['a']);
  });
});

describe('two screens that show the same', () => {
  const stored = { notes: ['of nora'] };
  const ask = jest.fn(async (_lessonId: string) => stored.notes);
  // `of` ties the reader to the name that `changed` is called with. `ask` looks at `stored` when
  // it is called, so a test changes the backend by assigning `notes`.
  const getNotes = reader('Failed', [], ask, { of: ['notes'] });
  const open = () => renderHook(() => useLoad('a', getNotes, 'a')).result;

  it('share an answer, and follow a write that changes it', async () => {
    const [one, other] = [open(), open()];
    await act(async () => {});
    expect(ask).toHaveBeenCalledTimes(1);
    stored.notes = ['changed'];
    await act(async () => changed('notes'));
    expect([one.current.data, other.current.data]).toEqual([['changed'], ['changed']]);
    // A screen opened after the write begins with the new answer, without passing through
    // `loading`.
    expect(open().current).toMatchObject({ state: 'ready', data: ['changed'] });
    await act(async () => {});
  });

  it('read again what was on its way during the write', async () => {
    let answer = (_: string[]) => {};
    ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const { result } = renderHook(() => useLoad('b', getNotes, 'b'));
    // The write comes while the first read is open, so the answer to that read may be older than
    // the write.
    await act(async () => changed('notes'));
    await act(async () => answer(['of before']));
    // This value was left in `stored` by the test before, and comes from a second call of `ask`.
    expect(result.current.data).toEqual(['changed']);
  });

  it('show nothing of a member who has left, nor what was on its way to them', async () => {
    const screen = open();
    await act(async () => {});
    let answer = (_: string[]) => {};
    ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    // The retry uses up the promise that was set for one call, so the read for the next member
    // gets `stored.notes` again.
    act(() => screen.current.retry());
    stored.notes = ['of iris'];
    act(() => left.emit());
    // Checked before any answer is let through: the old notes must be gone at once, not only when
    // new ones arrive.
    expect([screen.current.state, screen.current.data]).toEqual(['loading', undefined]);
    await act(async () => answer(['late']));
    expect(screen.current.data).toEqual(['of iris']);
  });
});
