/*
 * Checks the theme's pure calculations: size classes with their chrome and page limits, the older
 * interface's measures, and the text style builder. Nothing is rendered, and the window's size is
 * passed in as plain numbers.
 */
import { APP_FONTS } from './fonts';
import { measuresFor } from './measures';
import { pageMaxWidthFor, sideChromeWidthFor, sizeClassForWindow } from './sizeClasses';
import { createFontCSS } from './text';

// The rows sit on or beside the limits. At 414 × 690 the window is still a phone but short, so it
// gets a column; 1200 × 700 counts as a fold only for its height. A grid card at 390 is (390 - 48)
// / 2 = 171.
it.each([
  // width, height, class, side chrome, column, larger, grid card
  [390, 844, 'phone', 0, undefined, true, 171],
  [375, 667, 'phone', 0, undefined, false, 163.5],
  [414, 690, 'phone', 0, 414, true, 183],
  [440, 900, 'phone', 0, undefined, true, 196],
  [441, 900, 'fold', 88, 430, true, 191],
  [600, 960, 'foldWide', 88, 430, true, 191],
  [1200, 700, 'foldWide', 88, 430, true, 191],
  [768, 1024, 'tablet', 212, undefined, true, 704 / 3],
  [1024, 1366, 'tabletWide', 228, undefined, true, 320],
])('fits a window of %i × %i', (width, height, sizeClass, chrome, columnWidth, isLarger, gridCardWidth) => {
  expect(sizeClassForWindow(width, height)).toBe(sizeClass);
  expect(sideChromeWidthFor(sizeClassForWindow(width, height))).toBe(chrome);
  expect(measuresFor({ width, height })).toMatchObject({ columnWidth, isLarger, gridCardWidth });
});

it('limits pages only where there is room to spare', () => {
  expect(pageMaxWidthFor('fold', 'feed')).toBeUndefined();
  expect(pageMaxWidthFor('foldWide', 'drawer')).toBeUndefined();
  expect(pageMaxWidthFor('tabletWide', 'mentors')).toBe(1040);
});

it('sets in a text style only what it is given', () => {
  // `toEqual` passes over keys that are undefined, so this doesn't tell a missing key from an
  // undefined one.
  expect(createFontCSS()).toEqual({ fontSize: 16, fontFamily: APP_FONTS.regular });
  expect(createFontCSS(14, '', undefined, 0)).toEqual({ fontSize: 14, letterSpacing: 0 });
  expect(createFontCSS(22, APP_FONTS.extraBold, 30, 1, true).letterSpacing).toBeCloseTo(0.22);
});
