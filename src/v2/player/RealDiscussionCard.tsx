/*
 * Shows a lesson's comments in one of three forms chosen by `state`: a message with a retry, a
 * spinner, or the comments with a field for writing. The field and the comments share one
 * `discussion` object from `useLessonDiscussion`, while the count in the frame has its own hook.
 * The card itself remembers only which comment is being answered.
 */
import { use, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { DiscussionField } from '@/v2/components/DiscussionField';
import { useLessonDiscussion } from '@/v2/components/useLessonDiscussion';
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
  const styles = useDiscussionStyles();
  const { palette } = useV2Theme();
  const { isRozadInitialized } = use(RozadIntegrationContext);
  const discussion = useLessonDiscussion(postId);
  const { state, comments, retry } = discussion;
  // Independent of the loaded comments, so the frame is given it in all three states, and it may
  // be higher than the number of comments listed.
  const count = useRozadPostCommentCount(postId, isRozadInitialized);
  // One id for the whole card keeps at most one reply open: starting another closes the first. It
  // would outlive a change of `postId`, which is one reason for the `key`.
  const [replyingTo, setReplyingTo] = useState<string>();

  // The early returns must stay below the hooks, since React needs the same hooks in the same
  // order at every render.
  if (state === 'failed')
    return (
      <DiscussionFrame count={count} action={{ label: 'Try again', onPress: retry }}>
        <LiveText style={styles.line}>{"Couldn't load comments right now."}</LiveText>
      </DiscussionFrame>
    );
  // Here and after a failure the frame gets no `foot`, so the field for writing appears only
  // together with the comments.
  if (state === 'loading')
    return (
      <DiscussionFrame count={count}>
        <ActivityIndicator aria-label="Loading comments" color={palette.faceCmtTime} style={styles.wait} />
      </DiscussionFrame>
    );
  return (
    <DiscussionFrame
      count={count}
      action={{ label: 'Open full discussion', onPress: () => onOpenDiscussion?.(postId) }}
      foot={<DiscussionField discussion={discussion} onRevealInput={onRevealInput} />}
    >
      {comments.length === 0 && (
        <BalancedText style={styles.line}>Be the first to share your thoughts</BalancedText>
      )}
      {comments.slice(0, SHOWN_COMMENTS).map((comment) => (
        <LiveComment
          key={comment.id}
          discussion={discussion}
          comment={comment}
          isReplying={replyingTo === comment.id}
          onReplyingChange={(isReplying) => setReplyingTo(isReplying ? comment.id : undefined)}
          onOpenDiscussion={onOpenDiscussion}
          onRevealInput={onRevealInput}
        />
      ))}
    </DiscussionFrame>
  );
}
