import { memo, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CommentRepository } from 'social-client/CommentRepository';
import type { Comment } from 'social-client/types';

import { useMany } from '../data/useMany';
import { KitIcon } from '../elements/KitIcon';
import { LoadState } from '../elements/LoadState';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CommentBody } from './CommentBody';
import { commentsOf, type Outgoing } from './outgoing';
import { OutgoingComment } from './OutgoingComment';

type Props = {
  comment: Comment;
  /** A reply to this comment that is still on its way. */
  outgoing?: Outgoing;
  /** The next reply goes to the same comment, whichever of them is answered. */
  onReply: () => void;
};

/** The replies to a comment, folded away until somebody wants to read them. */
export function ReplySection(props: Props) {
  const { comment, outgoing } = props;
  const [isExpanded, setExpanded] = useState(false);
  if (isExpanded) return <Replies {...props} />;
  const isCounted = !outgoing || comment.children.some((id) => id === outgoing.commentId);
  const count = comment.childrenNumber + (isCounted ? 0 : 1);
  return count > 0 ? <Unfold label={`View ${count} replies`} onPress={() => setExpanded(true)} /> : null;
}

function Replies({ comment, outgoing, onReply }: Props) {
  const styles = useStyles();
  const { referenceId, commentId } = comment;
  const { state, data, retry, hasNextPage, loadMore } = useMany(
    CommentRepository.getComments,
    commentsOf(referenceId, commentId),
  );
  return (
    <View style={styles.replies}>
      <LoadState state={state} retry={retry} what="replies" />
      {data?.map((reply) => (
        <ReplyCommentList key={reply.commentId} reply={reply} onReply={onReply} />
      ))}
      {outgoing && <OutgoingComment text={outgoing.text} isReply />}
      {hasNextPage && <Unfold label="View more replies" onPress={loadMore} />}
    </View>
  );
}

const ReplyCommentList = memo(function ReplyCommentList(props: { reply: Comment; onReply: () => void }) {
  const { reply, onReply } = props;
  return <CommentBody isReply comment={reply} onReply={onReply} />;
});

function Unfold({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.reach, pressed && styles.pressed]}
    >
      <View style={styles.button}>
        <KitIcon name="expandIcon" />
        <Text style={styles.label}>{label}</Text>
      </View>
    </Pressable>
  );
}

const useStyles = themed((colors) => ({
  replies: { alignSelf: 'stretch' },
  /** 44 points high without moving what is seen. */
  reach: { marginTop: -2, paddingTop: 10 },
  button: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: FONTS.semibold, fontSize: 14, color: colors.baseShade1 },
}));
