import { fontFamily } from '@/device/fonts';

export const RAIL_CARD = { phoneWidthRatio: 0.88, tabletWidth: 319, height: 588, gap: 14 } as const;

/** The names under which the redesigned interface's fonts are registered at start. */
export const FONT_FAMILY_V2 = {
  light: fontFamily('EuclidCircularB-Light'),
  regular: fontFamily('EuclidCircularB-Regular'),
  medium: fontFamily('EuclidCircularB-Medium'),
  semibold: fontFamily('EuclidCircularB-Semibold'),
  bold: fontFamily('EuclidCircularB-Bold'),
  display: fontFamily('QuinoaRound-UltraBold'),
} as const;

/** Brand colours, the same in both schemes. */
export const COLORS_V2 = {
  blue: '#1FA2F0',
  navy: '#0E1A28',
  c: '#1FA2F0',
  cd: '#1774B0',
  c1: '#CFE9FB',
  c2: '#E9F4FD',
} as const;
