/*
 * Checks when a post is complete enough to send, by its title, text and number of media.
 */
import { isWhole } from './usePostForm';

// Lengths count after trimming: the 50,000 letters between two blanks still pass, one letter more
// doesn't.
it.each([
  ['a title alone', 'Title', '', 0, false],
  ['a title and a text', 'Title', 'Text', 0, true],
  ['a title and a picture', 'Title', ' ', 1, true],
  ['a title of blanks', '  ', 'Text', 0, false],
  ['the longest text', 'Title', ` ${'x'.repeat(50_000)} `, 0, true],
  ['a longer one', 'Title', 'x'.repeat(50_001), 0, false],
])('a new post with %s', (_, title, text, media, expected) => {
  expect(isWhole({ title, text, mentions: [] }, media, true)).toBe(expected);
});

it('asks no title of a post that had none', () => {
  expect(isWhole({ title: '', text: 'Text', mentions: [] }, 0, false)).toBe(true);
});
