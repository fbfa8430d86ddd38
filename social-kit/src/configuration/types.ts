import type { PREFERRED_THEME, THEME_COLORS } from './ids';

export type ITheme = Record<keyof typeof THEME_COLORS, string>;

/** The settings of one page, component or element. Which fields it has depends on the element. */
export type Customization = {
  text?: string;
  icon?: string;
  image?: string;
  theme?: { light?: Record<string, string>; dark?: Record<string, string> };
  [field: string]: unknown;
};

export type IConfigRaw = {
  preferred_theme: keyof typeof PREFERRED_THEME;
  /** `member`: who has no name. */
  terminology: { community: string; communities: string; member: string };
  theme: { light: ITheme; dark: ITheme };
  /** Elements that are not shown, by id path: "page/component/element". */
  excludes: string[];
  /** By id path. */
  customizations: Record<string, Customization>;
};
