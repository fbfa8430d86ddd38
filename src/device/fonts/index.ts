/*
 * Loads the font files of a set on phones, under the names that styles ask for. registerFonts
 * picks the set's table and hands it whole to Expo, which registers each file under its key.
 * fontFamily then gives styles that same key, so a set has to be registered before texts can be
 * drawn in it.
 */
import { loadAsync } from 'expo-font';

import type { FetchFirstFaces, FontFamily, FontSet, OlderFace, RedesignedFace, RegisterFonts } from './types';

/**
 * Weight and slant are part of the name, as each file holds a single cut. The Record type turns a
 * face without an entry into a compile error.
 */
const older: Record<OlderFace, number> = {
  'PlusJakartaSans-Regular': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-Regular.ttf'),
  'PlusJakartaSans-Bold': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-Bold.ttf'),
  'PlusJakartaSans-BoldItalic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-BoldItalic.ttf'),
  'PlusJakartaSans-ExtraBold': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-ExtraBold.ttf'),
  'PlusJakartaSans-ExtraBoldItalic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-ExtraBoldItalic.ttf'),
  'PlusJakartaSans-ExtraLight': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-ExtraLight.ttf'),
  'PlusJakartaSans-ExtraLightItalic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-ExtraLightItalic.ttf'),
  'PlusJakartaSans-Italic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-Italic.ttf'),
  'PlusJakartaSans-Light': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-Light.ttf'),
  'PlusJakartaSans-LightItalic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-LightItalic.ttf'),
  'PlusJakartaSans-Medium': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-Medium.ttf'),
  'PlusJakartaSans-MediumItalic': require('../../../assets/fonts/PlusJakartaSans/PlusJakartaSans-MediumItalic.ttf'),
};

/**
 * The key decides what styles write, the file what is drawn: 'QuinoaRound-UltraBold' shows
 * Figtree-Black. Another file can stand behind a key without a change to any style.
 */
const redesigned: Record<RedesignedFace, number> = {
  'EuclidCircularB-Light': require('../../../assets/fonts/v2/Figtree-Light.ttf'),
  'EuclidCircularB-Regular': require('../../../assets/fonts/v2/Figtree-Regular.ttf'),
  'EuclidCircularB-Medium': require('../../../assets/fonts/v2/Figtree-Medium.ttf'),
  'EuclidCircularB-Semibold': require('../../../assets/fonts/v2/Figtree-Semibold.ttf'),
  'EuclidCircularB-Bold': require('../../../assets/fonts/v2/Figtree-Bold.ttf'),
  'QuinoaRound-UltraBold': require('../../../assets/fonts/v2/Figtree-Black.ttf'),
};

const sets: Record<FontSet, Record<string, number>> = { older, redesigned };

export const registerFonts = ((set) => loadAsync(sets[set])) satisfies RegisterFonts;

// On phones `registerFonts` has loaded them already.
export const fetchFirstFaces: FetchFirstFaces = async () => {};

export const fontFamily = ((face) => face) satisfies FontFamily;
