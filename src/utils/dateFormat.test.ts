/*
 * Pins down the date helpers: finding weeks, stepping by months, reading and writing texts, and
 * showing durations. Dates are built from local parts, so the expected values don't depend on the
 * time zone of the machine. Only the last test needs a fixed present, which it sets through the
 * shared clock.
 */
import { clock } from './clock';
import * as dates from './dateFormat';

/**
 * Takes months from 1, where `Date` counts from 0. `toEqual` compares dates to the millisecond, so
 * the common hour of 10 also checks that a helper keeps the time of day.
 */
const day = (year: number, month: number, date: number, hour = 10) => new Date(year, month - 1, date, hour);

it('finds the week that holds a day, also across the year', () => {
  // 7 January 2024 is a Sunday and belongs to the week begun on the 1st: weeks run from Monday to
  // Sunday.
  expect(dates.getLastMonday(day(2024, 1, 7))).toEqual(day(2024, 1, 1));
  expect(dates.getLastMonday(day(2025, 1, 2))).toEqual(day(2024, 12, 30));
  expect(dates.getNextSunday(day(2024, 1, 31))).toEqual(day(2024, 2, 4));
  expect(dates.getNextSunday(day(2023, 12, 31))).toEqual(day(2023, 12, 31));
});

it('stays within the month when it moves by one', () => {
  // Plain `Date` arithmetic would turn 31 February into 2 March; the helper has to stop at the
  // 29th.
  expect(dates.addMonth(day(2024, 1, 31))).toEqual(day(2024, 2, 29));
  expect(dates.subMonth(day(2024, 5, 31))).toEqual(day(2024, 4, 30));
  expect(dates.getLastDayOfMonth(day(2024, 2, 3))).toBe(29);
});

it('reads texts only by a pattern, and 0 as nothing', () => {
  expect(dates.parseEverythingToDate('Jan 5, 2024')).toBeUndefined();
  expect(dates.parseEverythingToDate('Jan 5, 2024', 'MMM d, yyyy')).toEqual(day(2024, 1, 5, 0));
  expect(dates.parseEverythingToDate(0)).toBeUndefined();
});

it('writes the named patterns', () => {
  // An afternoon hour with one-digit minutes and seconds shows both the 12-hour form and the
  // padding.
  const afternoon = new Date(2024, 0, 5, 15, 7, 9);
  const written = (name: keyof typeof dates.format) =>
    dates.parseDateToStringWithFormat(afternoon, dates.format[name]);
  expect(written('monthDayYearTime')).toBe('Jan 5, 2024, 3:07:09 PM');
  expect(written('weekDayMonthDayYearTime')).toBe('Fri Jan 5, 2024 3:07PM');
  expect(written('hourMinutesAmPm')).toBe('3:07 pm');
  expect(written('weekDayMonthDayOfMonth')).toBe('Fri, January 5th');
});

// Fractions are cut off, not rounded, and minutes run on past 60 instead of turning into hours.
it.each([
  [59.9, '00:59'],
  [3600, '60:00'],
  [6000, '100:00'],
  [-5, '00:00'],
  [undefined, '00:00'],
  [NaN, '00:00'],
])('shows %s seconds as %s', (seconds, text) => expect(dates.parseTimeFromNumber(seconds)).toBe(text));

it.each([
  [59.9, '0:59'],
  [75.4, '1:15'],
  [-1, '0:00'],
  [NaN, '0:00'],
])('shows %s seconds of a short video as %s', (seconds, text) =>
  expect(dates.formatTime(seconds)).toBe(text),
);

// Half past midnight is the telling time: east of Greenwich the UTC date would still be the 4th.
it('names a day by the calendar of the device', () =>
  expect(dates.getLocalDayKey(new Date(2026, 0, 5, 0, 30))).toBe('2026-01-05'));

// An exact half goes down: 90 seconds are 1.5 minutes and give 1, while one second more gives 2.
it.each([
  [90, '1 Min'],
  [91, '2 Min'],
  [30, '0 Min'],
])('rounds a lesson of %s seconds to %s', (seconds, text) =>
  expect(dates.parseAverageTimeFromNumber(seconds)).toBe(text),
);

it('counts whole days of 24 hours since a member joined', () => {
  // Now is 10 May at 10:00. Joining at 11:00 the day before is 23 hours ago and counts 0, at 9:00
  // it is 25 hours and counts 1.
  clock.set(day(2024, 5, 10).getTime());
  expect(dates.daysSinceRegister(day(2024, 5, 9, 11))).toBe(0);
  expect(dates.daysSinceRegister(day(2024, 5, 9, 9))).toBe(1);
  // The offset lives in the clock's module and would otherwise carry over into tests that follow.
  clock.reset();
});
