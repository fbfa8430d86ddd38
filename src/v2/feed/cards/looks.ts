/** Colours that the session card's front and its faces share. */
import type { ColorScheme } from '@/theme/colorScheme';
import { pillarColors } from '@/v2/theme/pillarColors';

export const AMBER = '#E0A85A';

export const CTA = {
  colors: ['#5BBDF8', '#2EA6F0', '#1C82C8'],
  locations: [0, 0.55, 1],
  angle: 90,
} as const;

/** The small line above a card's or a face's title. */
export const kickerColor = (color: string, scheme: ColorScheme) =>
  scheme === 'dark' ? AMBER : pillarColors(color).kicker;

export const faceBackground = (color: string, scheme: ColorScheme) => {
  const { darkGradient, mid } = pillarColors(color);
  return scheme === 'dark' ? darkGradient[0] : mid;
};

/** The front's gradient, from top to bottom. */
export function cardGradient(color: string, scheme: ColorScheme) {
  const { c1, mid, c2, darkGradient } = pillarColors(color);
  return scheme === 'dark'
    ? { colors: darkGradient, angle: 180 }
    : { colors: [c1, mid, c2], locations: [0, 0.55, 1], angle: 180 };
}
