/*
 * Tests the counting of foreground time on a clock that moves only when `pass` is called. `now`
 * runs on from test to test, which does no harm because only differences are counted.
 */
import { clock } from '@/utils/clock';
import { createAppTime } from './createAppTime';

let now = 1_000_000;
const pass = (seconds: number) => (now += seconds * 1000);
beforeEach(() => jest.spyOn(clock, 'now').mockImplementation(() => now));

test('only time in the foreground counts, and it is reported on leaving', async () => {
  const report = jest.fn(async (seconds: number) => seconds);
  const time = createAppTime(true, report);
  pass(20.4);
  time.leave();
  pass(500);
  // The report from `leave` is still under way here, so this flush sends nothing, although the 20
  // seconds are still pending.
  await time.flush();
  expect(report.mock.calls).toEqual([[20]]);
});

test('what could not be reported is sent later, 300 seconds at a time', async () => {
  let answer: number | undefined;
  const report = jest.fn(async () => answer);
  const time = createAppTime(true, report);
  for (let minutes = 0; minutes < 7; minutes++) {
    pass(60);
    await time.flush();
  }
  report.mockClear();
  // Even 0 counts as an answer; only undefined keeps the seconds. The 420 pending go out as 300
  // and 120, and the third flush finds none.
  answer = 0;
  await time.flush();
  await time.flush();
  await time.flush();
  expect(report.mock.calls).toEqual([[300], [120]]);
});

test('a night with the page left open is no time invested', async () => {
  const report = jest.fn(async (seconds: number) => seconds);
  const time = createAppTime(true, report);
  pass(60);
  await time.flush();
  pass(23 * 60 * 60);
  await time.flush();
  pass(30);
  time.leave();
  expect(report.mock.calls).toEqual([[60], [30]]);
});
