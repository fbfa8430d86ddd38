/*
 * Checks when typed lines are saved and what is reported as having stood in the field. Fake timers
 * stand in for the pause of 700 ms, so each test decides when a save falls due.
 */
import { createDayEdits } from './createDayEdits';

const lineOf = (responseKey: string) => ({
  questionType: 'journal',
  questionKey: 'thankful',
  responseKey,
  isLong: false,
});
const [first, second] = [lineOf('1'), lineOf('2')];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('writes each line once, after the last key, and at once when it is left', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  // The keys come 500 ms apart, less than the pause, so each one restarts the timer and only "sun"
  // is saved.
  for (const text of ['s', 'su', 'sun']) {
    jest.advanceTimersByTime(500);
    edits.change(first, text, '');
  }
  edits.change(second, 'tea', 'te');
  // Both lines were last changed at the same moment and are now 1 ms short of their save. Leaving
  // the second saves it alone.
  jest.advanceTimersByTime(699);
  edits.leave(second);
  expect(save.mock.calls).toEqual([[second, 'tea']]);
  jest.advanceTimersByTime(1);
  expect(save).toHaveBeenLastCalledWith(first, 'sun');

  // Left again, untouched since.
  edits.leave(first);
  expect(save).toHaveBeenCalledTimes(2);
});

it('says what stood in the field before: what was typed, and what is stored once it was left', () => {
  const keep = jest.fn();
  const edits = createDayEdits({ save: jest.fn(), keep });
  edits.change(first, 'Tea', 'Te');
  // Somebody wrote here meanwhile.
  edits.change(first, 'Tea!', 'Coffee');
  edits.leave(first);
  edits.change(first, 'Coffee / Tea?', 'Coffee / Tea!');
  // Leaves out the line and compares only the new text and the one before it. "Tea" wins over the
  // stored "Coffee" until the line is left.
  expect(keep.mock.calls.map(([, ...texts]) => texts)).toEqual([
    ['Tea', 'Te'],
    ['Tea!', 'Tea'],
    ['Coffee / Tea?', 'Coffee / Tea!'],
  ]);
});

it('loses nothing when the day is left', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  edits.change(first, 'sun', '');
  edits.change(second, '', 'tea');
  edits.flushAll();
  // A timer that outlived the flush would save a line twice here.
  jest.runAllTimers();
  expect(save.mock.calls).toEqual([
    [first, 'sun'],
    [second, ''],
  ]);
});
