/*
 * Follows mentions through edits of a text: finding them, moving them, reading a half-typed one
 * and putting a person in. `value` derives the positions from the text itself, and `places` cuts
 * the text at the positions that come back. So a position that is off by one shows up as a wrong
 * word.
 */
import { caretAfter, findMentions, insertMention, mentionKeyword, moveMentions } from './mentionSpans';

const maya = { userId: 'maya', displayName: 'Maya Lindenvik' };
const ann = { userId: 'ann', displayName: 'Ann' };
const value = (text: string) => ({ text, mentions: findMentions(text, [maya, ann]) });
const places = (text: string, mentions: { index: number; length: number }[]) =>
  mentions.map(({ index, length }) => text.slice(index, index + length));

// With the first of two deleted, both land on index 0: the one in front of the change stays, and
// the other moves from 5 by -5. The expected single name shows that such doubles are dropped.
it.each([
  ['typed in front', 'Hi @Maya Lindenvik', 'Hello, hi @Maya Lindenvik', ['@Maya Lindenvik']],
  ['typed behind', '@Ann', '@Ann and more', ['@Ann']],
  ['another "@" right in front', '@Ann', '@@Ann', ['@Ann']],
  ['the first of two deleted', '@Ann @Ann!', '@Ann!', ['@Ann']],
  ['a letter of the name deleted', 'Hi @Maya Lindenvik!', 'Hi @Maya Lindenvk!', []],
  ['between two', '@Ann @Maya Lindenvik', '@Ann, dear @Maya Lindenvik', ['@Ann', '@Maya Lindenvik']],
  ['all replaced', 'Hi @Ann', 'New', []],
])('keeps mentions on their names: %s', (_, before, after, expected) => {
  expect(places(after, moveMentions(value(before), after))).toEqual(expected);
});

it.each([
  ['Hi @may', 7, 'may'],
  ['Hi @', 4, ''],
  ['Hi @may there', 7, 'may'],
  ['mail@may', 8, undefined],
  ['@Ann is', 7, undefined],
  ['none', 4, undefined],
])('in %j the letters typed up to %i look for %j', (text, caret, keyword) => {
  expect(mentionKeyword(value(text), caret)).toBe(keyword);
});

it.each([
  ['@wil', '@will', 5],
  ['Hi  there', 'Hi @ there', 4],
  ['Hi @mx there', 'Hi @m there', 5],
])('from %j to %j typing has ended at %i', (before, after, caret) => {
  expect(caretAfter(before, after)).toBe(caret);
});

// The name with its "@" takes 15 places from index 3. The space already there is kept and not
// doubled, and the caret lands behind it, at 3 + 15 + 1 = 19.
it('puts a person in the place of what was typed, beside others', () => {
  const { text, mentions, caret } = insertMention(value('Hi @may and @Ann'), 7, maya);
  expect(text).toBe('Hi @Maya Lindenvik and @Ann');
  expect(places(text, mentions)).toEqual(['@Maya Lindenvik', '@Ann']);
  expect(text.slice(caret)).toBe('and @Ann');
});
