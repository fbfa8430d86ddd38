/* eslint-disable @typescript-eslint/no-require-imports -- that is how files are named to the bundler */
import type { FetchFirstFaces, FontFamily, FontSet, OlderFace, RedesignedFace, RegisterFonts } from './types';

/*
 * One variable file serves all weights of a family: the weight that a rule declares is the one it is drawn in.
 * Texts appear at once in the system's face and change over when the file is here ("swap"); the second file of
 * each family, with the letters of further languages, is fetched only by pages that hold such letters.
 */
type Files = { latin: string; further: string };

const upright: Files = {
  latin: require('../../../assets/fonts/web/plus-jakarta-sans-latin-wght-normal.woff2'),
  further: require('../../../assets/fonts/web/plus-jakarta-sans-latin-ext-wght-normal.woff2'),
};
const italic: Files = {
  latin: require('../../../assets/fonts/web/plus-jakarta-sans-latin-wght-italic.woff2'),
  further: require('../../../assets/fonts/web/plus-jakarta-sans-latin-ext-wght-italic.woff2'),
};
const figtree: Files = {
  latin: require('../../../assets/fonts/web/figtree-latin-wght-normal.woff2'),
  further: require('../../../assets/fonts/web/figtree-latin-ext-wght-normal.woff2'),
};

const LATIN =
  'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD';
const FURTHER =
  'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+1D00-1DBF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113,U+2C60-2C7F,U+A720-A7FF';

const older: Record<OlderFace, [Files, number]> = {
  'PlusJakartaSans-Regular': [upright, 400],
  'PlusJakartaSans-Bold': [upright, 700],
  'PlusJakartaSans-BoldItalic': [italic, 700],
  'PlusJakartaSans-ExtraBold': [upright, 800],
  'PlusJakartaSans-ExtraBoldItalic': [italic, 800],
  'PlusJakartaSans-ExtraLight': [upright, 200],
  'PlusJakartaSans-ExtraLightItalic': [italic, 200],
  'PlusJakartaSans-Italic': [italic, 400],
  'PlusJakartaSans-Light': [upright, 300],
  'PlusJakartaSans-LightItalic': [italic, 300],
  'PlusJakartaSans-Medium': [upright, 500],
  'PlusJakartaSans-MediumItalic': [italic, 500],
};

const redesigned: Record<RedesignedFace, [Files, number]> = {
  'EuclidCircularB-Light': [figtree, 300],
  'EuclidCircularB-Regular': [figtree, 400],
  'EuclidCircularB-Medium': [figtree, 500],
  'EuclidCircularB-Semibold': [figtree, 600],
  'EuclidCircularB-Bold': [figtree, 700],
  'QuinoaRound-UltraBold': [figtree, 900],
};

const sets: Record<FontSet, Record<string, [Files, number]>> = { older, redesigned };

const rule = (face: string, weight: number, file: string, letters: string) =>
  `@font-face{font-family:"${face}";src:url("${file}") format("woff2");font-weight:${weight};font-display:swap;unicode-range:${letters}}`;

export const registerFonts = (async (set) => {
  const id = `fonts-${set}`;
  if (document.getElementById(id)) return;
  const sheet = document.createElement('style');
  sheet.id = id;
  sheet.textContent = Object.entries(sets[set])
    .flatMap(([face, [files, weight]]) => [
      rule(face, weight, files.latin, LATIN),
      rule(face, weight, files.further, FURTHER),
    ])
    .join('');
  document.head.append(sheet);
}) satisfies RegisterFonts;

const firstFaces: Record<FontSet, string[]> = {
  older: ['PlusJakartaSans-Regular', 'PlusJakartaSans-Bold'],
  redesigned: Object.keys(redesigned),
};

export const fetchFirstFaces = (async (set) => {
  await registerFonts(set);
  await Promise.all(firstFaces[set].map((face) => document.fonts.load(`16px "${face}"`)));
}) satisfies FetchFirstFaces;

// react-native-web turns "System" into the list of the systems' own typefaces. Without it the browser would show a
// serif until the file is here.
export const fontFamily = ((face) => `${face},System`) satisfies FontFamily;
