/** The window's size class decides which side chrome is drawn and how wide a page may grow. */
export type SizeClass = 'phone' | 'fold' | 'foldWide' | 'tablet' | 'tabletWide';

/** A window wider than a phone and at most this high counts as a fold class, whatever its width. */
export const SHORT_WINDOW_MAX_HEIGHT = 700;

/** The tab bar as a column at the right: its width, its distance from the edge, what the content gives up for it. */
export const SIDE_RAIL = { width: 64, edge: 12, reserve: 88 } as const;

const FOLD_WIDE_PAGE_MAX_WIDTH = {
  feed: 406,
  journal: 560,
  network: 560,
  paths: 600,
  mentors: 600,
  profile: 560,
  settings: 560,
  activity: 560,
  diagnostic: 560,
  drawer: undefined,
} as const;

const TABLET_PAGE_MAX_WIDTH = {
  feed: { tablet: 406, tabletWide: 406 },
  journal: { tablet: 680, tabletWide: 720 },
  network: { tablet: 680, tabletWide: 720 },
  paths: { tablet: 820, tabletWide: 880 },
  mentors: { tablet: 940, tabletWide: 1040 },
  profile: { tablet: 720, tabletWide: 720 },
  settings: { tablet: 640, tabletWide: 640 },
  activity: { tablet: 680, tabletWide: 680 },
  diagnostic: { tablet: 680, tabletWide: 680 },
  drawer: { tablet: 860, tabletWide: 860 },
} as const;

export type PageKind = keyof typeof TABLET_PAGE_MAX_WIDTH;

export function sizeClassForWindow(width: number, height = Infinity): SizeClass {
  if (width > 440 && height <= SHORT_WINDOW_MAX_HEIGHT) return width >= 600 ? 'foldWide' : 'fold';
  if (width >= 1024) return 'tabletWide';
  if (width >= 768) return 'tablet';
  if (width >= 600) return 'foldWide';
  return width > 440 ? 'fold' : 'phone';
}

export const hasSideRail = (sizeClass: SizeClass) => sizeClass === 'fold' || sizeClass === 'foldWide';

export const isTabletSizeClass = (sizeClass: SizeClass) =>
  sizeClass === 'tablet' || sizeClass === 'tabletWide';

export function sidebarWidthFor(sizeClass: SizeClass) {
  if (sizeClass === 'tabletWide') return 228;
  return sizeClass === 'tablet' ? 212 : 0;
}

export const sideChromeWidthFor = (sizeClass: SizeClass) =>
  hasSideRail(sizeClass) ? SIDE_RAIL.reserve : sidebarWidthFor(sizeClass);

export function pageMaxWidthFor(sizeClass: SizeClass, page: PageKind): number | undefined {
  if (sizeClass === 'foldWide') return FOLD_WIDE_PAGE_MAX_WIDTH[page];
  if (sizeClass === 'tablet' || sizeClass === 'tabletWide') return TABLET_PAGE_MAX_WIDTH[page][sizeClass];
  return undefined;
}
