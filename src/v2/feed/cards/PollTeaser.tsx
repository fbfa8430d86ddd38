/*
 * Draws one comment in a pressable box under a short question, and animates itself in when
 * mounted. The theme colors the box and its words, while the poll's `color` tints the question and
 * the arrow in the light scheme. It keeps no state, so a parent decides when it appears by
 * mounting it.
 */
import { Pressable, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Path } from 'react-native-svg';

import { moving } from '@/device/animation/moving';
import { BalancedText } from '@/device/text/BalancedText';
import { Drawing, round } from '@/theme/icons/Drawing';
import { Avatar } from '@/v2/components/Avatar';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { curves } from '@/v2/theme/motion';
import { pillarColors } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AMBER } from './looks';

/**
 * The `color` here belongs to the comment and goes to the avatar with the other fields. The poll's
 * color is passed separately.
 */
export type TeaserComment = { name: string; text: string; color: string; avatarUrl?: string };

/**
 * Without `onPress` the box is still announced as a button, but a press does nothing.
 */
type Props = { comment: TeaserComment; color: string; onPress?: () => void };

/** One member's word on the session, which leads into the discussion. */
export function PollTeaser({ comment, color, onPress }: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  // Both serve the light scheme only; the dark one uses fixed colors for the question and the
  // arrow, whatever the poll's color.
  const { kicker, cd } = pillarColors(color);
  const isDark = scheme === 'dark';
  // During the animation's delay the teaser is transparent but already takes up its room, so the
  // content around it moves first and the teaser then appears in place. Name and text share one
  // `Text`, so the limit of two lines covers both: a long name leaves fewer words of the comment.
  return (
    <Animated.View style={[styles.teaser, rising]}>
      <BalancedText style={[styles.question, { color: isDark ? 'rgba(224,168,90,0.62)' : kicker }]}>
        Do you agree with:
      </BalancedText>
      <Pressable role="button" aria-label="Open discussion" onPress={onPress} style={styles.box}>
        <Avatar {...comment} size={30} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.text}>
            <Text style={styles.name}>{comment.name}</Text>
            {` ${comment.text}`}
          </Text>
        </View>
        <Drawing size={18} stroke={isDark ? AMBER : cd} strokeWidth={2} {...round}>
          <Path d="M9 5l7 7-7 7" />
        </Drawing>
      </Pressable>
    </Animated.View>
  );
}

/** The teaser comes in once the shares and the total have stopped moving. */
const rising = moving({
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 10 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDelay: 1550,
  animationDuration: 500,
  animationTimingFunction: curves.easeIn,
  animationFillMode: 'both',
});

/**
 * `words` takes the width left between the avatar and the arrow; without `flex: 1` a long comment
 * would push the arrow out of the box. The nested `name` inherits size and line height from `text`
 * and changes only the font and color.
 */
const useStyles = themed(({ palette, bucket }) => ({
  teaser: {
    marginTop: bucket === 'compact' ? 12 : 20,
  },
  question: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, textAlign: 'center' },
  box: {
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.faceCmtBorder,
    backgroundColor: palette.faceCmtBg,
  },
  words: { flex: 1 },
  text: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    lineHeight: 18,
    color: palette.faceCmtText,
  },
  name: { fontFamily: FONT_FAMILY_V2.bold, color: palette.faceCmtName },
}));
