import { fetchFirstFaces, fontFamily, registerFonts } from '@/device/fonts';
import { log } from '@/utils/log';

/** The older interface's faces by their role. */
export const APP_FONTS = {
  regular: fontFamily('PlusJakartaSans-Regular'),
  bold: fontFamily('PlusJakartaSans-Bold'),
  boldItalic: fontFamily('PlusJakartaSans-BoldItalic'),
  extraBold: fontFamily('PlusJakartaSans-ExtraBold'),
  extraBoldItalic: fontFamily('PlusJakartaSans-ExtraBoldItalic'),
  extraLight: fontFamily('PlusJakartaSans-ExtraLight'),
  extraLightItalic: fontFamily('PlusJakartaSans-ExtraLightItalic'),
  italic: fontFamily('PlusJakartaSans-Italic'),
  light: fontFamily('PlusJakartaSans-Light'),
  lightItalic: fontFamily('PlusJakartaSans-LightItalic'),
  medium: fontFamily('PlusJakartaSans-Medium'),
  mediumItalic: fontFamily('PlusJakartaSans-MediumItalic'),
} as const;

/** Never fails: texts without their face are drawn in the system's. */
export const prepareFonts = () =>
  registerFonts('older').catch((error) => log('Error at loading fonts:', error));

/** The redesigned interface's faces. Never fails either. */
export const prepareFontsV2 = () =>
  registerFonts('redesigned').catch((error) => log('Error at loading v2 fonts:', error));

/** Without waiting: a text whose face comes late changes over. */
export const fetchFonts = (set: 'older' | 'redesigned') =>
  void fetchFirstFaces(set).catch((error) => log('Error at fetching fonts:', error));
