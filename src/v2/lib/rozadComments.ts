/** The conversation about a lesson: comments and replies under its post in the members' network. */
import { CommentRepository } from 'social-client/CommentRepository';
import { ReactionRepository } from 'social-client/ReactionRepository';
import type { Comment } from 'social-client/types';

import { creditComment } from '@/api/rozad/comments';
import { memberName } from '@/api/rozad/memberName';
import { unsaved } from '@/api/unsaved';
import { currentUser } from '@/services/auth';
import { clock } from '@/utils/clock';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { warn } from '@/utils/log';
import { newId } from '@/utils/newId';

export type RealComment = {
  id: string;
  userId: string;
  name: string;
  avatarUrl?: string;
  /** Behind the initials where there is no picture. */
  color: string;
  createdAt?: string;
  text: string;
  likes: number;
  likedByMe: boolean;
  replyCount: number;
};

const LIKE = 'like';
const MINUTE_MS = 60_000;
const AUTHOR_COLORS = ['#1C82C8', '#E0A85A', '#7B61FF', '#2FB67C', '#E5566B', '#F07C2E'];

/** The same member has the same colour everywhere. */
export function colorForUser(userId: string) {
  let hash = 0;
  for (let i = 0; i < userId.length; i += 1) hash = (Math.imul(hash, 31) + userId.charCodeAt(i)) | 0;
  return AUTHOR_COLORS[Math.abs(hash) % AUTHOR_COLORS.length];
}

/** The first letters of the first two words. */
export const initialsOf = (name: string) =>
  name
    .split(' ')
    .flatMap((word) => [...word].slice(0, 1))
    .slice(0, 2)
    .join('');

export const firstNameOf = (name: string) => name.split(' ')[0];

/** The age of a comment, "5m", or its day when that is a week ago. */
export function formatCommentTime(createdAt?: string) {
  const time = createdAt ? Date.parse(createdAt) : NaN;
  if (Number.isNaN(time)) return '';
  const minutes = Math.floor((clock.now() - time) / MINUTE_MS);
  if (minutes < 1) return 'now';
  if (minutes < 60) return `${minutes}m`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `${hours}h`;
  const days = Math.floor(hours / 24);
  return days < 7 ? `${days}d` : parseDateToStringWithFormat(time, format.monthDay);
}

export const toRealComment = (comment: Comment): RealComment => ({
  id: comment.commentId,
  userId: comment.userId,
  name: memberName(comment.creator?.displayName),
  avatarUrl: comment.creator?.avatarCustomUrl || comment.creator?.avatar?.fileUrl,
  color: colorForUser(comment.userId),
  createdAt: comment.createdAt,
  text: comment.data?.text ?? '',
  likes: comment.reactions?.[LIKE] ?? 0,
  likedByMe: comment.myReactions?.includes(LIKE) ?? false,
  replyCount: comment.childrenNumber ?? 0,
});

/**
 * Ids of comments that were sent but got no answer, also before a reload. They may have arrived all the same: if the
 * member sends the same text again, it goes out under the same id, and the comment stands there only once.
 */
const unanswered = unsaved<string>('comments');

/** True once the network has taken the comment. Lists that are open get it from the network by themselves. */
export async function postComment(
  postId: string,
  text: string,
  parent?: Pick<RealComment, 'id' | 'userId'>,
): Promise<boolean> {
  const words = JSON.stringify([postId, parent?.id, text]);
  const me = currentUser()?.uid ?? '';
  const sentId = unanswered.get(me, words) ?? newId();
  unanswered.keep(me, words, sentId);
  try {
    const { data } = await CommentRepository.createComment({
      referenceType: 'post',
      referenceId: postId,
      data: { text },
      metadata: { sentId },
      ...(parent && { parentId: parent.id }),
    });
    unanswered.forget(me, words);
    if (data?.commentId) void creditComment(data.commentId, parent);
    return true;
  } catch (error) {
    warn('[ROZAD] Failed to create comment:', error);
    return false;
  }
}

/** True once the network has taken it; the new count comes through the open queries. */
export async function toggleCommentLike(commentId: string, likedNow: boolean): Promise<boolean> {
  const change = likedNow ? ReactionRepository.removeReaction : ReactionRepository.addReaction;
  try {
    await change('comment', commentId, LIKE);
    return true;
  } catch (error) {
    warn('[ROZAD] Failed to toggle comment like:', error);
    return false;
  }
}
