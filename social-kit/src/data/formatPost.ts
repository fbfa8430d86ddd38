/*
 * Turns posts from the client into the flat records that the store's lists hold, and remembers
 * which record belongs to which post object.
 */
import type { Post } from 'social-client/types';

import type { FormattedPost } from '../store/formattedPost';

/**
 * Keyed by the post object, not its id: a newer delivery of the same post is another object and
 * gets a fresh record, while an entry can go once nobody holds its post.
 */
const formatted = new WeakMap<Post, FormattedPost>();

/**
 * Only the first entry of `mentionees` counts; without one the field is undefined.
 */
function format(post: Post): FormattedPost {
  const { userId, displayName, avatarFileId, avatarCustomUrl, roles } = post.creator;
  return {
    postId: post.postId,
    data: post.data,
    dataType: post.dataType,
    myReactions: post.myReactions,
    reactionCount: post.reactions,
    commentsCount: post.commentsCount,
    user: { userId, displayName, avatarFileId, avatarCustomUrl, roles },
    editedAt: post.editedAt,
    createdAt: post.createdAt,
    updatedAt: post.updatedAt,
    targetType: post.targetType,
    targetId: post.targetId,
    childrenPosts: post.children,
    mentionees: post.mentionees[0]?.userIds,
    mentionPosition: post.metadata?.mentioned,
    metadata: post.metadata,
    analytics: post.analytics,
  };
}

/** Lists and cards hold posts in this form. The same post gives the same record. */
export function formatPost(post: Post) {
  let known = formatted.get(post);
  if (!known) formatted.set(post, (known = format(post)));
  return known;
}

export const rozadPostsFormatter = (posts: readonly Post[]) => posts.map(formatPost);
