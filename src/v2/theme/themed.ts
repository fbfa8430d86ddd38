/*
 * Turns a style builder into a hook that returns the style sheet for the current look. Each hook
 * has its own cache, first by token record, then by a string of the other traits. This relies on
 * `getTokensV2` returning the same record for the same window.
 */
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

import type { ColorScheme } from '@/theme/colorScheme';
import type { Palette } from './palettes';
import type { Bucket, Tokens } from './tokens';
import { useV2Theme } from './useV2Theme';

type Look = { palette: Palette; tokens: Tokens; bucket: Bucket; scheme: ColorScheme; isTablet: boolean };
type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Styles that depend on the theme, built once for each look of the window:
 * `const useStyles = themed(({ palette }) => ({ card: { backgroundColor: palette.screenBg } }));`
 */
export function themed<T extends Styles | StyleSheet.NamedStyles<T>>(build: (look: Look) => T): () => T {
  const built = new WeakMap<Tokens, Map<string, T>>();
  return function useThemedStyles() {
    const { palette, tokens, bucket, scheme, isTablet } = useV2Theme();
    let ofTokens = built.get(tokens);
    if (!ofTokens) built.set(tokens, (ofTokens = new Map()));
    // The palette is left out because the scheme picks it. A trait that can vary on its own must
    // join this key, or stale styles come back.
    const key = `${scheme}${bucket}${isTablet}`;
    let styles = ofTokens.get(key);
    if (!styles) {
      styles = StyleSheet.create(build({ palette, tokens, bucket, scheme, isTablet }) as any) as T;
      ofTokens.set(key, styles);
    }
    return styles;
  };
}
