import { use } from 'react';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { ShellContext } from '@/contexts/ShellContext';
import { useKeptTexts } from '@/hooks/useKeptTexts';
import { postComment, type RealComment } from '@/v2/lib/rozadComments';
import { useRozadComments } from '@/v2/lib/useRozadComments';

/** The name under which a text is kept that somebody is writing under a post, or in answer to a comment. */
export const fieldOf = (postId: string, parent?: RealComment) =>
  parent ? `reply/${parent.id}` : `comment/${postId}`;

/** The conversation about a lesson, the same on its card and in the player. It is followed while it is shown. */
export function useLessonDiscussion(postId: string, isShown = true) {
  const { say } = use(ShellContext);
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);
  const kept = useKeptTexts();
  const { isLoading, hasFailed, ...list } = useRozadComments(postId, null, isShown && isRozadInitialized);
  const isOutOfReach = isRozadUnavailable || (hasFailed && !list.comments.length);

  return {
    ...list,
    postId,
    state: isOutOfReach ? 'failed' : !isRozadInitialized || isLoading ? 'loading' : 'ready',
    retry: retryRozadConnection,
    /** True once the network has taken it. Otherwise the member is told, and the text stays in the field. */
    async send(text: string, parent?: RealComment) {
      const isSent = await postComment(postId, text, parent);
      if (isSent) kept.taken(fieldOf(postId, parent), text);
      else if (parent) say('Could not post your reply. Please try again.');
      else say('Could not post your comment. Please try again.');
      return isSent;
    },
  } as const;
}

export type LessonDiscussion = ReturnType<typeof useLessonDiscussion>;
