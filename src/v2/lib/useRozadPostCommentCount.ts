import { useEffect, useState } from 'react';
import { PostRepository } from 'social-client/PostRepository';

import { getRozadPostStats } from '@/api/rozad';
import { clock } from '@/utils/clock';

const WINDOW_MS = 50;
const KEPT_MS = 60_000;

const known = new Map<string, { count?: number; expiresAt: number }>();
let batch: { postIds: Set<string>; answered: Promise<void> } | undefined;

/** Cards ask one by one; what they ask for within a moment goes out as one call. */
function openBatch() {
  const postIds = new Set<string>();
  const window = new Promise((resolve) => setTimeout(resolve, WINDOW_MS));
  const answered = window.then(async () => {
    batch = undefined;
    const stats = await getRozadPostStats([...postIds]);
    const expiresAt = clock.now() + KEPT_MS;
    for (const [postId, { commentsCount: count }] of Object.entries(stats))
      known.set(postId, { count, expiresAt });
  });
  return { postIds, answered };
}

export async function loadServerCount(postId: string) {
  const kept = known.get(postId);
  if (kept && kept.expiresAt > clock.now()) return kept.count;
  batch ??= openBatch();
  batch.postIds.add(postId);
  await batch.answered;
  return known.get(postId)?.count;
}

/** How many comments a post has: followed in the members' network when `live`, else asked of the backend. */
export function useRozadPostCommentCount(postId: string | undefined, live: boolean): number | undefined {
  const [held, setHeld] = useState<{ postId: string; count: number }>();

  useEffect(() => {
    if (!postId) return undefined;
    let isWanted = true;
    const show = (count?: number) => {
      if (isWanted && count !== undefined) setHeld({ postId, count });
    };
    const release = live
      ? PostRepository.getPost(postId, ({ data }) => show(data?.commentsCount))
      : void loadServerCount(postId).then(show);
    return () => {
      isWanted = false;
      release?.();
    };
  }, [postId, live]);

  if (!postId) return undefined;
  return held?.postId === postId ? held.count : known.get(postId)?.count;
}
