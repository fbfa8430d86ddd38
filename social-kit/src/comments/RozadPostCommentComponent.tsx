/*
 * Shows a post's comments as a list that scrolls together with the header it is given. `useMany`
 * supplies the comments and `useOutgoing` the ones still being sent, which stand between header
 * and list. Each comment gets its own `ReplySection` as a child of its body, and answers at both
 * levels lead to the same `onReply`.
 */
import { memo, useEffect, type ReactElement, type Ref } from 'react';
import { View, type FlatList } from 'react-native';
import { CommentRepository } from 'social-client/CommentRepository';
import type { Comment } from 'social-client/types';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { ComponentID } from '../configuration/ids';
import { useRozadComponent } from '../configuration/useRozadElement';
import { useMany } from '../data/useMany';
import { LiveList } from '../elements/LiveList';
import { store } from '../store/store';
import { CommentBody } from './CommentBody';
import { useCommentStyles } from './commentStyles';
import { commentsOf, useOutgoing } from './outgoing';
import { OutgoingComment } from './OutgoingComment';
import { ReplySection } from './ReplySection';

type Props = {
  ref?: Ref<FlatList<Comment>>;
  pageId?: string;
  postId: string;
  /** Only to be read. */
  disabledInteraction?: boolean;
  /**
   * Always receives a comment of the post itself, even if the member answered one of its replies.
   */
  onReply: (comment: Comment) => void;
  /** Scrolls with the comments. */
  ListHeaderComponent?: ReactElement;
};

/** A post's comments, the newest first, as they are now. */
export function RozadPostCommentComponent({ ref, pageId, postId, ...props }: Props) {
  const { disabledInteraction, onReply, ListHeaderComponent } = props;
  const { isExcluded } = useRozadComponent({ pageId, componentId: ComponentID.CommentTray });
  const live = useMany(CommentRepository.getComments, commentsOf(postId));
  // Before the first page is there the list of ids is empty, so whatever was sent from here is
  // shown as on its way.
  const outgoing = useOutgoing(postId, live.data?.map(({ commentId }) => commentId) ?? []);
  // The effect depends on this boolean, so the message appears once for each change to failed and
  // not at every render. An excluded component stays silent.
  const hasFailed = !isExcluded && live.state === 'failed';
  useEffect(() => {
    if (hasFailed) store.ui.showToastMessage({ toastMessage: "Couldn't load comment" });
  }, [hasFailed]);
  // Has to stay below the hooks, which React needs in the same number and order at every render.
  if (isExcluded) return null;
  // Sent comments are held oldest first, but the list runs newest first, so they are turned round.
  // The copy matters: `useOutgoing` may write that very array back to its store after the render,
  // and reversing it in place would reverse the stored order too.
  return (
    <LiveList
      ref={ref}
      live={live}
      keyOf={({ commentId }) => commentId}
      row={(comment) => (
        <CommentListItem comment={comment} disabledInteraction={disabledInteraction} onReply={onReply} />
      )}
      what="comments"
      waiting={<Waiting />}
      head={
        <>
          {ListHeaderComponent}
          {[...outgoing].reverse().map(({ sentId, text }) => (
            <OutgoingComment key={sentId} text={text} />
          ))}
        </>
      }
      contentContainerStyle={{ paddingBottom: 40 }}
    />
  );
}

type ItemProps = Pick<Props, 'disabledInteraction' | 'onReply'> & { comment: Comment };

/**
 * `reply` is bound to this comment and goes to the body and to the replies alike: answering r1
 * below c1 calls `onReply` with c1.
 */
const CommentListItem = memo(function CommentListItem({ comment, ...item }: ItemProps) {
  const reply = () => item.onReply(comment);
  return (
    <CommentBody comment={comment} disabledInteraction={item.disabledInteraction} onReply={reply}>
      <ReplySection comment={comment} onReply={reply} />
    </CommentBody>
  );
});

/**
 * Three grey rows for the time before the first comments. They never change places, so the index
 * will do as key.
 */
function Waiting() {
  const styles = useCommentStyles();
  return [0, 1, 2].map((index) => (
    <View key={index} style={styles.row}>
      <Shimmer style={styles.waitingAvatar} />
      <Shimmer style={styles.waitingBubble} />
    </View>
  ));
}
