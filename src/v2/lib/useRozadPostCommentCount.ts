/*
 * Finds a post's comment count in one of two ways: a live subscription in the social network, or a
 * cached backend read. Backend reads share the module's `batch` until its 50 ms window closes, and
 * then each takes its own post's number from the common answer.
 */
import { useEffect, useState } from 'react';
import { PostRepository } from 'social-client/PostRepository';

import { reader } from '@/api/reader';
import { getRozadPostStats } from '@/api/rozad';
import { useLoad } from '@/hooks/useLoad';
import { getProjectErrorForCode } from '@/utils/errors';

const WINDOW_MS = 50;
const KEPT_MS = 60_000;

let batch: { postIds: Set<string>; stats: ReturnType<typeof getRozadPostStats> } | undefined;

function openBatch() {
  const postIds = new Set<string>();
  const window = new Promise((resolve) => setTimeout(resolve, WINDOW_MS));
  const stats = window.then(() => {
    // Cleared before the ids are read out, so that a card asking from now on opens a new batch; an
    // id added to this one later would not be sent.
    batch = undefined;
    return getRozadPostStats([...postIds]);
  });
  return { postIds, stats };
}

/** Cards ask one by one; what they ask for within a moment goes out as one call. */
export const loadServerCount = reader(
  '[ROZAD] Could not count the comments:',
  undefined,
  async (postId: string) => {
    batch ??= openBatch();
    batch.postIds.add(postId);
    const stats = await batch.stats;
    // A count of 0 passes, as ?? replaces only null and undefined; a post that the answer lacks
    // becomes an error.
    return stats[postId]?.commentsCount ?? getProjectErrorForCode('generic');
  },
  { keptFor: KEPT_MS, lastAs: 'comment-count' },
);

/** How many comments a post has: followed in the members' network when `live`, else asked of the backend. */
export function useRozadPostCommentCount(postId: string | undefined, live: boolean): number | undefined {
  const { data: asked } = useLoad((!live && postId) || undefined, loadServerCount, postId ?? '');
  const [followed, setFollowed] = useState<{ postId: string; count: number }>();
  useEffect(() => {
    if (!postId || !live) return undefined;
    return PostRepository.getPost(postId, ({ data }) => {
      if (data) setFollowed({ postId, count: data.commentsCount });
    });
  }, [postId, live]);

  if (!postId) return undefined;
  const count = followed?.postId === postId ? followed.count : undefined;
  // When not `live`, the backend's count comes first and one followed earlier for the same post
  // second. The last known count fills in for both ways until a number arrives.
  return (live ? count : (asked ?? count)) ?? loadServerCount.last?.(postId);
}
