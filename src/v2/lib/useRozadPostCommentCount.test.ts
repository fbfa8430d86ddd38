/*
 * Checks the batching and caching of loadServerCount, with the backend call mocked and the clock
 * moved by hand.
 */
import { getRozadPostStats } from '@/api/rozad';
import { clock } from '@/utils/clock';
import { loadServerCount } from './useRozadPostCommentCount';

jest.mock('@/api/rozad', () => ({ getRozadPostStats: jest.fn() }));
jest.mock('@/services/auth', () => ({ currentUser: () => ({ uid: 'nora' }), onMemberChange: () => {} }));
const stats = jest.mocked(getRozadPostStats);

afterEach(() => clock.reset());

test('cards that ask at once cost one call, and none for a minute', async () => {
  stats.mockResolvedValueOnce({ a: { commentsCount: 3 }, b: { commentsCount: 0 } });
  expect(await Promise.all(['a', 'b', 'a'].map((id) => loadServerCount(id)))).toEqual([3, 0, 3]);
  expect(await loadServerCount('a')).toBe(3);
  // The second "a" added no id, and the later read of "a" came from what was kept.
  expect(stats.mock.calls).toEqual([[['a', 'b']]]);

  // A call that fails leaves what was known.
  clock.set(Date.now() + 61_000);
  // The kept 3 is now older than its 60 seconds, so a second call goes out, and its answer lacks
  // "a".
  stats.mockResolvedValueOnce({});
  expect(await loadServerCount('a')).toBeUndefined();
  expect(loadServerCount.last?.('a')).toBe(3);
  expect(stats).toHaveBeenCalledTimes(2);
});
