/*
 * Shows one path as a large pressable card below a kicker line. The cover stacks its layers in the
 * order in which they are drawn: a glow in the path's color, the picture over it, a gradient that
 * darkens towards the bottom, and the badge on top. The name and a line of counts follow beneath.
 * A press hands the whole path model back to the caller.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { counted } from '@/utils/counted';
import type { PathCardModel } from '@/v2/catalogue/types';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { pillarColors } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { FavGlow } from './FavGlow';
import { StarIcon } from './StarIcon';

type Props = { path: PathCardModel; onPress: (path: PathCardModel) => void };

/** The path that most members take to an outcome. */
export function OutcomeFavorite({ path, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // An undefined member count becomes 0 here, so an unknown number and no members are treated
  // alike below.
  const { name, color, lessons, memberCount = 0, realCollection } = path;
  // The separating dot belongs to this suffix, so nothing dangles after the lesson count when
  // there are no members. A count of 1234 gives " · 1,234 on this path" in an English locale.
  const followers = memberCount > 0 ? ` · ${memberCount.toLocaleString()} on this path` : '';
  return (
    <View>
      <Text style={styles.kicker}>{"EVERYONE'S FAVORITE"}</Text>
      <Pressable
        role="button"
        onPress={() => onPress(path)}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <View style={styles.cover}>
          <FavGlow color={pillarColors(color).c} />
          <Picture
            first
            source={presentUrls(realCollection.imageUrl, realCollection.thumbImageUrl)}
            style={StyleSheet.absoluteFill}
          />
          <Gradient
            colors={['rgba(12,24,38,0)', 'rgba(12,24,38,0.55)']}
            angle={180}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.badge}>
            <View style={styles.badgeTint} />
            <StarIcon size={13} color={palette.ocFavBadgeText} />
            <Text style={styles.badgeText}>Most loved</Text>
          </View>
        </View>
        <View style={styles.texts}>
          <BalancedText numberOfLines={2} style={styles.name}>
            {name}
          </BalancedText>
          <Text style={styles.meta}>{`${counted(lessons.length, 'lesson')}${followers}`}</Text>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The card and the cover clip what they hold, so the picture and the gradient follow the rounded
 * corners. The badge clips as well, because its tint fills it as an absolute first child: the tint
 * lies over the dark background but under the star and the text. If it came later in the badge, it
 * would cover them.
 */
const useStyles = themed(({ palette }) => ({
  kicker: {
    marginBottom: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.4,
    color: palette.ocKicker,
  },
  card: {
    borderWidth: 1,
    borderRadius: 22,
    overflow: 'hidden',
    borderColor: palette.ocFavBorder,
    backgroundColor: palette.ocFavBg,
  },
  pressed: { opacity: 0.85, transform: [{ scale: 0.99 }] },
  cover: { height: 150, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 14,
    left: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 11,
    borderRadius: 14,
    overflow: 'hidden',
    // The text must be legible on any picture.
    backgroundColor: 'rgba(12,24,38,0.78)',
  },
  badgeTint: { ...StyleSheet.absoluteFill, backgroundColor: palette.ocFavBadgeBg },
  badgeText: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 12, color: palette.ocFavBadgeText },
  texts: { gap: 6, paddingVertical: 16, paddingHorizontal: 18 },
  name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 21, lineHeight: 26, color: palette.ocFavName },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.ocFavMeta },
}));
