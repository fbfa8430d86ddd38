/*
 * Builds text styles from a size, a face, a line height and a letter spacing, and names the
 * combinations that the older interface uses. Each entry of the scale is the result of one
 * `createFontCSS` call, made when the module loads, so `APP_FONTS` has to be complete by then. The
 * function also serves on its own for styles outside the scale. Entries are shared objects: spread
 * one to change it for a single place.
 */
import type { TextStyle } from 'react-native';

import { WIDER_WORDS } from '@/device/text/wordSpacing';
import { APP_FONTS } from './fonts';

/** A text style. The letter spacing is in points, or a share of the size in percent. */
export function createFontCSS(
  size = 16,
  face: string = APP_FONTS.regular,
  lineHeight?: number,
  letterSpacing?: number,
  isPercent = false,
): TextStyle {
  // What isn't given is left out altogether instead of being set to undefined, so spreading the
  // result over another style doesn't wipe out that style's values. Line height and spacing are
  // compared with undefined because 0 is a real value for them, whereas an empty face adds no
  // `fontFamily`. `WIDER_WORDS` comes first, so the fields after it win. With the percent flag,
  // size 22 and spacing 1 give 0.22 points; without it, 1 point.
  return {
    ...WIDER_WORDS,
    fontSize: size,
    ...(face && { fontFamily: face }),
    ...(lineHeight !== undefined && { lineHeight }),
    ...(letterSpacing !== undefined && {
      letterSpacing: isPercent ? (size * letterSpacing) / 100 : letterSpacing,
    }),
  };
}

/**
 * Weight and slant are chosen by the face, not by `fontWeight`. In the scale below, an undefined
 * third argument leaves the line height out while still allowing a spacing, and all spacings are
 * in points. Several roles have equal values at present but are separate objects, so changing one
 * leaves its twin as it is.
 */
const { regular, bold, extraBold, extraBoldItalic, italic, light, medium } = APP_FONTS;

/** The older interface's type scale: screens name a text by its role. */
export const font = {
  extraSmallBold: createFontCSS(8, bold, undefined, 1.2),
  extraSmallBoldSpacedOut: createFontCSS(8, bold, undefined, 1.2),
  verySmall: createFontCSS(10, regular, 12, 1.2),
  verySmallBold: createFontCSS(10, medium, undefined, 1.1),
  small: createFontCSS(12, regular, 16, 1.2),
  smallItalicSpacedOut: createFontCSS(12, italic, 16, 1.2),
  smallLightSpacedOut: createFontCSS(12, light, 16, 1.2),
  smallBold: createFontCSS(12, bold, 16, 1.2),
  smallBoldAlternative: createFontCSS(12, bold),
  smallMedium: createFontCSS(12, medium, 16, 1.2),
  smallBoldSpacedOut: createFontCSS(12, bold, 16, 1.2),
  smallBoldSpacedOutFixedHeight: createFontCSS(12, bold, 16, 1.2),
  button: {
    default: createFontCSS(16, bold),
    big: createFontCSS(16, bold),
    bigFixedHeight: createFontCSS(16, bold, 20),
  },
  inputField: { label: createFontCSS(15, regular) },
  paragraphAlternative: createFontCSS(14, regular, 21),
  paragraphMediumAlternative: createFontCSS(14, medium, 21),
  paragraphBoldAlternative: createFontCSS(14, bold, 21),
  paragraphExtraBoldAlternative: createFontCSS(14, extraBold, 21),
  paragraph: createFontCSS(15, regular, 21),
  paragraphMedium: createFontCSS(15, medium, 21),
  paragraphBold: createFontCSS(15, bold, 21),
  paragraphExtraBold: createFontCSS(15, extraBold, 21),
  paragraphSpacedOut: createFontCSS(15, regular, 23, 0.15),
  paragraphSpacedOutFixedHeight: createFontCSS(15, regular, 22, 0.15),
  paragraphItalic: createFontCSS(15, italic, 23),
  paragraphItalicSpacedOut: createFontCSS(15, italic, 23, 0.15),
  paragraphMediumSpacedOut: createFontCSS(15, medium, 21, 0.45),
  paragraphBoldSpacedOut: createFontCSS(15, bold, 21, 0.45),
  tabNavigation: createFontCSS(11, regular),
  tabNavigationMediumSpacedOut: createFontCSS(11, medium, 14, 1.1),
  tabNavigationBold: createFontCSS(11, bold),
  h0: createFontCSS(40, bold),
  h1: createFontCSS(35, medium),
  h1Bold: createFontCSS(35, bold),
  h1ExtraBold: createFontCSS(35, extraBold),
  h1Alternative: createFontCSS(32, bold),
  h1ExtraBoldItalic: createFontCSS(32, extraBoldItalic, 32),
  h2: createFontCSS(26, medium),
  h2Bold: createFontCSS(26, bold),
  h2Alternative: createFontCSS(24, medium),
  h2ExtraBoldAlternative: createFontCSS(24, extraBold, 30),
  h23ExtraBoldAlternative: createFontCSS(22, extraBold, 30),
  h3: createFontCSS(20, medium),
  h3Bold: createFontCSS(20, bold),
  h3BoldAlternative: createFontCSS(20, bold, 28),
  h3ExtraBoldAlternative: createFontCSS(20, extraBold, 28),
  h4: createFontCSS(16, medium),
  h4SpacedOut: createFontCSS(16, medium, undefined, 0.16),
  h4Bold: createFontCSS(16, bold),
  h4BoldSpacedOut: createFontCSS(16, bold, undefined, 0.16),
  h4BoldMoreSpacedOut: createFontCSS(16, bold, undefined, 0.64),
} as const;
