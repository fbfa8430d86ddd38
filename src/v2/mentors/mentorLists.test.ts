/*
 * Checks how mentors are sorted and filtered for the lists, and which course each mentor resumes.
 * The first three tests share one small roster, whose names say what matters about the entry, so
 * an expected order reads as a line of words.
 */
import type { Mentor } from '@/v2/catalogue/mentorDirectory';
import type { ContinueWatchingCardModel } from '@/v2/catalogue/types';
import { categoryChips, coursesToResume, mentorsOfCategory, trendingMentors } from './mentorLists';

const mentor = (name: string, fields: Partial<Mentor> = {}): Mentor => ({
  authorId: name,
  name,
  bio: '',
  imageUrl: '',
  courseBulletPoints: [],
  ...fields,
});
const names = (list: readonly { name: string }[]) => list.map(({ name }) => name).join(' ');

/**
 * Some entries lack a date, a category or a number of plays on purpose, to show where missing
 * values end up.
 */
const mentors = [
  mentor('old', { releaseDate: 1, categoryId: 'health', totalPlays: 3 }),
  mentor('undated', { isNew: true, totalPlays: 0 }),
  mentor('fresh', { isNew: true, releaseDate: 2, totalPlays: 9 }),
  mentor('late', { releaseDate: 5, totalPlays: 3 }),
  mentor('uncounted'),
];

// Within both groups a mentor without a date comes after the dated ones.
test('new mentors come first, then the latest', () =>
  expect(names(mentorsOfCategory('new', mentors))).toBe('fresh undated late old uncounted'));

test('a category holds its mentors, and without any it has no chip', () => {
  const categories = [
    { id: 'money', name: 'Money' },
    { id: 'health', name: 'Health' },
  ];
  expect(names(categoryChips(categories, mentors))).toBe('New & For you Health');
  expect(names(mentorsOfCategory('health', mentors))).toBe('old');
});

// Neither 0 plays nor a missing number gets into the list.
test('trending is who is played most; equals keep their order', () =>
  expect(names(trendingMentors(mentors))).toBe('fresh old late'));

test('a mentor resumes the first unfinished course', () => {
  // The cast lets a card hold just the fields that matter here.
  const card = (realLessonId: string, completed: boolean, authorId?: string) =>
    ({ realLessonId, completed, realMentor: { authorId } }) as ContinueWatchingCardModel;
  const resume = coursesToResume([
    card('a', true, 'x'),
    card('b', false, 'x'),
    card('c', false, 'x'),
    card('d', false),
  ]);
  // The finished "a" is passed over, "c" comes too late, and "d" has no author to be filed under.
  expect([...resume].map(([author, { realLessonId }]) => [author, realLessonId])).toEqual([['x', 'b']]);
});
