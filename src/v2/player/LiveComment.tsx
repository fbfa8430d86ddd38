import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { ShellContext } from '@/contexts/ShellContext';
import { HeartIcon } from '@/theme/icons/LineIcons';
import { counted } from '@/utils/counted';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, TextAction } from '@/v2/components/CommentBody';
import { firstNameOf, postComment, type RealComment } from '@/v2/lib/rozadComments';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useDiscussionStyles } from './discussionStyles';
import { PlayerReplyBox } from './PlayerReplyBox';
import { useShownLikes } from './useShownLikes';

const LIKED = '#E5566B';

type Props = {
  comment: RealComment;
  postId: string;
  /** Its reply box is open. */
  isReplying: boolean;
  onReplyingChange: (isReplying: boolean) => void;
  onOpenDiscussion?: (postId?: string) => void;
  onRevealInput: (distance: number) => void;
};

export function LiveComment(props: Props) {
  const { comment, postId, isReplying, onReplyingChange, onOpenDiscussion, onRevealInput } = props;
  const { say } = use(ShellContext);
  const styles = useDiscussionStyles();
  const { palette } = useV2Theme();
  const { likes, likedByMe, toggle } = useShownLikes(comment);
  const likeColor = likedByMe ? LIKED : palette.faceCmtTime;

  async function reply(text: string) {
    const isSent = await postComment(postId, text, comment);
    if (isSent) onReplyingChange(false);
    else say('Could not post your reply. Please try again.');
    return isSent;
  }

  return (
    <View style={styles.comment}>
      <Avatar {...comment} />
      <View style={styles.words}>
        <CommentBody comment={comment}>
          <Pressable
            role="button"
            aria-label={likedByMe ? 'Unlike' : 'Like'}
            hitSlop={8}
            onPress={toggle}
            style={styles.likes}
          >
            <HeartIcon size={13} filled={likedByMe} color={likeColor} />
            <Text style={[styles.likeCount, { color: likeColor }]}>{likes}</Text>
          </Pressable>
          <TextAction label="Reply" onPress={() => onReplyingChange(!isReplying)} />
          {comment.replyCount > 0 && (
            <TextAction
              label={counted(comment.replyCount, 'reply', 'replies')}
              onPress={() => onOpenDiscussion?.(postId)}
            />
          )}
        </CommentBody>
        {isReplying && (
          <PlayerReplyBox
            firstName={firstNameOf(comment.name)}
            onSend={reply}
            onRevealInput={onRevealInput}
          />
        )}
      </View>
    </View>
  );
}
