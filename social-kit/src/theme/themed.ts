import { StyleSheet } from 'react-native';

import type { KitTheme } from './createTheme';
import { useKitTheme } from './ThemeProvider';

/**
 * Styles in the kit's colours, built once a theme:
 * `const useStyles = themed((colors) => ({ page: { backgroundColor: colors.background } }));`
 * An element with colours of its own hands them in: `useStyles(themeStyles.colors)`.
 */
export function themed<T extends StyleSheet.NamedStyles<T> | StyleSheet.NamedStyles<any>>(
  build: (colors: KitTheme) => T & StyleSheet.NamedStyles<any>,
) {
  const built = new WeakMap<KitTheme, T>();
  return function useThemedStyles(own?: KitTheme): T {
    const theme = useKitTheme();
    const colors = own ?? theme;
    let styles = built.get(colors);
    if (!styles) built.set(colors, (styles = StyleSheet.create(build(colors))));
    return styles;
  };
}
