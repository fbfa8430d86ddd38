import { useEffect, useRef, useState } from 'react';
import { CommentRepository } from 'social-client/CommentRepository';

import { toRealComment, type RealComment } from './rozadComments';

type Held = {
  /** Which list this is. */
  of: string;
  comments: RealComment[];
  isLoading: boolean;
  hasFailed: boolean;
  hasNextPage: boolean;
};

/**
 * A post's comments, newest first, or one comment's replies, oldest first. The list follows the network while
 * `enabled`, and keeps what it holds after that.
 */
export function useRozadComments(postId: string | undefined, parentId: string | null, enabled: boolean) {
  const of = `${postId}/${parentId}`;
  const [held, setHeld] = useState<Held>();
  const nextPage = useRef<() => void>(undefined);
  const runs = enabled && !!postId;

  useEffect(() => {
    if (!enabled || !postId) return undefined;
    const replies = parentId !== null;
    return CommentRepository.getComments(
      {
        referenceType: 'post',
        referenceId: postId,
        ...(replies && { parentId }),
        sortBy: replies ? 'firstCreated' : 'lastCreated',
        limit: replies ? 10 : 20,
      },
      ({ data, loading, error, hasNextPage, onNextPage }) => {
        nextPage.current = onNextPage;
        setHeld((before) => {
          const kept = before?.of === of ? before.comments : [];
          const comments = data?.filter(({ isDeleted }) => !isDeleted).map(toRealComment) ?? kept;
          const isLoading = loading && comments.length === 0;
          return { of, comments, isLoading, hasFailed: !!error, hasNextPage };
        });
      },
    );
  }, [postId, parentId, enabled, of]);

  const shown = held?.of === of ? held : undefined;
  return {
    comments: shown?.comments ?? [],
    isLoading: shown ? runs && shown.isLoading : runs,
    /** The list could not be read. It goes on by itself once the network answers again. */
    hasFailed: shown?.hasFailed ?? false,
    hasNextPage: shown?.hasNextPage ?? false,
    loadMore: () => nextPage.current?.(),
  };
}
