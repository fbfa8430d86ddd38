/*
 * Pins down the texts and percentages of the profile's figures, with the clock held at a set time
 * on 19 March 2027 where the result depends on it.
 */
import type { DailyMission } from '@/api/profileProgress/types';
import { clock } from '@/utils/clock';
import { growthFigures, hoursLeftInDayLabel, joinedTexts, missionPercentage } from './figures';

/**
 * Months count from 0, so 2 is March. The clock stays set until the reset after each test.
 */
const at = (...time: [number, number]) => clock.set(new Date(2027, 2, 19, ...time).getTime());
afterEach(clock.reset);

// Hours are rounded up: at 23:30 half an hour is left and reads 1h, at 00:10 the remaining 23
// hours 50 minutes read 24h.
it.each([
  [[23, 30], '1h left'],
  [[0, 10], '24h left'],
  [[10, 0], '14h left'],
] as const)('at %j says %s', (time, label) => {
  at(time[0], time[1]);
  expect(hoursLeftInDayLabel()).toBe(label);
});

it('counts the days since joining from 1', () => {
  at(12, 0);
  expect(joinedTexts(new Date(2027, 2, 19, 11))).toEqual({ date: 'Mar 19, 2027', days: '1' });
  expect(joinedTexts(new Date(2023, 10, 1)).days).toBe((1234).toLocaleString());
  expect(joinedTexts()).toEqual({ date: '–', days: '–' });
});

// 7 of 5 would be 140 and is capped at 100. A target of 0 counts as filled.
it.each([
  [7, 5, 100],
  [1, 3, 33],
  [0, 0, 100],
])('%i of %i fills %i per cent', (progress, targetValue, filled) => {
  expect(missionPercentage({ progress, targetValue } as DailyMission)).toBe(filled);
});

// 125 / 60 is 2.083, written as 2.1h. Zero is a figure, NaN is not.
it('writes minutes for the week and hours for all time', () => {
  const totals = { sessionsStarted: 0, minutesListened: 125, contributions: NaN };
  expect(growthFigures(totals, true)).toEqual({ sessions: '0', time: '2.1h', contributions: '–' });
  expect(growthFigures(totals, false).time).toBe('125m');
  expect(growthFigures(undefined, true).time).toBe('–');
});
