import { PostRepository } from 'social-client/PostRepository';

import { useMany } from '../data/useMany';

/** How many are asked for at a time. */
export const WAITING_PAGE = 30;

/** A community's posts that nobody has approved yet. Members are given their own only. */
export const useWaitingPosts = (communityId: string) =>
  useMany(PostRepository.getPosts, {
    targetType: 'community',
    targetId: communityId,
    feedType: 'reviewing',
    limit: WAITING_PAGE,
  });
