/*
 * Shows two ways side by side, each a picture with a caption, the first marked as popular by a
 * blue border, a tag and a blue caption. It takes no props and reacts to no presses.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { LakeScene } from '@/onboarding/kit/scenes/LakeScene';
import { MountainScene } from '@/onboarding/kit/scenes/MountainScene';
import { COLORS } from '@/theme/colors';
import { IS_ON_WIDE_SCREEN } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

/**
 * Pictures measure 124 by 130, or 248 by 260 on a wide screen.
 */
const SCALE = IS_ON_WIDE_SCREEN ? 2 : 1;

/** With a guide to the top, or along the shore on one's own. */
export const WaysPictures = () => (
  <View style={styles.row}>
    <View style={styles.column}>
      <View style={[styles.picture, styles.popular]}>
        <MountainScene stage={3} />
      </View>
      <View style={styles.tag}>
        <Text style={styles.tagText}>MOST POPULAR</Text>
      </View>
      <BalancedText style={[styles.caption, styles.popularCaption]}>
        I want the full tailored experience
      </BalancedText>
    </View>
    <View style={styles.column}>
      <View style={styles.picture}>
        <LakeScene />
      </View>
      <BalancedText style={styles.caption}>I will try without help or coaching</BalancedText>
    </View>
  </View>
);

const { font, radius } = AppStylesCSS;

/**
 * A column is 16 wider than its picture, which gives the caption 8 more on each side. The gap
 * gives those 16 back, so the pictures themselves stand 40 apart. The tag is 24 high and starts 12
 * above the column, centring it on the picture's upper edge; it is a sibling of the picture
 * because `overflow: 'hidden'` would clip it inside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 40 - 16 },
  column: { width: 124 * SCALE + 16, alignItems: 'center' },
  picture: {
    ...(IS_ON_WIDE_SCREEN ? radius.default : radius.small),
    width: 124 * SCALE,
    height: 130 * SCALE,
    overflow: 'hidden',
  },
  popular: { borderWidth: 3, borderColor: COLORS.blues.primary2 },
  tag: {
    ...radius.circular,
    position: 'absolute',
    top: -12,
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 10,
    backgroundColor: COLORS.blues.primary2,
  },
  tagText: { ...font.smallBold, color: COLORS.white },
  caption: { ...font.paragraph, marginTop: 12, textAlign: 'center', color: COLORS.greys.medium },
  popularCaption: { color: COLORS.blues.primary2 },
});
