/*
 * Runs createLevels against a mocked backend and fake timers. Each test starts with a signed-in
 * member whose first load is over, at level 2 with nothing done. Tests that hold back an answer
 * keep its resolve function and call it later, to see what a late answer does to the store.
 */
import { getLevelState, reportLevelEvent } from '@/api/levels';
import type { LevelState } from '@/api/levels/types';
import { getProjectErrorForCode } from '@/utils/errors';
import { createLevels } from './createLevels';

jest.mock('@/api/levels');
const fetchState = jest.mocked(getLevelState.orError);
const send = jest.mocked(reportLevelEvent);

/**
 * 'poll' belongs to a level below the one in stateWith, so reporting it sends nothing.
 */
const ladder = [
  { level: 1, requirements: [{ key: 'poll' }] },
  { level: 2, requirements: [{ key: 'call' }, { key: 'scrollend' }] },
];
const stateWith = (...done: string[]): LevelState => ({
  level: 2,
  levels: ladder,
  requirements: ladder[1].requirements.map(({ key }) => ({
    key,
    label: key,
    done: done.includes(key),
    prog: done.includes(key) ? 'Done' : '0 / 1',
  })),
});
const done = () =>
  levels.store
    .get()
    .state?.requirements.filter((requirement) => requirement.done)
    .map(({ key }) => key);

let levels: ReturnType<typeof createLevels>;
/**
 * Lets waiting promises finish without moving the clock, so a delayed refresh stays pending.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  jest.useFakeTimers();
  // This also removes the mocks' implementations, so fetchState needs its default again before the
  // first load.
  jest.resetAllMocks();
  fetchState.mockImplementation(async () => stateWith());
  levels = createLevels();
  levels.setMember('nora');
  await settle();
});
afterEach(() => jest.useRealTimers());

it('shows a reported requirement as done and pulses once, whatever arrives meanwhile', async () => {
  let answer: (state: LevelState) => void = () => {};
  send.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  levels.operations.report('scrollend');
  levels.operations.report('scrollend');
  levels.operations.report('poll');
  // The second 'scrollend' is ignored because the key is still queued, and 'poll' because its
  // level is passed. So there is one pulse.
  expect([done(), levels.store.get().pulseKey]).toEqual([['scrollend'], 1]);
  // The fetched state has nothing done, but keys still in the queue are laid over it as done. The
  // result equals the held state, so there is no second pulse.
  await levels.operations.refresh();
  expect(done()).toEqual(['scrollend']);

  // Older than the fetch that was applied.
  answer(stateWith('call', 'scrollend'));
  await settle();
  expect([done(), levels.store.get().pulseKey]).toEqual([['scrollend'], 1]);
  expect(send.mock.calls).toEqual([['scrollend']]);
});

// Both keys show as done at first. The refusal takes 'call' out of the queue, so the fetch that
// follows shows it as open again, while 'scrollend' is still queued and stays done.
it('fetches the state after a refused event, before the next one goes out', async () => {
  const order: string[] = [];
  fetchState.mockImplementation(async () => {
    order.push('fetch');
    return stateWith();
  });
  send.mockImplementation(async (key) => {
    order.push(key);
    return key === 'call' ? getProjectErrorForCode('level_event_rejected') : stateWith('scrollend');
  });
  levels.operations.report('call');
  levels.operations.report('scrollend');
  await settle();
  expect(order).toEqual(['call', 'fetch', 'scrollend']);
  expect(done()).toEqual(['scrollend']);
});

// There are seven chances to send: the report itself and six returns to the front. Offline tries
// aren't counted, so all seven are used. Other failures are counted, and the fifth drops the key,
// which leaves nothing for the last two.
it.each([
  ['has no connection', { ...getProjectErrorForCode('cloudFunction'), kind: 'offline' as const }, 7],
  ['keeps failing', { ...getProjectErrorForCode('cloudFunction'), kind: 'failed' as const }, 5],
])('tries again when the backend %s', async (_, error, times) => {
  send.mockResolvedValue(error);
  levels.operations.report('call');
  for (let load = 0; load < 6; load += 1) {
    await settle();
    levels.comeBack();
  }
  await settle();
  expect(send).toHaveBeenCalledTimes(times);
});

it('fetches once for several events, and not again for a drawer just after', async () => {
  fetchState.mockClear();
  // Does nothing: with no delay, a level read within the last 3000 ms is recent enough, and the
  // first load has only just ended.
  levels.operations.refreshSoon(0);
  levels.operations.refreshSoon();
  await jest.advanceTimersByTimeAsync(1000);
  // Starts the delay of 1500 ms anew, so the fetch comes 2500 ms after the first call, not 1500.
  levels.operations.refreshSoon();
  await jest.advanceTimersByTimeAsync(1499);
  expect(fetchState).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(fetchState).toHaveBeenCalledTimes(1);
});

it('leaves nothing of one member to the next', async () => {
  let answer: (state: LevelState) => void = () => {};
  send.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  levels.operations.report('call');
  fetchState.mockResolvedValue(stateWith('scrollend'));
  levels.setMember('iris');
  expect(levels.store.get()).toEqual({ state: undefined, isLoaded: false, pulseKey: 0 });
  await settle();
  // This answers the request of 'nora', who is no longer the member, so it is thrown away.
  answer(stateWith('call'));
  await settle();
  expect(done()).toEqual(['scrollend']);
  // The same key goes out a second time, which shows that neither the queue nor the running send
  // of the first member holds up the next.
  levels.operations.report('call');
  expect(send).toHaveBeenCalledTimes(2);

  // With nobody signed in there is nothing to fetch, yet isLoaded becomes true, so that nobody
  // waits for a level.
  levels.setMember(undefined);
  await settle();
  expect(levels.store.get()).toEqual({ state: undefined, isLoaded: true, pulseKey: 0 });
});
