/*
 * Shows one comment of a lesson's discussion with its like button, a reply action and, when open,
 * a reply box beneath it. Whether the box is open is held by the parent: this component only
 * reports the wish through `onReplyingChange`, and the new `isReplying` comes back as a prop.
 */
import { View } from 'react-native';

import { counted } from '@/utils/counted';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { DiscussionField } from '@/v2/components/DiscussionField';
import { LikeButton } from '@/v2/components/LikeButton';
import type { LessonDiscussion } from '@/v2/components/useLessonDiscussion';
import type { RealComment } from '@/v2/lib/rozadComments';
import { useDiscussionStyles } from './discussionStyles';

type Props = {
  discussion: LessonDiscussion;
  comment: RealComment;
  /** Its reply box is open. */
  isReplying: boolean;
  /**
   * Gets the state wanted next: the opposite of the present one from Reply, and `false` once a
   * reply is sent.
   */
  onReplyingChange: (isReplying: boolean) => void;
  onOpenDiscussion?: (postId?: string) => void;
  onRevealInput: (distance: number) => void;
};

/**
 * The replies themselves aren't listed here. If there are any, their number is a link that opens
 * the whole discussion by its post id, and without `onOpenDiscussion` that tap does nothing.
 */
export function LiveComment(props: Props) {
  const { discussion, comment, isReplying, onReplyingChange, onOpenDiscussion, onRevealInput } = props;
  const styles = useDiscussionStyles();
  return (
    <View style={styles.comment}>
      <Avatar {...comment} />
      <View style={styles.words}>
        <CommentBody comment={comment}>
          <LikeButton comment={comment} />
          <TextAction label="Reply" onPress={() => onReplyingChange(!isReplying)} />
          {comment.replyCount > 0 && (
            <TextAction
              label={counted(comment.replyCount, 'reply', 'replies')}
              onPress={() => onOpenDiscussion?.(discussion.postId)}
            />
          )}
        </CommentBody>
        {isReplying && (
          <DiscussionField
            discussion={discussion}
            parent={comment}
            onSent={() => onReplyingChange(false)}
            onRevealInput={onRevealInput}
          />
        )}
      </View>
    </View>
  );
}
