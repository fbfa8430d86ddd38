/*
 * These tests check what a screen gets from a shared source over several openings: held data, new
 * answers, failures, and a change of member. A queue of prepared answers feeds the source, and
 * each opening mounts the hook, lets its read end, and unmounts it. The source outlives the
 * openings within one test, so a later one starts from what an earlier one left.
 */
import { act, renderHook } from '@testing-library/react-native';

import { clock } from '@/utils/clock';
import { deviceEvent } from '@/utils/deviceEvent';
import { getProjectErrorForCode } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { createShared } from './createShared';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The event is first touched when a source is created, and by then it
 * exists.
 */
const mockLeft = deviceEvent('left');
jest.mock('@/services/auth', () => ({ onMemberChange: (forget: () => void) => mockLeft.listen(forget) }));

beforeAll(() => captureLog(() => {}));
// Tests move the clock ahead, and the next one must not start from there.
afterEach(() => clock.reset());

const failure = getProjectErrorForCode('generic');

function shared() {
  const answers: (string[] | typeof failure)[] = [];
  const read = jest.fn(async () => {
    // Once the queue is used up, a read gives an empty list.
    const answer = answers.shift() ?? [];
    return Array.isArray(answer) ? { data: answer } : answer;
  });
  const source = createShared<string[]>({
    read,
    isEmpty: (list) => !list.length,
    freshFor: () => 1000,
  });
  /** What a screen shows at first, and once its read has ended. */
  async function open() {
    const { result, unmount } = renderHook(() => source.useShared('key'));
    const seen = () => {
      const { data, isLoading, hasFailed } = result.current;
      // An empty list joins to '', which sets an empty answer apart from 'failed' and from
      // undefined.
      return isLoading ? 'loading' : hasFailed ? 'failed' : data?.join();
    };
    const first = seen();
    await act(async () => {});
    const last = seen();
    unmount();
    return [first, last];
  }
  return { read, answers, open };
}

it('opens on what is held, and reads again only what is no longer fresh', async () => {
  const { read, answers, open } = shared();
  answers.push(['a'], ['b']);
  expect(await open()).toEqual(['loading', 'a']);
  expect(await open()).toEqual(['a', 'a']);
  expect(read).toHaveBeenCalledTimes(1);
  // The data is now about 2000 ms old and counts as fresh for 1000, so the next opening shows 'a'
  // and reads 'b'.
  clock.set(Date.now() + 2000);
  expect(await open()).toEqual(['a', 'b']);
});

it.each([[[]], [failure]])('keeps data over %j, and asks again at the next showing', async (nothing) => {
  const { answers, open } = shared();
  answers.push(['a'], nothing, ['b']);
  await open();
  clock.set(Date.now() + 2000);
  // Neither answer renews the time of reading, so 'a' stays on show but is still too old, and the
  // third opening asks again.
  expect(await open()).toEqual(['a', 'a']);
  expect(await open()).toEqual(['a', 'b']);
});

it('tells a failure from an empty answer, and takes neither for fresh', async () => {
  const { answers, open } = shared();
  answers.push(failure, [], ['a']);
  expect(await open()).toEqual(['loading', 'failed']);
  expect((await open())[1]).toBe('');
  expect((await open())[1]).toBe('a');
});

it('leaves nothing of one member to the next, not even an answer that comes late', async () => {
  let answer = (_: { data: string }) => {};
  const source = createShared<string>({
    read: () => new Promise((resolve) => (answer = resolve)),
    isEmpty: () => false,
  });
  const load = (text: string) => {
    // The read begins within this call and sets `answer` at once, so the next line already answers
    // the right read.
    const loading = source.load('key');
    answer({ data: text });
    return loading;
  };
  await load('of nora');
  mockLeft.emit();
  expect(source.get('key')).toBeUndefined();
  const late = load('of nora');
  // The late answer is given, but the source hasn't gone on from its await yet. It then finds that
  // the member has changed, and drops it.
  mockLeft.emit();
  await late;
  expect(source.get('key')).toBeUndefined();
  expect(await load('of iris')).toBe('of iris');
});
