/*
 * Checks how a network comment is prepared for display: its age, the author's colour and initials,
 * and the defaults for absent fields. The clock is set before each test and reset after it, so
 * ages don't depend on the real time.
 */
import type { Comment } from 'social-client/types';

import { clock } from '@/utils/clock';
import { colorForUser, formatCommentTime, initialsOf, toRealComment } from './rozadComments';

const now = Date.parse('2027-03-19T10:00:00Z');
beforeEach(() => clock.set(now));
afterEach(() => clock.reset());

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// Cases sit on both sides of each change of unit. A time in the future reads "now".
test.each([
  [-5 * MINUTE, 'now'],
  [30_000, 'now'],
  [59 * MINUTE, '59m'],
  [HOUR, '1h'],
  [DAY - MINUTE, '23h'],
  [DAY, '1d'],
  [7 * DAY - HOUR, '6d'],
  [7 * DAY, 'Mar 12'],
])('a comment of %d ms ago reads "%s"', (age, shown) => {
  expect(formatCommentTime(new Date(now - age - 5).toISOString())).toBe(shown);
});

test('a comment without a readable time has none', () => {
  expect([formatCommentTime(undefined), formatCommentTime('soon')]).toEqual(['', '']);
});

test('a person keeps the colour that all devices give them', () => {
  // The hash of "abc" is 96354, which 6 divides evenly, so it gets the first colour.
  expect(colorForUser('abc')).toBe('#1C82C8');
});

test('initials are those of two words at most', () => {
  // The emoji must stay whole, so letters are taken by character and not by UTF-16 unit.
  const names = ['Kelo member', 'Ana', 'Ana de la Cruz', 'Ana 🌿 Cruz'];
  expect(names.map(initialsOf)).toEqual(['Km', 'A', 'Ad', 'A🌿']);
});

test('a comment by somebody without name and picture', () => {
  const comment = { commentId: 'c', userId: 'u', creator: {}, data: {}, myReactions: ['like'] };
  expect(toRealComment(comment as unknown as Comment)).toMatchObject({
    name: 'Kelo member',
    avatarUrl: undefined,
    text: '',
    likes: 0,
    likedByMe: true,
    replyCount: 0,
  });
});
