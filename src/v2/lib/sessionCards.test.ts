/*
 * Checks the conversion of polls and lessons to card data where numbers round or fields are
 * absent.
 */
import type { Lesson } from '@/api/lessons/types';
import { pollResultsToMock, realLessonToSessionCard } from './sessionCards';

const shares = (counts: number[] | undefined, total: number) =>
  pollResultsToMock({ question: 'Q', options: ['a', 'b', 'c'], counts, total }).opts.map(
    ({ sharePct }) => sharePct,
  );

// Each share is rounded by itself, so they may add up to 101 or 99. Missing counts or a total of 0
// give 0, not NaN.
test.each([
  [[1, 1, 6], 8, [13, 13, 75]],
  [[1, 1, 1], 3, [33, 33, 33]],
  [undefined, 7, [0, 0, 0]],
  [[0, 0, 0], 0, [0, 0, 0]],
])('votes %j of %d', (counts, total, expected) => {
  expect(shares(counts, total)).toEqual(expected);
});

// A poll without options loses its question too.
test('a bare lesson still makes a card', () => {
  const lesson = {
    id: 'a',
    title: 'Bare',
    listenReason: '',
    poll: { question: 'Q', options: [] },
  } as unknown as Lesson;
  expect(realLessonToSessionCard(lesson)).toMatchObject({
    color: 'blue',
    cat: '',
    headline: 'Discover what this session has to teach you.',
    poll: { q: '', total: 0, opts: [] },
    imageUrls: [],
    realLesson: lesson,
  });
});
