import { createDayEdits } from './createDayEdits';

const first = { questionKey: 'thankful', responseKey: '1' };
const second = { questionKey: 'thankful', responseKey: '2' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('writes each line once, after the last key, and at once when it is left', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  for (const text of ['s', 'su', 'sun']) edits.change(first, text);
  edits.change(second, 'tea');
  jest.advanceTimersByTime(699);
  edits.flush(second);
  expect(save.mock.calls).toEqual([[second, 'tea']]);
  jest.advanceTimersByTime(1);
  expect(save.mock.calls).toEqual([
    [second, 'tea'],
    [first, 'sun'],
  ]);

  // Left again, untouched since.
  edits.flush(first);
  expect(save).toHaveBeenCalledTimes(2);
});

it('writes a line as what it was typed for, also when it is left by its place alone', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  const reflection = { ...first, questionType: 'reflection' };
  edits.change(reflection, 'sun');
  edits.flush(first);
  expect(save).toHaveBeenCalledWith(reflection, 'sun');
});

it('loses nothing when the day is left', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  edits.change(first, 'sun');
  edits.change(second, '');
  edits.flushAll();
  jest.runAllTimers();
  expect(save.mock.calls).toEqual([
    [first, 'sun'],
    [second, ''],
  ]);
});
