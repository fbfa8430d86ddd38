/*
 * Checks the arithmetic of lightening and which strings count as colours.
 */
import { lighten, validateConfigColor } from './colors';

// Red has lightness 0.5; adding 0.25 leaves red full and lifts the others to half, "80". "#FAFAFA"
// would pass 1 and stops at white.
it.each([
  ['#000000', 0.25, '#404040'],
  ['#000', 0.6, '#999999'],
  ['#FAFAFA', 0.25, '#ffffff'],
  ['#FF0000', 0.25, '#ff8080'],
  ['#1FA2F0', 0.25, '#96d4f8'],
  ['#804020', 0, '#804020'],
  ['blue', 0.25, ''],
])('%s lightened by %s is %s', (color, amount, lighter) => expect(lighten(color, amount)).toBe(lighter));

it.each([
  ['#1FA2F0', true],
  ['#fff', true],
  ['1234DB', false],
  ['#UD1234', false],
  ['#1FA2F0FF', false],
  [undefined, false],
])('%s is a colour: %s', (color, isColor) => {
  expect(validateConfigColor(color)).toBe(isColor ? color : '#00000000');
});
