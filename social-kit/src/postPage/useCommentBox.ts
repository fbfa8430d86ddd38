import { useState } from 'react';
import { SocialError } from 'social-client/SocialError';
import type { Comment } from 'social-client/types';

import { showOutgoing } from '../comments/outgoing';
import { isBlockedWord } from '../data/blockedWord';
import { createComment, createReplyComment } from '../data/comments';
import { readDraft, useDraft } from '../data/drafts';
import { useRefusal } from '../data/useRefusal';
import type { Mentioned } from '../text/mentionSpans';

export const comment_contains_refused_word =
  'Your comment contains inappropriate word. Please review and delete it.';

/** Whom the member answers. */
export type ReplyTarget = Pick<Comment, 'commentId' | 'userId'> & { displayName: string };
type Draft = Mentioned & { replyTo?: ReplyTarget };

const empty: Draft = { text: '', mentions: [] };

const isGone = (error: unknown) => error instanceof SocialError && error.kind === 'notFound';

function reasonOf(error: unknown, isReply: boolean) {
  if (isBlockedWord(error)) return comment_contains_refused_word;
  if (isReply && isGone(error)) return 'That comment was deleted. You can post your reply as a comment.';
  // One of the two has blocked the other. The message must not tell which one.
  if (error instanceof SocialError && error.kind === 'forbidden')
    return isReply ? "You can't reply to this comment." : "You can't comment on this post.";
  return "Your comment wasn't posted. Please try again.";
}

/**
 * The field for comments under a post. A comment is shown in the list at once, and the next one can be written.
 * `isOutside`: the member hasn't joined the post's community.
 */
export function useCommentBox(postId: string, isOutside: boolean) {
  const sayRefused = useRefusal(isOutside);
  const target = `comment/${postId}`;
  const { draft, change, send } = useDraft(target, empty);
  const [found] = useState(() => readDraft<Draft>(target));
  // If the member had chosen a comment to answer but left without a word, the next comment answers nobody.
  const isLeft = !draft.text && draft === found;
  const replyTo = isLeft ? undefined : draft.replyTo;

  async function post() {
    if (!draft.text.trim()) return;
    let sentId = '';
    try {
      await send((words) => {
        const { text, mentions: mentioned } = words;
        sentId = words.sentId;
        const comment = { text, referenceId: postId, mentioned, sentId };
        const sending = replyTo ? createReplyComment(comment, replyTo) : createComment(comment);
        return showOutgoing(replyTo?.commentId ?? postId, { sentId, text }, sending);
      });
    } catch (error) {
      if (isGone(error) && readDraft(target)?.sentId === sentId) change({ replyTo: undefined });
      sayRefused(error, reasonOf(error, !!replyTo));
    }
  }

  return {
    draft: { ...draft, replyTo },
    change: (value: Mentioned) => change({ ...value, replyTo }),
    reply: ({ commentId, userId, creator }: Comment) =>
      change({ replyTo: { commentId, userId, displayName: creator.displayName } }),
    leaveReply: () => change({ replyTo: undefined }),
    send: (): void => void post(),
  };
}
