/*
 * Shows the replies to one comment, at first only as a button with their number. Unfolding mounts
 * `Replies`, and only then are replies asked for. What it draws comes from three sources in this
 * order: the pages loaded so far, the member's own newer replies, and those still being sent. Ids
 * are compared between them so that no reply appears twice.
 */
import { memo, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CommentRepository } from 'social-client/CommentRepository';
import type { Comment } from 'social-client/types';

import { useMany } from '../data/useMany';
import { KitIcon } from '../elements/KitIcon';
import { LoadState } from '../elements/LoadState';
import { useAuth } from '../session/AuthContextProvider';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CommentBody } from './CommentBody';
import { commentsOf, useOutgoing } from './outgoing';
import { OutgoingComment } from './OutgoingComment';

type Props = {
  comment: Comment;
  /** Called when one of the replies is answered, too: the new reply then belongs to the same comment. */
  onReply: () => void;
};

/** The replies to a comment, folded away until somebody wants to read them. */
export function ReplySection(props: Props) {
  // Nothing sets this back to false, so replies stay unfolded as long as this component is
  // mounted.
  const [isExpanded, setExpanded] = useState(false);
  return isExpanded ? (
    <Replies {...props} />
  ) : (
    <FoldedReplies {...props} onUnfold={() => setExpanded(true)} />
  );
}

function FoldedReplies({ comment, onUnfold }: Props & { onUnfold: () => void }) {
  // `children` holds the ids of replies the comment already knows, so a sent reply that is among
  // them isn't counted twice. With `childrenNumber` 3 and one reply on its way the button says
  // "View 4 replies"; with 0 in all nothing is drawn.
  const outgoing = useOutgoing(comment.commentId, comment.children);
  const count = comment.childrenNumber + outgoing.length;
  return count > 0 ? <Unfold label={`View ${count} replies`} onPress={onUnfold} /> : null;
}

const getReplies = CommentRepository.getComments;

function Replies({ comment, onReply }: Props) {
  const styles = useStyles();
  const { userId } = useAuth().client;
  // The first argument is the post and the second the comment answered, which also makes the pages
  // 5 long instead of 10.
  const question = commentsOf(comment.referenceId, comment.commentId);
  const { state, data = [], retry, hasNextPage, loadMore } = useMany(getReplies, question);
  const held = data.map(({ commentId }) => commentId);
  // The list begins with the oldest replies. The member's newest ones may be on a later page, so they are asked for as
  // well.
  const newest = useMany(
    getReplies,
    hasNextPage ? { ...question, sortBy: 'lastCreated' as const } : undefined,
  );
  // If the pages hold r1 to r5 and the newest are r9 (the member's), r8 (somebody else's) and r5,
  // only r9 is left. Once a later page brings r9, it moves to `held` and drops out here.
  const own =
    newest.data?.filter((reply) => reply.userId === userId && !held.includes(reply.commentId)) ?? [];
  // Takes the ids of both lists, so a sent reply stops being "Sending…" as soon as either one
  // shows it.
  const outgoing = useOutgoing(comment.commentId, [...held, ...own.map(({ commentId }) => commentId)]);

  // Used for both lists. `own` comes newest first and is reversed below to follow the order of the
  // pages; that happens in place, which is harmless because `filter` made a new array.
  const row = (reply: Comment) => <ReplyCommentList key={reply.commentId} reply={reply} onReply={onReply} />;
  return (
    <View style={styles.replies}>
      <LoadState state={state} retry={retry} what="replies" />
      {data.map(row)}
      {hasNextPage && <Unfold label="View more replies" onPress={loadMore} />}
      {own.reverse().map(row)}
      {outgoing.map(({ sentId, text }) => (
        <OutgoingComment key={sentId} text={text} isReply />
      ))}
    </View>
  );
}

/**
 * When a page arrives, `Replies` renders again with the same `onReply`, so rows whose reply object
 * hasn't changed are skipped.
 */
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

/**
 * In `reach`, 10 of padding and the button's 34 make the 44; with the margin of -2 the visible
 * button begins 8 below what precedes it.
 */
const useStyles = themed((colors) => ({
  replies: { alignSelf: 'stretch' },
  /** Makes the touch area 44 points high without moving anything. */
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
