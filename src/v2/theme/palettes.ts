import type { ColorScheme } from '@/theme/colorScheme';
import { catalogueColors } from '@/v2/theme/palette/catalogue';
import { diagnosticColors } from '@/v2/theme/palette/diagnostic';
import type { GradientPair, Pair } from '@/v2/theme/palette/families';
import { feedColors } from '@/v2/theme/palette/feed';
import { frameColors } from '@/v2/theme/palette/frame';
import { journalColors } from '@/v2/theme/palette/journal';
import { memberColors } from '@/v2/theme/palette/member';
import { networkColors } from '@/v2/theme/palette/network';

const colors = {
  ...frameColors,
  ...feedColors,
  ...catalogueColors,
  ...journalColors,
  ...networkColors,
  ...diagnosticColors,
  ...memberColors,
};

type Colors = typeof colors;

/** Every colour that changes with the scheme, by its key. Seven keys hold the two stops of a gradient. */
export type Palette = {
  [Key in keyof Colors]: Colors[Key] extends GradientPair ? readonly [string, string] : string;
};

const paletteAt = (index: 0 | 1) =>
  Object.fromEntries(
    Object.entries(colors).map(([key, pair]: [string, Pair | GradientPair]) => [key, pair[index]]),
  ) as unknown as Palette;

const made: Partial<Record<ColorScheme, Palette>> = {};

/** Each is made when it is first drawn in: it has hundreds of colours, and most members see one scheme. */
export const V2_PALETTES: Record<ColorScheme, Palette> = {
  get dark() {
    return (made.dark ??= paletteAt(0));
  },
  get light() {
    return (made.light ??= paletteAt(1));
  },
};
