/*
 * Works out the sizes for a window. A bucket, chosen from width and height, picks a static table;
 * `getTokensV2` then replaces the tab bar height and, on phones with a known page, the feed card
 * sizes. Changed records are kept in `made`, so equal results share one object. `scaleTokenV2` and
 * the rail card size build on the same tables and records.
 */
import { hasSideRail, isTabletSizeClass, SHORT_WINDOW_MAX_HEIGHT, type SizeClass } from '@/theme/sizeClasses';
import { RAIL_CARD } from './constants';

export type Bucket = 'compact' | 'standard' | 'large';

const large = {
  fsPageTitle: 25,
  fsCardHeadline: 17.5,
  fsQuestion: 25,
  fsPollQ: 23,
  fsCta: 19,
  fsDiagCta: 17,
  cardPad: 28,
  cardMx: 20,
  cardRadius: 32,
  btnH: 58,
  tabbarH: 78,
  cardArt: 1,
  fsCardTitle: 21,
  cardHeadlineMarginTop: 24,
  cardThumbMarginTop: 34,
  cardTitleMarginTop: 28,
  cardMembersMarginTop: 16,
  cardSplitMarginTop: 28,
  cardStatsMarginTop: 22,
  cardMinHeight: 540,
  feedTallCardMinHeight: 588,
  feedTextCardMinHeight: 588,
  /** 0 means: not computed for this window. */
  feedCardHeight: 0,
  feedCardScale: 1,
  rpMicro: 11,
  rpSmall: 12.5,
  rpBody: 14,
  rpLead: 15.5,
  rpHead: 20,
  rpTitle: 28,
  rpDisplay: 40,
};

export type Tokens = typeof large;
export type TokenName = keyof Tokens;

const compact: Tokens = {
  fsPageTitle: 22,
  fsCardHeadline: 16,
  fsQuestion: 22,
  fsPollQ: 20.5,
  fsCta: 17,
  fsDiagCta: 16,
  cardPad: 22,
  cardMx: 15,
  cardRadius: 28,
  btnH: 52,
  tabbarH: 68,
  cardArt: 0.82,
  fsCardTitle: 17,
  cardHeadlineMarginTop: 16,
  cardThumbMarginTop: 18,
  cardTitleMarginTop: 18,
  cardMembersMarginTop: 12,
  cardSplitMarginTop: 18,
  cardStatsMarginTop: 16,
  cardMinHeight: 446,
  feedTallCardMinHeight: 446,
  feedTextCardMinHeight: 0,
  feedCardHeight: 0,
  feedCardScale: 1,
  rpMicro: 10.5,
  rpSmall: 12,
  rpBody: 13.5,
  rpLead: 15,
  rpHead: 19,
  rpTitle: 26,
  rpDisplay: 36,
};

const staticTokens: Record<Bucket, Tokens> = { compact, standard: large, large };

/** Height of a feed card to its width; compact windows have none. */
const heightRatio: Record<Bucket, number | undefined> = { compact: undefined, standard: 1.61, large: 1.61 };

export function deviceBucket(width: number, height = Infinity): Bucket {
  // A short window is compact however wide it is. Without a height, the default of Infinity leaves
  // the choice to the width.
  if (width <= 380 || height <= SHORT_WINDOW_MAX_HEIGHT) return 'compact';
  return width <= 420 ? 'standard' : 'large';
}

// The same window gives the very same record, so that styles built from it are built once.
const made = new Map<string, Tokens>();

function variant(bucket: Bucket, change: Partial<Tokens>): Tokens {
  // Standard and large share one table, so the key only tells compact from the rest. It holds
  // values without their names: one value for a tab bar change, four for a full one, as in
  // 'false|78|568|568|1'. A new kind of change with as many values could be taken for another.
  const key = `${bucket === 'compact'}|${Object.values(change).join('|')}`;
  const known = made.get(key);
  if (known) return known;
  const tokens = { ...staticTokens[bucket], ...change };
  made.set(key, tokens);
  return tokens;
}

/** `page` is the feed's width and the window's height; `insets` the safe area's top and bottom together. */
export function getTokensV2(
  bucket: Bucket,
  sizeClass: SizeClass = 'phone',
  page?: { width: number; height: number },
  insets = 0,
): Tokens {
  const sideRail = hasSideRail(sizeClass);
  const tabbarH = sideRail || isTabletSizeClass(sizeClass) ? 0 : staticTokens[bucket].tabbarH;
  const base = tabbarH ? staticTokens[bucket] : variant(bucket, { tabbarH });
  const ratio = heightRatio[bucket];
  if (isTabletSizeClass(sizeClass) || !ratio || !page) return base;

  // Beside a side rail both height limits below grow by 68: the deductions become 202 and 109.
  const reserve = sideRail ? 68 : 0;
  const cardWidth = page.width - 2 * base.cardMx;
  const tall = cardWidth * ratio;
  // `variant` starts again from the static table, so `tabbarH` must be passed once more or a 0
  // would be lost. A 393 × 852 window with insets of 93 has a 353 wide card: 353 × 1.61 is 568.33,
  // under both limits of 582, so both heights are 568. The lower bounds win over the window: at
  // height 760 the limits are 490, yet the heights are 540 and 500.
  return variant(bucket, {
    tabbarH,
    cardMinHeight: Math.round(Math.max(base.cardMinHeight, Math.min(tall, page.height - (270 - reserve)))),
    feedCardHeight: Math.round(Math.max(500, Math.min(tall, page.height - insets - (177 - reserve)))),
    feedCardScale: Math.round(Math.min(1.12, Math.max(0.92, cardWidth / 353)) * 100) / 100,
  });
}

/** Fits a size drawn for large windows to the bucket, in steps of half a point. */
export function scaleTokenV2(value: number, tokenName: TokenName, bucket: Bucket) {
  // Compares the static tables, not the window's own record, so the token must not be 0 in
  // `large`. For 'fsPageTitle' in compact, 30 × 22 / 25 is 26.4, which rounds to 26.5.
  const ratio = staticTokens[bucket][tokenName] / large[tokenName];
  return Math.round(value * ratio * 2) / 2;
}

export function getRailCardSizeV2(tokens: Tokens, isTablet: boolean, pageWidth: number, isCompact = false) {
  return {
    width: isTablet ? RAIL_CARD.tabletWidth : Math.round(pageWidth * RAIL_CARD.phoneWidthRatio),
    height: isCompact ? tokens.cardMinHeight : RAIL_CARD.height,
    radius: tokens.cardRadius,
    gap: RAIL_CARD.gap,
  };
}
