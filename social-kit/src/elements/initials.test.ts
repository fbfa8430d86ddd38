/*
 * Pins the initials for stray spaces, single words, letters made of two code units and missing
 * names, and the colours for fixed keys.
 */
import { getAvatarColor, getInitials } from './initials';

it.each([
  ['  mary ann   lee ', 'ML'],
  ['Nora', 'N'],
  ['𝒜da Byron', '𝒜B'],
  ['   ', '?'],
  [undefined, '?'],
])('%j is drawn as %s', (name, initials) => expect(getInitials(name)).toBe(initials));

// "a" has the code 97, and 97 % 12 is 1: the second colour.
it.each([
  ['abc', '#BB8FCE'],
  ['a', '#4ECDC4'],
  [' ', '#FF6B6B'],
])('%j has the colour %s on every device', (key, color) => expect(getAvatarColor(key)).toBe(color));
