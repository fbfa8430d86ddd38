/*
 * Checks the cut in the middle, at the start, at the first of two matches, for an empty phrase and
 * for a missing one.
 */
import { splitAt } from './splitAt';

it.each([
  ['Update for new features today', 'new features', ['Update for ', 'new features', ' today']],
  ['new here', 'new', ['', 'new', ' here']],
  ['again and again', 'again', ['', 'again', ' and again']],
  ['Update the app', '', ['Update the app', '', '']],
  ['Update the app', 'nowhere', ['Update the app', '', '']],
])('cuts %p at %p', (text, phrase, parts) => {
  expect(splitAt(text, phrase)).toEqual(parts);
});
