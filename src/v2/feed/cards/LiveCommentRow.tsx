import { use, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { ToastContext } from '@/contexts/ToastContext';
import { useKeptTexts } from '@/hooks/useKeptTexts';
import { counted } from '@/utils/counted';
import { Avatar } from '@/v2/components/Avatar';
import { CommentBody, LikeButton, TextAction } from '@/v2/components/CommentBody';
import { MessageField } from '@/v2/components/MessageField';
import { firstNameOf, postComment, type RealComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCommentStyles } from './commentStyles';

type Props = { postId: string; comment: RealComment; onRevealInput?: (distance: number) => void };

/** A comment with its replies, which are read once somebody wants to see them. */
export function LiveCommentRow({ postId, comment, onRevealInput }: Props) {
  const styles = useCommentStyles();
  const { palette } = useV2Theme();
  const { showToast } = use(ToastContext);
  const [showsReplies, setShowsReplies] = useState(false);
  const kept = useKeptTexts();
  const field = `reply/${comment.id}`;
  /** What its field starts with; without it there is no field. */
  const [begunReply, setBegunReply] = useState<string>();
  const replies = useRozadComments(postId, comment.id, showsReplies);
  const { replyCount } = comment;

  async function reply(text: string) {
    const isSent = await postComment(postId, text, comment);
    if (isSent) {
      kept.taken(field, text);
      setBegunReply(undefined);
      setShowsReplies(true);
    } else showToast('Could not post your reply. Please try again.');
    return isSent;
  }

  return (
    <View style={styles.box}>
      <View style={styles.comment}>
        <Avatar {...comment} />
        <CommentBody comment={comment}>
          <LikeButton comment={comment} />
          <TextAction
            label="Reply"
            onPress={() => setBegunReply(begunReply === undefined ? (kept.read(field) ?? '') : undefined)}
          />
        </CommentBody>
      </View>
      {!showsReplies && replyCount > 0 && (
        <View style={styles.below}>
          <TextAction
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
          {replies.hasNextPage && <TextAction label="More replies" onPress={replies.loadMore} />}
        </View>
      )}
      {begunReply !== undefined && (
        <View style={styles.replyBox}>
          <MessageField
            small
            autoFocus
            placeholder={`Reply to ${firstNameOf(comment.name)}…`}
            initialText={begunReply}
            onSend={reply}
            onType={(typed) => kept.keep(field, typed)}
            onRevealInput={onRevealInput}
          />
        </View>
      )}
    </View>
  );
}
