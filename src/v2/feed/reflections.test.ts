/*
 * Checks how chooseReflections picks between the feed's questions and the journal's, and which
 * copy of a question supplies which field.
 */
import type { FeedReflection } from '@/api/homeFeed/types';
import { chooseReflections } from './reflections';

const question = (key: string, fields: object = {}) =>
  ({ key, text: `${key}?`, responses: [{ key: 'r' }], ...fields }) as unknown as FeedReflection;
const keys = (list: ReturnType<typeof chooseReflections>) => list.map(({ key }) => key).join('');

it('shows three questions that can be answered, else today’s first one', () => {
  // Here b has nothing to answer with and drops out before the cut to three, so d moves up and e
  // is the one left over.
  const own = [question('a'), question('b', { responses: [] }), question('c'), question('d'), question('e')];
  expect(keys(chooseReflections(own, []))).toBe('acd');
  expect(keys(chooseReflections([], [question('x'), question('y')]))).toBe('x');
});

it('takes the answer from today’s journal and the count from the feed', () => {
  const own = [question('a', { replyCount: 4, answers: [{ responseKey: 'r', data: 'Last month' }] })];
  const journal = [question('a', { answers: [{ responseKey: 'r', data: 'Today' }] })];
  expect(chooseReflections(own, journal)).toMatchObject([
    { prompt: 'a?', savedAnswer: 'Today', replyCount: 4 },
  ]);
});
