/*
 * Checks what becomes of a change when it meets a stored value that another device may have
 * altered meanwhile. The changes come from the builders in `joins` and are wrapped into writes,
 * which `applyWrite` then settles against a stored document. The table gives one change to one
 * stored value and sends it twice. The tests after it let two writes wait: they ask `supersedes`
 * whether the newer may replace the older, let `follow` make one of both, and compare the outcome
 * with the expected document.
 */
import { DAY_MS } from '@/utils/dateFormat';
import { toPlainFields } from './fieldValues';
import { changedList, changedRecord, changedText, closedWeekDocument, countedWeek, doneSteps } from './joins';
import { applyWrite, follow, supersedes, type Write } from './writes';

const write = (fields: object): Write => ({
  kind: 'update',
  path: 'a/1',
  fields: toPlainFields({ ...fields }),
});
/**
 * `updatedAt` decides which version of an entry counts. `progress` takes the same number unless
 * one is given, so a later version also differs in its content.
 */
const place = (id: string, updatedAt: number, progress = updatedAt) => ({ id, updatedAt, progress });
/**
 * The count is taken from the ids, so a week handed to a rule never contradicts itself. Days may
 * be fractions: 6.3 and 7 have to count as the same week below.
 */
const week = (day: number, ...completedLessonIds: string[]) => ({
  weekStartTimestamp: day * DAY_MS,
  count: completedLessonIds.length,
  completedLessonIds,
});
/**
 * With `most` set, `changedList` drops no entry by name; entries only fall off the end. In the row
 * that uses this, a stays at 9 because 5 is older, b becomes 4 and d comes in with 3, so c with 1
 * is the fourth and goes.
 */
const byId = { by: 'id', most: 3 };

// Each row holds its name, the stored value, the change that arrives and the value expected
// afterwards. The change was made from its own `before`, which often differs from the stored
// value: that difference is what a row is about.
it.each<[string, stored: unknown, change: unknown, joined: unknown]>([
  [
    'adds to a list what another device did not know',
    ['a', 'b'],
    changedList(['a'], ['a', 'c']),
    ['a', 'b', 'c'],
  ],
  ['takes away nothing but what was taken away', ['a', 'b'], changedList(['a', 'c'], ['c']), ['b']],
  [
    'keeps the later version of an entry, and the latest entries',
    [place('a', 9), place('b', 2), place('c', 1)],
    changedList([place('a', 1)], [place('a', 5), place('b', 4), place('d', 3)], byId),
    [place('a', 9), place('b', 4), place('d', 3)],
  ],
  ['changes members of a record', { a: 1, b: 2 }, changedRecord({ a: 1 }, { c: 3 }), { b: 2, c: 3 }],
  ['counts the lessons of a week together', week(7, 'a'), countedWeek(week(7, 'b', 'a')), week(7, 'a', 'b')],
  [
    'counts on when it was begun in another zone',
    week(6.3, 'a'),
    countedWeek(week(7, 'b')),
    week(6.3, 'a', 'b'),
  ],
  ['begins a new week', week(7, 'a'), countedWeek(week(14)), week(14)],
  ['leaves a new week alone', week(14), countedWeek(week(7, 'a')), week(14)],
  ['drops a week that lies ahead', week(99_999, 'a'), countedWeek(week(7, 'b')), week(7, 'b')],
  [
    'adds steps that were done elsewhere',
    { doneMask: 3, doneSteps: 2 },
    doneSteps({ doneMask: 4, doneSteps: 1 }),
    { doneMask: 7, doneSteps: 3 },
  ],
  ['replaces a text that nobody else changed', 'One', changedText('One', 'Two'), 'Two'],
  ['keeps both texts', 'Theirs', changedText('One', 'Mine'), 'Theirs\nMine'],
  [
    'keeps both whole when each was written anew',
    'From the first page',
    changedText('Tonight, on the way home', 'From the second page'),
    'From the first page\nFrom the second page',
  ],
  ['goes on with its own of both texts', 'Theirs\nMine', changedText('Mine', 'Mine too'), 'Theirs\nMine too'],
  ['wherever that stands', 'Mine / Theirs', changedText('Mine', 'Mine too', ' / '), 'Mine too / Theirs'],
  [
    'leaves its own text where somebody went on with it',
    'Tea and jam',
    changedText('', 'Tea'),
    'Tea and jam',
  ],
  [
    'keeps what was added on both sides, each word once',
    'Call Ana on Friday',
    changedText('Call Ana', 'Call Ana, and bring tea'),
    'Call Ana, and bring tea on Friday',
  ],
  [
    'changes its own words in the midst of others',
    'Walk a little more, with the dog',
    changedText('Walk more, with the cat', 'Run more, with the cat'),
    'Run a little more, with the dog',
  ],
  [
    'takes words away, and sets lines apart, in a text that somebody went on with',
    'Tea, jam, toast\nAt six, outside',
    changedText('Tea, jam, toast\nAt six', 'Tea, toast\n\nAt six'),
    'Tea, toast\n\nAt six, outside',
  ],
  [
    'finds its own words again beside a word that stood there twice',
    'the dog',
    changedText('the the dog', 'Maybe the the dog'),
    'Maybe the dog',
  ],
  ['takes away nothing but its own text', 'Mine\nTheirs', changedText('Mine', ''), 'Theirs'],
  ['leaves nothing where nobody else wrote', 'Mine', changedText('Mine', null, ' / '), null],
])('%s, also when it is sent twice', (_, stored, change, joined) => {
  // The dotted name reaches the member `value` inside `day`, so the join is settled below the top
  // level of the document.
  const changing = write({ 'day.value': change });
  const once = applyWrite(toPlainFields({ day: { value: stored } }), changing);
  expect(once).toEqual({ day: { value: joined } });
  // The second round meets its own result as the stored value. A week must not count 'b' again
  // then, and 'Theirs\nMine' must not get a second 'Mine'.
  expect(applyWrite(once, changing)).toEqual(once);
});

it('joins long texts at once, also when they were changed at both ends', () => {
  // The numbers repeat after 997 words, so each word stands there five or six times and could be
  // matched in many wrong places.
  const words = Array.from({ length: 5000 }, (_, index) => `word${(index * 7919) % 997}`).join(' ');
  const change = write({ text: changedText(words, `Mine, ${words}, mine`) });
  // The clock starts after the change was built, so only the joining is timed.
  const start = performance.now();
  expect(applyWrite({ text: `${words}, theirs` }, change)?.text).toContain(', theirs');
  // Only a few words differ at the ends. A search whose time grows with the changes stays far
  // below this, whereas comparing each word with each other one would take 25 million steps.
  expect(performance.now() - start).toBeLessThan(500);
});

it('makes one of two changes that wait', () => {
  const steps = [
    { list: changedList(['a', 'b'], ['b', 'c']), text: changedText('One', 'Two') },
    { list: changedList(['b', 'c'], ['b', 'a']), text: changedText('Two', 'Three') },
  ].map(write);
  // The newer text was made from 'Two', which is just what the older one wrote. Lists have no such
  // condition.
  expect(supersedes(steps[1], steps[0])).toBe(true);
  // This write says nothing of `text`, so putting it in the place of the older one would lose
  // 'Two'.
  expect(supersedes(write({ list: changedList([], ['a']) }), steps[0])).toBe(false);
  const stored = { list: ['a', 'b', 'x'], text: 'One' };
  const both = follow(steps[1], steps[0]);
  expect(applyWrite(stored, both)).toEqual(steps.reduce(applyWrite, stored));
  // Together the two changes drop 'a' and 'c' and put 'a'. Dropping comes first, so 'a' leaves the
  // front, 'b' and 'x' stay, and 'a' is added at the end. The text keeps the older `before`,
  // 'One', which matches what is stored, so 'Three' simply replaces it.
  expect(applyWrite(stored, both)).toEqual({ list: ['b', 'x', 'a'], text: 'Three' });
});

it('sends both of two texts that wait when the newer one was written without knowing the older', () => {
  const [older, newer] = [changedText('One', 'One, two'), changedText('One', 'One and three')].map((text) =>
    write({ text }),
  );
  // The newer text started from 'One' and not from 'One, two'. If it took the older one's place,
  // the word 'two' would never be sent.
  expect(supersedes(newer, older)).toBe(false);
});

it('makes one of two answers that wait for the same line of a day', () => {
  const answer = (before: string, after: string): Write => ({
    kind: 'merge',
    path: 'a/1',
    fields: toPlainFields({ grateful: { first: { data: changedText(before, after, ' / ') } } }),
  });
  const steps = [answer('', 'Sun'), answer('Sun', 'Sun and tea')];
  expect(supersedes(steps[1], steps[0])).toBe(true);
  const both = follow(steps[1], steps[0]);
  const others = { grateful: { first: { data: 'Rain' }, second: { data: 'Wind' } } };
  // The joined change runs from an empty text to 'Sun and tea', so 'Sun' is not written on its
  // own. 'Rain' came from elsewhere and stays in front, and `second` is untouched because the
  // merge does not name it.
  expect(applyWrite(others, both)).toEqual({
    grateful: { first: { data: 'Rain / Sun and tea' }, second: { data: 'Wind' } },
  });
  // Without a document the stored text counts as empty, which equals `before`, so no separator is
  // set.
  expect(applyWrite(undefined, both)).toEqual({ grateful: { first: { data: 'Sun and tea' } } });
});

it('leaves a closed week its goal when a device that was away closes it again', () => {
  const closing = (target: number, ...lessons: string[]) => {
    // `savedAt` repeats the target, so the final document shows which closing its goal and time
    // came from.
    const ended = { ...week(7, ...lessons), target, goalReached: lessons.length >= target, savedAt: target };
    // Here the join stands for the whole set of fields, not for one field among them.
    return { kind: 'merge', path: 'a/7', fields: closedWeekDocument(ended) } as Write;
  };
  const steps = [closing(3, 'a', 'b'), closing(5), closing(5, 'b', 'c')];
  const document = { ...week(7, 'a', 'b', 'c'), target: 3, goalReached: true, savedAt: 3 };
  // The first closing sets target 3 with two lessons. The second brings none, and its target 5 is
  // ignored. The third adds only 'c', since 'b' is known: that makes three lessons, and the goal
  // is reached.
  expect(steps.reduce(applyWrite, undefined)).toEqual(document);
  expect(supersedes(steps[2], steps[1])).toBe(true);
  // The two waiting closings become one with target 5 and the lessons 'b' and 'c'. On arrival the
  // stored target 3 still wins.
  expect(applyWrite(applyWrite(undefined, steps[0]), follow(steps[2], steps[1]))).toEqual(document);
});
