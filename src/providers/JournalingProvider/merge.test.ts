/*
 * Lays one new answer over a question with two lines and checks that only the line named in the
 * change is replaced; untouched lines come first.
 */
import type { JournalQuestion } from '@/api/journal/types';
import { processNewJournalQuestions } from './merge';

it('leaves the other lines of a question as they are', () => {
  const question = {
    key: 'thankful',
    answers: [
      { responseKey: '1', data: 'Sun' },
      { responseKey: '2', data: 'Rain' },
    ],
  } as JournalQuestion;
  const [changed] = processNewJournalQuestions([question], { thankful: { 2: 'Snow' } });
  expect(changed.answers).toEqual([
    { responseKey: '1', data: 'Sun' },
    { responseKey: '2', data: 'Snow' },
  ]);
});
