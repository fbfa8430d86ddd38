/*
 * Checks how the day's questions are told apart and when the lists count as filled, with three
 * made-up questions of two lines each.
 */
import type { JournalQuestion } from '@/api/journal/types';
import { areAllFilled, splitQuestions } from './questions';

/**
 * Each written text goes to the line of its place: the first to response 1, the second to response
 * 2.
 */
const question = (key: string, type: string, ...written: string[]): JournalQuestion => ({
  key,
  type: 'journal',
  text: key,
  extraData: {},
  responses: ['1', '2'].map((response) => ({ key: response, type })),
  answers: written.map((data, index) => ({ responseKey: `${index + 1}`, data })),
});

const mind = question('mind', 'freeText');
const thankful = question('thankful', 'numberedText', 'Sun', 'Tea');
/**
 * The second line holds only spaces, which counts as empty.
 */
const todo = question('todo', 'numberedText', 'Call home', '  ');

it('finds the free text wherever it stands; the second list is the one of things to do', () => {
  expect(splitQuestions([mind, thankful, todo])).toEqual({ free: mind, lists: [thankful, todo], todo });
});

it('is whole once every line of every list has words, typed or written before', () => {
  expect(areAllFilled([thankful, todo], {})).toBe(false);
  expect(areAllFilled([thankful, todo], { 'todo::2': 'Walk' })).toBe(true);
  // An emptied field counts over the saved "Sun", so the list is no longer whole.
  expect(areAllFilled([thankful, todo], { 'todo::2': 'Walk', 'thankful::1': '' })).toBe(false);
  expect(areAllFilled([], {})).toBe(false);
});
