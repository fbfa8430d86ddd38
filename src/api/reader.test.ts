/*
 * Checks how readers share, keep and forget their answers. The bare import of `./answers` matters:
 * it puts the real sharing in place, without which each call would ask the backend. The clock is
 * moved to let answers grow old, and a mocked sign-in service plays the member who leaves.
 */
import { clock } from '@/utils/clock';
import { MINUTE_MS } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import './answers';
import { reader } from './reader';

// Collects what modules register for a change of member, so that `leave` can run all of it at
// once.
jest.mock('@/services/auth', () => {
  const listeners: ((memberId: string) => void)[] = [];
  return {
    currentUser: () => ({ uid: 'nora' }),
    onMemberChange: (forget: () => void) => listeners.push(forget),
    leave: () => listeners.forEach((forget) => forget('nora')),
  };
});
const { leave } = jest.requireMock<{ leave: () => void }>('@/services/auth');

beforeAll(() => captureLog(() => {}));
afterEach(() => clock.reset());

const failure = getProjectErrorForCode('generic');

/**
 * Each call makes a new reader with an id of its own, so answers held in one test don't serve
 * another.
 */
function kept() {
  const ask = jest.fn(async (id: string, _told?: () => void): Promise<string[] | typeof failure> => [id]);
  return { ask, read: reader('Failed', [], ask, { keptFor: MINUTE_MS }) };
}

it('shares a request and its answer, for a while and by arguments', async () => {
  const { ask, read } = kept();
  // Three calls make two requests, as the plain read and `orError` share the one for "a".
  await Promise.all([read('a'), read.orError('a'), read('b')]);
  await read('a');
  expect(ask.mock.calls).toEqual([['a'], ['b']]);
  clock.set(Date.now() + MINUTE_MS + 1000);
  await read('a');
  expect(ask).toHaveBeenCalledTimes(3);
});

it.each([
  ['an error', async () => failure],
  ['a failure', () => Promise.reject(new Error('down'))],
  ['nothing', async () => []],
])('does not keep %s', async (_, answer) => {
  const { ask, read } = kept();
  ask.mockImplementationOnce(answer);
  expect(await read('a')).toEqual([]);
  // Asking again reaches the backend, which now answers properly.
  expect(await read('a')).toEqual(['a']);
});

it('keeps nothing for the next member, and nothing from whoever wants to be called back', async () => {
  const { ask, read } = kept();
  await read('a');
  leave();
  await read('a');
  // The answer for "a" is held by now, yet a function among the arguments leads to a third
  // request.
  await read('a', () => {});
  expect(ask).toHaveBeenCalledTimes(3);
});

it('keeps the last answer on the device, with its dates, until the member leaves', async () => {
  const note = { text: 'One', createdAtDate: new Date(5) };
  const ask = jest.fn(async (_limit: number): Promise<(typeof note)[] | typeof failure> => [note]);
  const read = reader('Failed', [], ask, { lastAs: 'notes' });
  expect(read.last?.(3)).toBeUndefined();
  await read(3);
  ask.mockResolvedValueOnce(failure);
  await read(3);
  // A second reader finds the answer, because it is kept by name and not by reader. The failure in
  // between did not replace it.
  expect(reader('Failed', [], ask, { lastAs: 'notes' }).last?.(3)).toEqual([note]);
  leave();
  expect(read.last?.(3)).toBeUndefined();
});
