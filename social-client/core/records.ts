/** What the client adds to the records that arrive: addresses of files, and the functions of a post. */
import { socialFileAddress } from '../socialFileAddress';
import type { Comment, Member, Post, User } from '../types';
import { ask, userId } from './session';

export const same = <T>(record: T) => record;

export function toUser(user: User): User {
  const fileUrl = socialFileAddress(user.avatarFileId);
  return fileUrl ? { ...user, avatar: { fileUrl }, avatarCustomUrl: fileUrl } : user;
}

export const toMember = (member: Member): Member => ({ ...member, user: toUser(member.user) });
export const toComment = (comment: Comment): Comment => ({ ...comment, creator: toUser(comment.creator) });

/** A member's view of a post counts once, but lists report the same posts again and again. */
const viewed = new Set<string>();

export const toPost = (post: Omit<Post, 'analytics'>): Post => ({
  ...post,
  creator: toUser(post.creator),
  analytics: {
    markAsViewed: () => {
      const view = `${userId()} ${post.postId}`;
      if (viewed.has(view)) return;
      viewed.add(view);
      ask('markAsViewed', { postId: post.postId }).catch(() => viewed.delete(view));
    },
  },
});
