/*
 * Builds the style sheet of the explore page from a theme and a window width. The width decides
 * two measures, the side margin and the size of names, and the theme gives the colours. Shared
 * pieces are made first as plain objects and then spread into the styles that need them, so a
 * change to one of them reaches all its users.
 */
import { StyleSheet } from 'react-native';

import { FONTS } from '../theme/fonts';
import type { KitTheme } from '../theme/createTheme';

/**
 * The limit itself still counts as narrow: 380 gives a margin of 16 and names of 14, while 381
 * gives 20 and 15.
 */
const NARROW = 380;

/** Recommended communities in a row, trending ones in a numbered list, categories in two columns. */
export function explorePageStyles(theme: KitTheme, windowWidth: number) {
  const isNarrow = windowWidth <= NARROW;
  const side = isNarrow ? 16 : 20;
  const name = { fontFamily: FONTS.semibold, fontSize: isNarrow ? 14 : 15, color: theme.base };
  const detail = { fontFamily: FONTS.regular, fontSize: 13, color: theme.quiet };
  // Without `as const` the two values would widen to `string`, which the style types do not accept
  // once they are spread below.
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.background },
    content: { paddingBottom: 60 },
    search: {
      ...row,
      gap: 10,
      minHeight: 44,
      marginTop: 4,
      marginHorizontal: side,
      paddingHorizontal: 14,
      borderWidth: 1,
      borderRadius: 22,
      borderColor: theme.line,
      backgroundColor: theme.baseShade4,
    },
    texts: { flex: 1 },
    section: { paddingTop: 24 },
    sectionHead: { ...row, justifyContent: 'space-between', paddingHorizontal: side, marginBottom: 12 },
    sectionTitle: { fontFamily: FONTS.bold, fontSize: 22, color: theme.base },
    waiting: { justifyContent: 'center' },
    viewAll: { fontFamily: FONTS.medium, fontSize: 14, color: theme.primary },
    recommendedRow: { paddingHorizontal: side, gap: 12 },
    recommendedCard: {
      width: 175,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.line,
      overflow: 'hidden',
      backgroundColor: theme.baseShade4,
    },
    trendingItem: { ...row, gap: 12, paddingHorizontal: side, paddingVertical: 8 },
    trendingNumber: { ...name, width: 20 },
    trendingAvatar: { width: 48, height: 48, borderRadius: 24 },
    categories: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: side },
    category: { ...row, width: '50%', gap: 10, paddingVertical: 8 },
    categoryAvatar: { width: 46, height: 46, borderRadius: 23 },
    name,
    detail,
  });
}
