/*
 * Shows a heart and a count that act as one button. `useShownLikes` supplies the count, the
 * member's own like and the `toggle` that a press calls, so nothing is stored here.
 */
import { Pressable, Text } from 'react-native';

import { HeartIcon } from '@/theme/icons/LineIcons';
import { counted } from '@/utils/counted';
import type { RealComment } from '@/v2/lib/rozadComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { COMMENT_ACTION } from './CommentBody';
import { useShownLikes } from './useShownLikes';

const LIKED = '#E5566B';

/** The likes of a comment, with the member's own. */
export function LikeButton({ comment }: { comment: RealComment }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { likes, likedByMe, toggle } = useShownLikes(comment);
  // One colour serves the heart and the number, so both change together.
  const color = likedByMe ? LIKED : palette.faceCmtTime;
  // The label names what a press will do, so a liked comment reads "Unlike". `COMMENT_ACTION`
  // widens the touch area without moving the neighbours.
  return (
    <Pressable
      role="button"
      aria-label={`${likedByMe ? 'Unlike' : 'Like'}, ${counted(likes, 'like')}`}
      onPress={toggle}
      style={[COMMENT_ACTION, styles.button]}
    >
      <HeartIcon size={13} filled={likedByMe} color={color} />
      <Text style={[styles.count, { color }]}>{likes}</Text>
    </Pressable>
  );
}

const useStyles = themed(() => ({
  button: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12 },
}));
