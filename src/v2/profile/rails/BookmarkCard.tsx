/*
 * Draws a saved item as a card of fixed size: a picture over a tinted gradient, then the title, a
 * line of details and a bar that looks like a button. The whole of that is one press target that
 * calls `onPress`. When `onRemove` is given, a round button lies over the corner as a sibling of
 * the target, not inside it, so that the two presses stay apart.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { described } from '@/device/text/described';
import { BookmarkFilledIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { CTA } from '@/v2/feed/cards/looks';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { pillarColors, type PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useRailCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  title: string;
  meta: string;
  /**
   * Tints the gradient behind the picture, which is what shows in that area when there is no
   * image.
   */
  color: PillarColor;
  /**
   * An empty string counts as no picture. The `!!` matters, because a bare '' would end up as a
   * text child of a View, where React Native wants text inside Text.
   */
  imageUrl?: string;
  onPress: () => void;
  onRemove?: () => void;
  /**
   * Stands on the bar and also opens the accessible name, as in "Play session: Built to Scale".
   * The bar has no press handler of its own.
   */
  ctaLabel?: string;
};

/** Something saved, as large as the session cards beside it. */
export function BookmarkCard({
  title,
  meta,
  color,
  imageUrl,
  onPress,
  onRemove,
  ctaLabel = 'Play session',
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The card's size is fixed, and the picture takes the height that the texts leave. A title of
  // two lines makes the picture shorter, not the card taller.
  const { width, height } = useRailCardSizeV2();
  return (
    <View style={[styles.card, { width, height }]}>
      <Pressable
        role="button"
        aria-label={`${ctaLabel}: ${title}`}
        onPress={onPress}
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
      >
        <View style={styles.picture}>
          <Gradient
            colors={[`${pillarColors(color).c}40`, palette.profileBg]}
            angle={180}
            style={StyleSheet.absoluteFill}
          />
          {!!imageUrl && <Picture source={imageUrl} style={StyleSheet.absoluteFill} />}
        </View>
        <View style={styles.texts}>
          <BalancedText numberOfLines={2} style={styles.title}>
            {title}
          </BalancedText>
          <Text numberOfLines={1} style={styles.meta}>
            {meta}
          </Text>
          <Gradient {...CTA} style={styles.bar}>
            <PlayIcon size={18} />
            <Text style={styles.label}>{ctaLabel}</Text>
          </Gradient>
        </View>
      </Pressable>
      {onRemove && (
        <Pressable
          role="button"
          aria-label="Remove from My list"
          {...described(title)}
          hitSlop={8}
          onPress={onRemove}
          style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        >
          <BookmarkFilledIcon size={20} color="#FFFFFF" />
        </Pressable>
      )}
    </View>
  );
}

/**
 * Both the card and the bar need `overflow: 'hidden'` to clip what they hold to their round
 * corners. The remove button is a circle, 42 wide with a radius of 21. It stands 16 from the
 * edges, so its `hitSlop` of 8 stays within the card.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: {
    borderWidth: 1,
    borderRadius: tokens.cardRadius,
    overflow: 'hidden',
    borderColor: palette.bkItemBorder,
    backgroundColor: palette.bkItemBg,
  },
  target: { flex: 1 },
  pressed: { opacity: 0.85 },
  picture: { flex: 1 },
  texts: { padding: tokens.cardPad },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.fsCardTitle,
    lineHeight: Math.round(tokens.fsCardTitle * 1.25),
    color: palette.profileRowTitle,
  },
  meta: { marginTop: 6, fontFamily: FONT_FAMILY_V2.regular, fontSize: 14, color: palette.profileRowMeta },
  bar: {
    height: tokens.btnH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    marginTop: tokens.cardSplitMarginTop,
    borderRadius: tokens.btnH / 2,
    overflow: 'hidden',
  },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.fsCta, color: '#FFFFFF' },
  remove: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: 'rgba(6,14,24,0.62)',
  },
}));
