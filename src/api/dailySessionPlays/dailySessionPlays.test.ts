/*
 * Tests that a daily session play is stored once per device day and that the level is refreshed
 * only after a write that was not refused. Document writes are mocked, the clock is set by hand,
 * and a listener counts the refresh events.
 */
import { mergeDocument } from '@/services/documents';
import { Failure } from '@/services/failure';
import { clock } from '@/utils/clock';
import { LEVEL_REFRESH_EVENT } from '@/v2/lib/levelEvents';
import { recordDailySessionPlay } from '.';

jest.mock('@/services/documents', () => ({ mergeDocument: jest.fn(async () => ({ outcome: 'stored' })) }));

const refreshed = jest.fn();
let release: () => void;
beforeEach(() => {
  // Clears the recorded calls but keeps the mock's 'stored' answer.
  jest.clearAllMocks();
  release = LEVEL_REFRESH_EVENT.listen(refreshed);
});
afterEach(() => {
  // Without this, listeners of earlier tests would add to the count.
  release();
  clock.reset();
});

it('keeps one record a day, by the calendar of the device', async () => {
  // Two minutes across midnight make two keys, and the later play that morning reuses the second.
  for (const moment of [new Date(2026, 0, 4, 23, 59), new Date(2026, 0, 5, 0, 1), new Date(2026, 0, 5, 9)]) {
    clock.set(moment.getTime());
    await recordDailySessionPlay({ userId: 'U1', lessonId: 'L1' });
  }
  const paths = jest.mocked(mergeDocument).mock.calls.map(([path]) => path);
  expect(paths).toEqual([
    'dailySessionPlays/L1_U1_2026-01-04',
    'dailySessionPlays/L1_U1_2026-01-05',
    'dailySessionPlays/L1_U1_2026-01-05',
  ]);
  expect(refreshed).toHaveBeenCalledTimes(3);
});

it('asks for no new level without a member or after a refusal', async () => {
  await recordDailySessionPlay({ lessonId: 'L1' });
  expect(mergeDocument).not.toHaveBeenCalled();
  const failure = new Failure('refused', 'Not allowed');
  // Holds for the next call only.
  jest.mocked(mergeDocument).mockResolvedValueOnce({ outcome: 'refused', failure });
  await recordDailySessionPlay({ userId: 'U1', lessonId: 'L1' });
  expect(refreshed).not.toHaveBeenCalled();
});
