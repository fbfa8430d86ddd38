/*
 * Turns a post id into a flat snapshot of the post, taken from a single delivery of a call that
 * answers through a callback. A missing id and a failed load both come out as undefined, so
 * callers need no error handling but can't tell the two apart.
 */
import { firstDelivery } from 'social-client/firstDelivery';
import { PostRepository } from 'social-client/PostRepository';
import type { Post } from 'social-client/types';

import { log } from '@/utils/log';
import { memberName } from './memberName';

/** The post under which a daily session is discussed, as it was when it was read. */
export type DailySessionPost = {
  postId: string;
  authorName: string;
  authorImageUrl?: string;
  /**
   * Milliseconds since the epoch, or undefined when the post's date can't be parsed.
   */
  createdAt?: number;
  text: string;
  reactionsCount: number;
  repliesCount: number;
};

export async function getDailySessionPost(postId?: string): Promise<DailySessionPost | undefined> {
  if (!postId) return undefined;
  try {
    const post = await firstDelivery<Post>((callback) => PostRepository.getPost(postId, callback));
    return {
      postId: post.postId,
      authorName: memberName(post.creator?.displayName),
      authorImageUrl: post.creator?.avatarCustomUrl,
      createdAt: Date.parse(post.createdAt) || undefined,
      text: post.data?.text ?? '',
      reactionsCount: post.reactionsCount ?? 0,
      repliesCount: post.commentsCount ?? 0,
    };
  } catch (error) {
    log('[ROZAD]', 'Could not load daily session post:', error);
    return undefined;
  }
}
