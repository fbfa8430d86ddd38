/*
 * Draws one short as a tile for the grid: an upright still with a play badge, and the title below
 * it. Questions get a chip in the upper left corner and a known duration one in the lower right.
 * The whole tile is one button, and the tile neither plays nor loads a video itself.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * Dark at both ends and clear from 0.3 to 0.65, so the middle of the still keeps its own light.
 */
const SHADE = {
  colors: ['rgba(5,10,17,0.4)', 'rgba(5,10,17,0)', 'rgba(5,10,17,0)', 'rgba(5,10,17,0.5)'],
  locations: [0, 0.3, 0.65, 1],
  angle: 180,
};

type Props = {
  title: string;
  picture?: string;
  /** A question and its answer. */
  isAnswer?: boolean;
  /**
   * Already formatted. Left out or empty, it draws no chip.
   */
  duration?: string;
  onPress: () => void;
};

export function BonusClipTile({ title, picture, isAnswer, duration, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      aria-label={title}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <MentorPicture uri={picture} style={StyleSheet.absoluteFill} />
        <Gradient {...SHADE} style={StyleSheet.absoluteFill} />
        {isAnswer && <Text style={styles.answer}>Q&A</Text>}
        <View style={styles.badge}>
          <PlayIcon size={17} />
        </View>
        {!!duration && <Text style={styles.duration}>{duration}</Text>}
      </View>
      <BalancedText numberOfLines={2} style={styles.title}>
        {title}
      </BalancedText>
    </Pressable>
  );
}

/**
 * Shared by both chips and spread first, so each can override it, as the answer chip does with its
 * colour. The line height equals the height of 22, which centres the text; change them together.
 */
const chip = {
  position: 'absolute',
  height: 22,
  paddingHorizontal: 8,
  borderRadius: 7,
  overflow: 'hidden',
  fontFamily: FONT_FAMILY_V2.semibold,
  fontSize: 11.5,
  lineHeight: 22,
  color: '#FFFFFF',
} as const;

/**
 * Two tiles of 48% leave a gap of 4% between the columns. The ratio 0.5625 is 9 / 16, so a still
 * 180 wide is 320 high.
 */
const useStyles = themed(({ palette }) => ({
  tile: { width: '48%' },
  pressed: { opacity: 0.8 },
  picture: {
    aspectRatio: 0.5625,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    overflow: 'hidden',
  },
  answer: { ...chip, top: 10, left: 10, color: '#2A1B00', backgroundColor: '#E0A85A' },
  badge: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(6,14,24,0.55)',
  },
  duration: { ...chip, right: 10, bottom: 10, backgroundColor: 'rgba(6,14,24,0.65)' },
  title: {
    marginTop: 9,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    lineHeight: 19,
    color: palette.coBclipT,
  },
}));
