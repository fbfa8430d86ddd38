import { PostRepository } from 'social-client/PostRepository';

import { addPostReaction, removePostReaction } from '../data/posts';
import { useOne } from '../data/useOne';
import type { FormattedPost } from '../store/formattedPost';
import { useLike } from './useLike';

const sum = (counts: Record<string, number>) =>
  Object.values(counts).reduce((total, count) => total + count, 0);

/** A post's counts as they are now; until they have come, as its list knows it. Reactions of every kind are likes. */
export function usePostLike(postId: string, listed?: FormattedPost) {
  const { data: post } = useOne(PostRepository.getPost, postId);
  const { myReactions = [], commentsCount } = post ?? listed ?? {};
  const stored = {
    isLiked: myReactions.length > 0,
    count: post?.reactionsCount ?? sum(listed?.reactionCount ?? {}),
  };
  const like = useLike(stored, (isLiked) => (isLiked ? addPostReaction : removePostReaction)(postId, 'like'));
  return { ...like, commentsCount };
}
