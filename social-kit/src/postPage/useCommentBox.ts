import { SocialError } from 'social-client/SocialError';
import type { Comment } from 'social-client/types';

import { useOutgoing } from '../comments/outgoing';
import { isBlockedWord } from '../data/blockedWord';
import { createComment, createReplyComment } from '../data/comments';
import { useDraft } from '../data/drafts';
import { useRefusal } from '../data/useRefusal';
import type { Mentioned } from '../text/mentionSpans';

export const comment_contains_refused_word =
  'Your comment contains inappropriate word. Please review and delete it.';

/** Whom the member answers. */
export type ReplyTarget = Pick<Comment, 'commentId' | 'userId'> & { displayName: string };
type Draft = Mentioned & { replyTo?: ReplyTarget };

const empty: Draft = { text: '', mentions: [] };

function reasonOf(error: unknown, isReply: boolean) {
  const kind = error instanceof SocialError ? error.kind : undefined;
  if (isBlockedWord(error)) return comment_contains_refused_word;
  if (isReply && kind === 'notFound')
    return 'That comment was deleted. You can post your reply as a comment.';
  // One of the two has blocked the other. Which one is nobody's business.
  if (kind === 'forbidden')
    return isReply ? "You can't reply to this comment." : "You can't comment on this post.";
  return "Your comment wasn't posted. Please try again.";
}

/**
 * What is written under a post. The list shows it at once; the words themselves are given up only when the cloud has
 * them, so that a refusal brings them back. `isOutside`: the member hasn't joined the post's community.
 */
export function useCommentBox(postId: string, isOutside: boolean) {
  const sayRefused = useRefusal(isOutside);
  const { draft, change, discard, sentId } = useDraft(`comment/${postId}`, empty);
  const [outgoing, setOutgoing] = useOutgoing(postId);
  const isSending = !!outgoing && !outgoing.commentId;

  async function send() {
    const { text, mentions, replyTo } = draft;
    if (!text.trim() || isSending) return;
    const sent = { text, parentId: replyTo?.commentId };
    setOutgoing(sent);
    const comment = { text, referenceId: postId, mentioned: mentions, sentId };
    const sending = replyTo ? createReplyComment(comment, replyTo) : createComment(comment);
    try {
      const { commentId } = await sending;
      setOutgoing({ ...sent, commentId });
      discard();
    } catch (error) {
      setOutgoing(undefined);
      if (error instanceof SocialError && error.kind === 'notFound') change({ replyTo: undefined });
      sayRefused(error, reasonOf(error, !!replyTo));
    }
  }

  return {
    draft: isSending ? empty : draft,
    outgoing,
    isSending,
    change: (value: Mentioned) => change(value),
    reply: ({ commentId, userId, creator }: Comment) =>
      change({ replyTo: { commentId, userId, displayName: creator.displayName } }),
    leaveReply: () => change({ replyTo: undefined }),
    send: (): void => void send(),
  };
}
