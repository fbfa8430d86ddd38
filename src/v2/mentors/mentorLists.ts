/*
 * Turns the mentor directory into what a page lists: chips, the mentors behind a chip, a trending
 * row and the course to resume per mentor. The id of a chip is what the mentor list is asked with,
 * and 'new' stands for the whole directory in sorted order. Source mentors become card models on
 * the way out, and the arrays passed in stay as they were.
 */
import type { MentorCardModel } from '@/contexts/ShellContext';
import { byNewThenReleaseDateDesc, type Mentor } from '@/v2/catalogue/mentorDirectory';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import type { ContinueWatchingCardModel } from '@/v2/catalogue/types';
import type { MentorCategory } from '@/v2/catalogue/useRealMentorCategories';

export const NEW_FOR_YOU: MentorCategory = { id: 'new', name: 'New & For you' };
const TRENDING = 5;

/**
 * A missing count ranks as -1, below a real 0: counts of 5, none and 0 come out as 5, 0, none.
 */
export const byPlaysDesc = (one: MentorCardModel, other: MentorCardModel) =>
  (other.totalPlays ?? -1) - (one.totalPlays ?? -1);

/** Only categories that somebody belongs to. */
export const categoryChips = (categories: readonly MentorCategory[], mentors: readonly Mentor[]) => [
  NEW_FOR_YOU,
  ...categories.filter(({ id }) => mentors.some(({ categoryId }) => categoryId === id)),
];

/**
 * Sorting works in place, so the whole directory is copied first; `filter` already makes a new
 * array.
 */
export const mentorsOfCategory = (categoryId: string, mentors: readonly Mentor[]) =>
  (categoryId === NEW_FOR_YOU.id
    ? [...mentors].sort(byNewThenReleaseDateDesc)
    : mentors.filter((mentor) => mentor.categoryId === categoryId)
  ).map((mentor) => realMentorToMock(mentor));

/** Nobody until plays are counted. */
export const trendingMentors = (mentors: readonly Mentor[]) =>
  mentors
    .map((mentor) => realMentorToMock(mentor))
    .filter(({ totalPlays = 0 }) => totalPlays > 0)
    .sort(byPlaysDesc)
    .slice(0, TRENDING);

/** By mentor, the course that the member is to go on with. */
export function coursesToResume(cards: readonly ContinueWatchingCardModel[]) {
  const resume = new Map<string, ContinueWatchingCardModel>();
  for (const card of cards) {
    const { authorId } = card.realMentor;
    // The first unfinished card of a mentor wins, so the order of `cards` decides. Cards without
    // an author are passed over.
    if (authorId && !card.completed && !resume.has(authorId)) resume.set(authorId, card);
  }
  return resume;
}
