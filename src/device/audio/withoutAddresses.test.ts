/*
 * Checks that addresses within a message lose everything from the first `?` or `#` to the next
 * space, quote or bracket, and that other text stays whole.
 */
import { withoutAddresses } from './withoutAddresses';

test.each([
  [
    'Cannot open https://media.host/a/b.mp3?sig=SECRET&e=1 (404)',
    'Cannot open https://media.host/a/b.mp3 (404)',
  ],
  ['"https://media.host/a.mp3#t=1?sig=SECRET" failed', '"https://media.host/a.mp3" failed'],
  ['two: https://a.b/c?SECRET, http://d.e/f?SECRET', 'two: https://a.b/c http://d.e/f'],
  ['What is wrong? Nothing #1', 'What is wrong? Nothing #1'],
])('%s', (message, expected) => {
  expect(withoutAddresses(message)).toBe(expected);
});
