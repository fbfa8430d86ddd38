/*
 * Draws the row under a post in a list: a like button and a comment button, each with its number.
 * Pressing the first toggles the like through `usePostLike`, and pressing the second opens the
 * post's page, where comments are written. The labels for screen readers spell the counts out,
 * since the visible text is a bare number.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { asChosen } from '@/utils/asChosen';
import { counted } from '@/utils/counted';
import { LikeReactionIcon } from '../elements/icons';
import { useKitNavigation } from '../navigation/routes';
import type { FormattedPost } from '../store/formattedPost';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CommentButtonIconElement } from './CommentButtonIconElement';
import { LikeButtonIconElement } from './LikeButtonIconElement';
import { usePostLike } from './usePostLike';

type Props = { postId: string; listed?: FormattedPost; pageId?: string; componentId?: string };

/** A card's two buttons with their counts. */
export const FeedStyle = memo(function FeedStyle({ postId, listed, pageId, componentId }: Props) {
  const styles = useStyles();
  const { background } = useKitTheme();
  const navigation = useKitNavigation();
  // `commentsCount` can be undefined. The visible number is then blank, while the label falls back
  // to 0.
  const { isLiked, count, commentsCount, toggle } = usePostLike(postId, listed);
  // The icon elements spell these props with a capital `ID`, unlike the props of this component,
  // so they are renamed once for both.
  const ids = { pageID: pageId, componentID: componentId };
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={counted(count, 'like')}
        {...asChosen(isLiked)}
        hitSlop={12}
        onPress={toggle}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {isLiked ? (
          <LikeReactionIcon color={background} width={20} height={20} />
        ) : (
          <LikeButtonIconElement {...ids} width={20} height={20} />
        )}
        <Text style={[styles.count, isLiked && styles.liked]}>{count}</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label={counted(commentsCount ?? 0, 'comment')}
        hitSlop={12}
        onPress={() => navigation.navigate('PostDetail', { postId })}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <CommentButtonIconElement {...ids} width={20} height={20} />
        <Text style={styles.count}>{commentsCount}</Text>
      </Pressable>
    </View>
  );
});

/**
 * The gap of 28 leaves room for the `hitSlop` of 12 on both neighbours: 12 + 12 = 24, so their
 * touch areas don't overlap. Upwards and downwards the slop extends a 32 high button to 56.
 * Tabular figures are equally wide, so a changing digit doesn't shift the row.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', gap: 28, marginTop: 8 },
  button: { minWidth: 44, minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  count: {
    fontFamily: FONTS.semibold,
    fontSize: 15,
    fontVariant: ['tabular-nums'],
    color: colors.quiet,
  },
  liked: { color: colors.primary },
}));
