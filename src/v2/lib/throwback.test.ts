/*
 * Checks that buildThrowbackEntry turns a day's questions into one entry, dropping blank lines but
 * leaving the kept ones untrimmed, and that it gives undefined for blanks alone or for no
 * questions at all.
 */
import type { JournalQuestion } from '@/api/journal/types';
import { buildThrowbackEntry } from './throwback';

/**
 * The answers lie in the reverse order of the responses, so pairing them by position instead of by
 * key would put "Jonas" before the kettle.
 */
const question = (key: string, type: string, ...lines: string[]): JournalQuestion => ({
  key,
  type: 'journal',
  text: key,
  extraData: {},
  responses: lines.map((_, index) => ({ key: `${index}`, type })),
  // Stored in any order.
  answers: lines.map((data, index) => ({ responseKey: `${index}`, data })).reverse(),
});
const day = new Date(2025, 2, 3);

it('sums up a day, wherever its free text stands', () => {
  const questions = [
    question('mind', 'freeText', 'Rain again'),
    question('thankful', 'numberedText', ' The kettle', '  ', 'Jonas'),
    question('todo', 'numberedText', ''),
    question('learned', 'numberedText', 'To wait'),
  ];
  expect(buildThrowbackEntry(day, questions)).toEqual({
    date: 'Mar 3, 2025',
    thankful: [' The kettle', 'Jonas'],
    todo: [],
    learned: ['To wait'],
    mind: 'Rain again',
  });
});

it('gives nothing for a day of blanks', () => {
  expect(
    buildThrowbackEntry(day, [question('a', 'numberedText', ' '), question('b', 'freeText', ' ')]),
  ).toBeUndefined();
  expect(buildThrowbackEntry(day, [])).toBeUndefined();
});
