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
  for (const text of ['s', 'su', 'sun']) {
    jest.advanceTimersByTime(500);
    edits.change(first, text, '');
  }
  edits.change(second, 'tea', 'te');
  jest.advanceTimersByTime(699);
  edits.leave(second);
  expect(save.mock.calls).toEqual([[second, { text: 'tea', before: 'te' }]]);
  jest.advanceTimersByTime(1);
  expect(save).toHaveBeenLastCalledWith(first, { text: 'sun', before: '' });

  // Left again, untouched since.
  edits.leave(first);
  expect(save).toHaveBeenCalledTimes(2);
});

it('says what each text takes the place of: what the field loaded, then what it saved', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  edits.change(first, 'Tea', 'Te');
  jest.runAllTimers();
  // Somebody wrote here meanwhile. The field is left alone until it is left.
  edits.change(first, 'Tea!', 'Coffee');
  edits.leave(first);
  edits.change(first, 'Coffee / Tea?', 'Coffee / Tea!');
  edits.flushAll();
  expect(save.mock.calls.map(([, edit]) => edit)).toEqual([
    { text: 'Tea', before: 'Te' },
    { text: 'Tea!', before: 'Tea' },
    { text: 'Coffee / Tea?', before: 'Coffee / Tea!' },
  ]);
});

it('loses nothing when the day is left', () => {
  const save = jest.fn();
  const edits = createDayEdits({ save, keep: jest.fn() });
  edits.change(first, 'sun', '');
  edits.change(second, '', 'tea');
  edits.flushAll();
  jest.runAllTimers();
  expect(save.mock.calls).toEqual([
    [first, { text: 'sun', before: '' }],
    [second, { text: '', before: 'tea' }],
  ]);
});
