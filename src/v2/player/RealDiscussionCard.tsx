import { use, useState } from 'react';
import { ActivityIndicator, Text } from 'react-native';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { ShellContext } from '@/contexts/ShellContext';
import { MessageField } from '@/v2/components/MessageField';
import { postComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { useRozadPostCommentCount } from '@/v2/lib/useRozadPostCommentCount';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DiscussionFrame } from './DiscussionFrame';
import { useDiscussionStyles } from './discussionStyles';
import { LiveComment } from './LiveComment';

/** The network tab has the rest. */
export const SHOWN_COMMENTS = 6;

type Props = {
  postId: string;
  onOpenDiscussion?: (postId?: string) => void;
  onRevealInput: (distance: number) => void;
};

/** The newest comments under a lesson's post. Give every lesson its own card by `key`. */
export function RealDiscussionCard({ postId, onOpenDiscussion, onRevealInput }: Props) {
  const { say } = use(ShellContext);
  const styles = useDiscussionStyles();
  const { palette } = useV2Theme();
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);
  const { comments, isLoading, hasFailed } = useRozadComments(postId, null, isRozadInitialized);
  const count = useRozadPostCommentCount(postId, isRozadInitialized);
  const [replyingTo, setReplyingTo] = useState<string>();

  async function send(text: string) {
    const isSent = await postComment(postId, text);
    if (!isSent) say('Could not post your comment. Please try again.');
    return isSent;
  }

  if (isRozadUnavailable || (hasFailed && !comments.length))
    return (
      <DiscussionFrame count={count} action={{ label: 'Try again', onPress: retryRozadConnection }}>
        <Text style={styles.line}>{"Couldn't load comments right now."}</Text>
      </DiscussionFrame>
    );
  if (!isRozadInitialized || isLoading)
    return (
      <DiscussionFrame count={count}>
        <ActivityIndicator aria-label="Loading comments" color={palette.faceCmtTime} style={styles.wait} />
      </DiscussionFrame>
    );
  return (
    <DiscussionFrame
      count={count}
      action={{ label: 'Open full discussion', onPress: () => onOpenDiscussion?.(postId) }}
      foot={<MessageField placeholder="Add a comment…" onSend={send} onRevealInput={onRevealInput} />}
    >
      {comments.length === 0 && <Text style={styles.line}>Be the first to share your thoughts</Text>}
      {comments.slice(0, SHOWN_COMMENTS).map((comment) => (
        <LiveComment
          key={comment.id}
          comment={comment}
          postId={postId}
          isReplying={replyingTo === comment.id}
          onReplyingChange={(isReplying) => setReplyingTo(isReplying ? comment.id : undefined)}
          onOpenDiscussion={onOpenDiscussion}
          onRevealInput={onRevealInput}
        />
      ))}
    </DiscussionFrame>
  );
}
