/*
 * Holds the clock at ten in the morning of a fixed day, so that the kickers for past days come out
 * the same on every run.
 */
import { clock } from '@/utils/clock';
import { backlogKickerFor, joinedText } from './cardTexts';

beforeEach(() => clock.set(new Date(2027, 5, 8, 10).getTime()));
afterEach(() => clock.reset());

// Calendar days count, not hours: 23:59 of the day before is only ten hours back, yet it reads as
// yesterday.
test.each([
  [new Date(2027, 5, 9), undefined],
  [new Date(2027, 5, 8, 1), undefined],
  [new Date(2027, 5, 7, 23, 59), "YESTERDAY'S KELO SESSION"],
  [new Date(2027, 5, 5, 12), 'JUN 5'],
])('a daily session of %s is headed %s', (date, kicker) => {
  expect(backlogKickerFor(date)).toBe(kicker);
});

test.each([
  [undefined, 'Join the conversation'],
  [0, 'Join the conversation'],
  [1, '1 member joined this conversation'],
  [1500, '1.5k members joined this conversation'],
])('%s plays read "%s"', (count, text) => {
  expect(joinedText(count)).toBe(text);
});
