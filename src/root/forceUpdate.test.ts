/*
 * Runs the update check against a mocked backend and a clock set by hand: what a demand puts in
 * the store, and when a return to the application asks again.
 */
import { getForcedUpdate } from '@/api';
import { clock } from '@/utils/clock';
import { createForceUpdateCheck } from './forceUpdate';

jest.mock('@/api', () => ({ getForcedUpdate: jest.fn() }));
const answer = jest.mocked(getForcedUpdate);
const MINUTE = 60_000;

// The tests count calls, so those of an earlier test must not remain.
beforeEach(() => jest.clearAllMocks());
afterEach(() => clock.reset());

test('a demanded update takes the place of every screen, in our words where the backend has none', async () => {
  // The empty `cta` stands for words that the backend lacks.
  answer.mockResolvedValue({ forceUpdate: true, title: 'Time to move', cta: '' });
  const { check, store } = createForceUpdateCheck();
  await check();
  expect(store.get().demanded).toMatchObject({ title: 'Time to move', cta: 'Update app' });
});

// Both counts include the first check: with a title 1 call after ten minutes and 2 after 31,
// without one 2 and then 3.
test.each([
  ['a titled answer puts the next question off for half an hour', 'Soon', [1, 2]],
  ['an answer without a title does not', '', [2, 3]],
])('%s', async (_, title, [after10, after31]) => {
  answer.mockResolvedValue({ forceUpdate: false, title });
  const start = clock.now();
  const { check, checkAgain, store } = createForceUpdateCheck();
  await check();
  clock.set(start + 10 * MINUTE);
  await checkAgain();
  expect(answer).toHaveBeenCalledTimes(after10);
  clock.set(start + 31 * MINUTE);
  await checkAgain();
  expect(answer).toHaveBeenCalledTimes(after31);
  expect(store.get().demanded).toBeUndefined();
});
