/*
 * Brings window size, safe area and colour scheme together into the theme that components read.
 * `useLayoutV2` does the measuring, and the other hooks here add the palette, scaling or card
 * sizes to it. The mentor card is cut from the rail card, which takes its width from the page
 * context, so a provider above changes both.
 */
import { createContext, use } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useV2ColorScheme, type ColorScheme } from '@/theme/colorScheme';
import {
  hasSideRail,
  isTabletSizeClass,
  pageMaxWidthFor,
  SIDE_RAIL,
  sideChromeWidthFor,
  sidebarWidthFor,
  sizeClassForWindow,
  type PageKind,
  type SizeClass,
} from '@/theme/sizeClasses';
import { V2_PALETTES, type Palette } from './palettes';
import {
  deviceBucket,
  getRailCardSizeV2,
  getTokensV2,
  scaleTokenV2,
  type Bucket,
  type TokenName,
  type Tokens,
} from './tokens';

export type V2Theme = {
  bucket: Bucket;
  sizeClass: SizeClass;
  isTablet: boolean;
  sideRail: boolean;
  sideRailWidth: number;
  sidebarWidth: number;
  contentWidth: number;
  pageMaxWidth: (kind: PageKind) => number | undefined;
  tokens: Tokens;
  scale: (value: number, tokenName: TokenName) => number;
  scheme: ColorScheme;
  palette: Palette;
};

/** The width of the page around a component; null means the window's. */
export const PageWidthContextV2 = createContext<number | null>(null);

export function useLayoutV2() {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const sizeClass = sizeClassForWindow(width, height);
  const contentWidth = width - sideChromeWidthFor(sizeClass);
  // The bucket goes by the width left after the side chrome, so a wide window can still get a
  // smaller bucket.
  const bucket = deviceBucket(contentWidth, height);
  const feedWidth = Math.min(contentWidth, pageMaxWidthFor(sizeClass, 'feed') ?? contentWidth);
  const tokens = getTokensV2(bucket, sizeClass, { width: feedWidth, height }, top + bottom);
  return { sizeClass, bucket, contentWidth, tokens };
}

export function useDeviceTokens() {
  const { bucket, tokens } = useLayoutV2();
  return { bucket, tokens };
}

export function useV2Theme(): V2Theme {
  const { sizeClass, bucket, contentWidth, tokens } = useLayoutV2();
  const scheme = useV2ColorScheme();
  const sideRail = hasSideRail(sizeClass);
  // This object and its functions are made on each call, while `tokens` and `palette` keep their
  // identity; depend on those in effects and caches.
  return {
    bucket,
    sizeClass,
    isTablet: isTabletSizeClass(sizeClass),
    sideRail,
    sideRailWidth: sideRail ? SIDE_RAIL.reserve : 0,
    sidebarWidth: sidebarWidthFor(sizeClass),
    contentWidth,
    pageMaxWidth: (kind) => pageMaxWidthFor(sizeClass, kind),
    tokens,
    scale: (value, tokenName) => scaleTokenV2(value, tokenName, bucket),
    scheme,
    palette: V2_PALETTES[scheme],
  };
}

export function usePageWidthV2() {
  const { width } = useWindowDimensions();
  // A provided width of 0 is kept; only null or undefined falls back to the window, whose width
  // still includes any side chrome.
  return use(PageWidthContextV2) ?? width;
}

export function useRailCardSizeV2() {
  const { sizeClass, bucket, tokens } = useLayoutV2();
  const size = getRailCardSizeV2(
    tokens,
    isTabletSizeClass(sizeClass),
    usePageWidthV2(),
    bucket === 'compact',
  );
  return {
    ...size,
    pad: tokens.cardPad,
    aspect: size.height / size.width,
    // Keeps the card's proportions at another width: double the width gives double the height,
    // rounded to a whole number.
    heightForWidth: (width: number) => Math.round((width * size.height) / size.width),
  };
}

const MENTOR_CARD_ASPECT = 175 / 103;

export function useMentorCardSizeV2() {
  const { width, radius, gap, pad } = useRailCardSizeV2();
  // The height follows from the narrowed width: 240 gives 240 × 175 / 103, or 408 after rounding.
  // Radius, gap and padding stay those of the rail card.
  const cardWidth = width - 37;
  return {
    width: cardWidth,
    height: Math.round(cardWidth * MENTOR_CARD_ASPECT),
    aspect: MENTOR_CARD_ASPECT,
    radius,
    gap,
    pad,
  };
}
