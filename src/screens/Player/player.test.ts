/*
 * Holds three small rules of the player to examples: the week's progress state, the text for a
 * video error, and a lyric line's distance.
 */
import { distanceFrom } from './lyricsLook';
import { progressStateOf } from './progressStateOf';
import { videoErrorTexts } from './videoErrorTexts';

// The target is checked before the exact counts, so 1 of 1 is already '3_of_3'.
it.each([
  [0, 3, undefined],
  [1, 3, '1_of_3'],
  [2, 3, '2_of_3'],
  [5, 3, '3_of_3'],
  [3, 5, undefined],
  [1, 1, '3_of_3'],
])('%i of %i lessons lead to %s', (count, target, state) =>
  expect(progressStateOf({ count, target, weekStartTimestamp: 0 })).toBe(state),
);

// The first matching row wins and upper case matters: 'invalid server answer' stops at the file
// row, and 'Network' matches none.
it.each([
  ['a network timeout', 'Connection Error'],
  ['Network', 'Video Player Error'],
  ['invalid server answer', 'File Error'],
  ['404 not found', 'Content Unavailable'],
  ['', 'Video Player Error'],
])('%j is told as %s', (text, title) => expect(videoErrorTexts(text).title).toBe(title));

it('takes the first line for the next one before anything is spoken', () => {
  expect([distanceFrom(-1, 0), distanceFrom(-1, 2), distanceFrom(3, 1)]).toEqual([1, 3, 2]);
});
