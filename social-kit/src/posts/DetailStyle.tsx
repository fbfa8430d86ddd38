/*
 * Shows what stands below a post on its own page: a row of counts, then the like button and a
 * comment label. `usePostLike` supplies the counts, the member's own like and the toggle, while
 * local state only remembers whether the list of reactions is open. Someone known to be outside
 * the community gets a notice in place of all this. The page and component ids are passed on to
 * the two icons, which the configuration can exclude.
 */
import { memo, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { Community } from 'social-client/types';

import { asChosen } from '@/utils/asChosen';
import { counted } from '@/utils/counted';
import { useTerms } from '../configuration/terms';
import { LikeReactionIcon } from '../elements/icons';
import type { FormattedPost } from '../store/formattedPost';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CommentButtonIconElement } from './CommentButtonIconElement';
import { LikeButtonIconElement } from './LikeButtonIconElement';
import { RozadReactionListComponent } from './RozadReactionListComponent';
import { usePostLike } from './usePostLike';

type Props = {
  community?: Community;
  postId: string;
  listed?: FormattedPost;
  pageId?: string;
  componentId?: string;
};

/** Below a post on its own page. Comments are written at the foot of that page. */
export const DetailStyle = memo(function DetailStyle(props: Props) {
  const { community, postId, listed, pageId, componentId } = props;
  const styles = useStyles();
  const { background } = useKitTheme();
  const { lower } = useTerms();
  // The comment count may be missing. It counts as 0 here, so the comparisons below work and the
  // count stays hidden.
  const { isLiked, count, commentsCount = 0, toggle } = usePostLike(postId, listed);
  // The reaction list is mounted only while this is true. Its `isModalVisible` is therefore
  // constantly set, and closing it means unmounting it.
  const [showsReactions, setShowsReactions] = useState(false);
  const ids = { pageID: pageId, componentID: componentId };

  // Compared with `false` on purpose: a post without a community, or one whose community isn't
  // there yet, has `undefined` here and keeps its buttons. The return must stay below the hooks,
  // since React needs the same hooks on each render.
  if (community?.isJoined === false)
    return <Text style={styles.notice}>{`Join ${lower.community} to interact with all posts`}</Text>;
  // The counts are tested with `> 0`, not by truthiness, because a bare 0 would be rendered as
  // text outside a `Text`, which React Native refuses. With 3 likes and no comments the row shows
  // just the likes. With neither, the row is left out and `apart` gives the buttons the distance
  // from the post.
  return (
    <View>
      {(count > 0 || commentsCount > 0) && (
        <View style={styles.counts}>
          {count > 0 && (
            <Pressable
              role="button"
              hitSlop={12}
              onPress={() => setShowsReactions(true)}
              style={({ pressed }) => [styles.likes, pressed && styles.pressed]}
            >
              <LikeReactionIcon color={background} width={20} height={20} />
              <Text style={styles.count}>{counted(count, 'like')}</Text>
            </Pressable>
          )}
          {commentsCount > 0 && (
            <Text style={[styles.count, styles.comments]}>{counted(commentsCount, 'comment')}</Text>
          )}
        </View>
      )}
      <View style={[styles.buttons, count === 0 && commentsCount === 0 && styles.apart]}>
        <Pressable
          role="button"
          {...asChosen(isLiked)}
          onPress={toggle}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          {isLiked ? (
            <LikeReactionIcon width={20} height={20} />
          ) : (
            <LikeButtonIconElement {...ids} width={20} height={20} />
          )}
          <Text style={[styles.word, isLiked && styles.liked]}>Like</Text>
        </Pressable>
        <View style={styles.button}>
          <CommentButtonIconElement {...ids} width={20} height={20} />
          <Text style={styles.word}>Comment</Text>
        </View>
      </View>
      {showsReactions && (
        <RozadReactionListComponent
          referenceId={postId}
          referenceType="post"
          isModalVisible
          onCloseModal={() => setShowsReactions(false)}
        />
      )}
    </View>
  );
});

/**
 * `marginLeft: 'auto'` in `comments` pushes that count to the right end, also when no likes stand
 * before it.
 */
const useStyles = themed((colors) => ({
  notice: { paddingVertical: 12, fontFamily: FONTS.semibold, fontSize: 15, color: colors.baseShade1 },
  counts: { minHeight: 32, flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
  comments: { marginLeft: 'auto' },
  buttons: {
    flexDirection: 'row',
    gap: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  apart: { marginTop: 12 },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8 },
  pressed: { opacity: 0.6 },
  word: { fontFamily: FONTS.semibold, fontSize: 15, color: colors.baseShade1 },
  liked: { color: colors.primary },
}));
