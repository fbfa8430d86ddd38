/*
 * Shows one comment with its actions and, on demand, its replies and a field to answer it. Two
 * local flags steer the row: one opens the replies and isn't turned off again while the row is
 * mounted, the other toggles the field. What `useRozadComments` returns then drives the spinner,
 * the list and its paging.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { counted } from '@/utils/counted';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { DiscussionField } from '@/v2/components/DiscussionField';
import { LikeButton } from '@/v2/components/LikeButton';
import type { LessonDiscussion } from '@/v2/components/useLessonDiscussion';
import type { RealComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCommentStyles } from './commentStyles';

type Props = {
  /**
   * The thread the comment belongs to. Its `postId` helps to find the replies, and the whole
   * object goes on to the reply field.
   */
  discussion: LessonDiscussion;
  comment: RealComment;
  onRevealInput?: (distance: number) => void;
};

/** A comment with its replies, which are read once somebody wants to see them. */
export function LiveCommentRow({ discussion, comment, onRevealInput }: Props) {
  const styles = useCommentStyles();
  const { palette } = useV2Theme();
  const [showsReplies, setShowsReplies] = useState(false);
  // Kept apart from `showsReplies`, so somebody can write an answer without opening the others
  // first.
  const [isReplying, setReplying] = useState(false);
  // Hooks can't be called conditionally, so the flag goes in as an argument instead of deciding
  // whether the call is made.
  const replies = useRozadComments(discussion.postId, comment.id, showsReplies);
  // Comes with the comment itself, so the link can name the number before any reply is loaded. At
  // 0 there is no link.
  const { replyCount } = comment;

  return (
    <View style={styles.box}>
      <View style={styles.comment}>
        <Avatar {...comment} />
        <CommentBody comment={comment}>
          <LikeButton comment={comment} />
          <TextAction label="Reply" onPress={() => setReplying(!isReplying)} />
        </CommentBody>
      </View>
      {!showsReplies && replyCount > 0 && (
        <View style={styles.below}>
          <TextAction
            isBelow
            label={`View ${counted(replyCount, 'reply', 'replies')}`}
            onPress={() => setShowsReplies(true)}
          />
        </View>
      )}
      {replies.isLoading && <ActivityIndicator aria-label="Loading replies" color={palette.faceCmtTime} />}
      {replies.comments.length > 0 && (
        <View style={styles.below}>
          {replies.comments.map((answer) => (
            <View key={answer.id} style={styles.comment}>
              <Avatar {...answer} size={26} />
              <CommentBody comment={answer}>
                <LikeButton comment={answer} />
              </CommentBody>
            </View>
          ))}
          {replies.hasNextPage && <TextAction isBelow label="More replies" onPress={replies.loadMore} />}
        </View>
      )}
      {isReplying && (
        <View style={styles.replyBox}>
          <DiscussionField
            discussion={discussion}
            parent={comment}
            onSent={() => {
              // Once the reply is sent, the field closes and the replies open. For a comment with
              // a count of 0 this is the only way to open them, because its link isn't drawn.
              setReplying(false);
              setShowsReplies(true);
            }}
            onRevealInput={onRevealInput}
          />
        </View>
      )}
    </View>
  );
}
