import type { ITheme } from '../configuration/types';
import { lighten, validateConfigColor } from './colors';

const SHADES = [0.25, 0.4, 0.45, 0.6] as const;

function shadesOf<Role extends string>(role: Role, color: string) {
  const shades = SHADES.map((amount, index) => [
    `${role}Shade${index + 1}`,
    validateConfigColor(lighten(color, amount)),
  ]);
  return Object.fromEntries(shades) as Record<`${Role}Shade${1 | 2 | 3 | 4}`, string>;
}

/** The colours that the kit's screens name by their role. `base` is the colour of texts. */
export const createTheme = (colors: ITheme) => ({
  primary: validateConfigColor(colors.primary_color),
  ...shadesOf('primary', colors.primary_color),
  secondary: validateConfigColor(colors.secondary_color),
  ...shadesOf('secondary', colors.secondary_color),
  background: validateConfigColor(colors.background_color),
  base: validateConfigColor(colors.base_color),
  baseShade1: validateConfigColor(colors.base_shade1_color),
  baseShade2: validateConfigColor(colors.base_shade2_color),
  baseShade3: validateConfigColor(colors.base_shade3_color),
  baseShade4: validateConfigColor(colors.base_shade4_color),
  /** Between things: seen on every ground, while `baseShade4` may be the background itself. */
  line: `${lighten(colors.base_shade3_color, 0) || '#808080'}40`,
  /** Words of less weight, which can be read on light and dark grounds. */
  quiet: `${lighten(colors.base_color, 0) || '#808080'}B3`,
  alert: validateConfigColor(colors.alert_color),
  error: '#D93B3B',
});

export type KitTheme = ReturnType<typeof createTheme>;

/** For a configuration without colours of its own. */
export const PLAIN_COLORS: ITheme = {
  primary_color: '#1054DE',
  secondary_color: '#292B32',
  base_color: '#292B32',
  base_shade1_color: '#636878',
  base_shade2_color: '#898E9E',
  base_shade3_color: '#A5A9B5',
  base_shade4_color: '#EBECEF',
  alert_color: '#D93B3B',
  background_color: '#FFFFFF',
};
