/*
 * Draws grey shimmering bars where a session card will stand: headline, artwork, title, members,
 * button and counters. The bar widths are shares of the card's inner width, worked out from the
 * page and the theme's tokens. It holds no state of its own.
 */
import { View, type ViewStyle } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { useShimmerColors } from '@/v2/components/useShimmerColors';
import { themed } from '@/v2/theme/themed';
import { usePageWidthV2, useV2Theme } from '@/v2/theme/useV2Theme';

/** The outline of a session card that is on its way; `isTop`: of today's. */
export function SessionCardSkeleton({ isTop = false }: { isTop?: boolean }) {
  const styles = useStyles();
  const { tokens, pageMaxWidth } = useV2Theme();
  const colors = useShimmerColors();
  // Where the theme sets no maximum for the feed, `Infinity` leaves the page's own width.
  const page = Math.min(usePageWidthV2(), pageMaxWidth('feed') ?? Infinity);
  // Margins and padding go off on both sides: a page of 390 with a margin of 16 and a padding of
  // 20 leaves 318, and `share(90)` is then 286. The lower bound keeps bars from negative widths.
  const inner = Math.max(0, page - 2 * tokens.cardMx - 2 * tokens.cardPad);
  const share = (percent: number) => Math.round((inner * percent) / 100);

  // `more` comes last, so it can replace the common radius and margin.
  const bar = (width: number, height: number, more?: ViewStyle) => (
    <Shimmer colors={colors} style={[styles.bar, { width, height }, more]} />
  );

  const artwork = 110 * tokens.cardArt;
  return (
    <View style={styles.card}>
      {isTop && bar(140, 13)}
      {bar(share(90), 20, isTop ? { marginTop: 14 } : undefined)}
      {bar(share(70), 20)}
      <View style={styles.spacer} />
      {bar(artwork, artwork, { borderRadius: 20, marginVertical: 14 })}
      <View style={styles.spacer} />
      {bar(share(60), 17)}
      {bar(share(45), 13)}
      <View style={styles.spacer} />
      {bar(share(100), tokens.btnH, { marginTop: 24, borderRadius: tokens.btnH / 2 })}
      <View style={styles.spacer} />
      <View style={styles.counters}>
        {bar(40, 13)}
        {bar(40, 13)}
      </View>
    </View>
  );
}

/**
 * Margins, padding and radius repeat those of `SessionCard` and `SessionCardFront`; change them
 * together, or the feed jumps when the card arrives. A `feedCardHeight` of 0 means no minimum.
 */
const useStyles = themed(({ tokens, scheme }) => ({
  card: {
    marginTop: 10,
    marginHorizontal: tokens.cardMx,
    marginBottom: 22,
    minHeight: tokens.feedCardHeight || undefined,
    padding: tokens.cardPad,
    paddingBottom: tokens.cardPad - 2,
    borderRadius: tokens.cardRadius,
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: scheme === 'dark' ? '#101B28' : '#EEF2F5',
  },
  bar: { borderRadius: 8, marginBottom: 10 },
  spacer: { flexGrow: 1 },
  counters: { alignSelf: 'flex-start', flexDirection: 'row', gap: 18, marginTop: 6 },
}));
