/*
 * Draws the line under a comment: its age, Like, Reply, the menu button and, at the far right, the
 * number of likes. Replying and the menu are handed to the caller, while liking is handled here
 * through `useLike`, which starts from the comment's own figures and is given the call that stores
 * each change. The only state kept here is whether the list of reactions is mounted.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { Comment } from 'social-client/types';

import { asChosen } from '@/utils/asChosen';
import { counted } from '@/utils/counted';
import { addCommentReaction, removeCommentReaction } from '../data/comments';
import { ThreeDotsIcon } from '../elements/icons';
import { KitIcon } from '../elements/KitIcon';
import { RozadReactionListComponent } from '../posts/RozadReactionListComponent';
import { useLike } from '../posts/useLike';
import { useTimeDifference } from '../text/time';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = { comment: Comment; onReply: () => void; onOpenMenu: () => void };

/** Below a comment: when it was written, and what can be done with it. */
export function CommentActions({ comment, onReply, onOpenMenu }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  const { commentId, createdAt, editedAt, myReactions, reactions } = comment;
  // The mark " (edited)" below depends on plain equality: a comment whose `editedAt` equals
  // `createdAt` counts as untouched, and every difference adds the mark.
  const time = useTimeDifference(createdAt);
  // Separate from the count on purpose of drawing: the list hangs on this flag alone, so it stays
  // open even if the count falls to 0 and its button disappears.
  const [showsReactions, setShowsReactions] = useState(false);
  // A comment without likes may have no `like` entry, hence the 0. The second argument gets the
  // state being moved to: true picks `addCommentReaction`, false picks `removeCommentReaction`,
  // and the one picked is called with the id and 'like'. Draw `isLiked` and `count` from this hook
  // and not from `comment`, so that word and number change together.
  const { isLiked, count, toggle } = useLike(
    { isLiked: myReactions.includes('like'), count: reactions.like ?? 0 },
    (isNowLiked) => (isNowLiked ? addCommentReaction : removeCommentReaction)(commentId, 'like'),
  );

  return (
    <View style={styles.row}>
      <Text style={styles.time}>{`${time}${editedAt === createdAt ? '' : ' (edited)'}`}</Text>
      <Pressable role="button" {...asChosen(isLiked)} onPress={toggle} style={styles.button}>
        <Text style={[styles.word, isLiked && styles.liked]}>{isLiked ? 'Liked' : 'Like'}</Text>
      </Pressable>
      <Pressable role="button" onPress={onReply} style={styles.button}>
        <Text style={styles.word}>Reply</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Comment menu"
        onPress={onOpenMenu}
        style={[styles.button, styles.dots]}
      >
        <ThreeDotsIcon color={base} width={18} height={16} />
      </Pressable>
      {count > 0 && (
        <Pressable
          role="button"
          aria-label={counted(count, 'like')}
          onPress={() => setShowsReactions(true)}
          style={[styles.button, styles.likes]}
        >
          <Text style={styles.time}>{count}</Text>
          <KitIcon name="likeCircle" width={18} height={18} />
        </Pressable>
      )}
      {showsReactions && (
        <RozadReactionListComponent
          referenceId={commentId}
          referenceType="comment"
          isModalVisible
          onCloseModal={() => setShowsReactions(false)}
        />
      )}
    </View>
  );
}

/**
 * The numbers of `button` belong together: 44 high less the margin of 8 leaves 36, which is the
 * row's `minHeight`, and at the sides the padding of 8 cancels the margin of -8, so the words
 * don't move. `dots` does the same with 20 on its right. The automatic left margin of `likes`
 * pushes it to the row's end.
 */
const useStyles = themed((colors) => ({
  row: { alignSelf: 'stretch', minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 14 },
  time: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
  word: { fontFamily: FONTS.semibold, fontSize: 14, color: colors.quiet },
  liked: { color: colors.primary },
  // A touch area of 44 points. It reaches upwards, because what follows below would cover the rest.
  button: {
    height: 44,
    justifyContent: 'center',
    marginTop: -8,
    marginHorizontal: -8,
    paddingTop: 8,
    paddingHorizontal: 8,
  },
  dots: { marginRight: -20, paddingRight: 20, opacity: 0.5 },
  likes: { minWidth: 44, marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 5 },
}));
