import { CommentRepository } from 'social-client/CommentRepository';
import { ReactionRepository } from 'social-client/ReactionRepository';
import type { Comment, MentionPosition } from 'social-client/types';

import { COMMENT_WRITTEN } from '../store/commentWritten';
import { withBlockedWordAlert } from './blockedWord';

type NewComment = {
  text: string;
  /** The post. */
  referenceId: string;
  mentioned?: MentionPosition[];
  /** The id of the draft. If the same draft is sent again, the cloud makes no second comment. */
  sentId?: string;
};
type Answered = Pick<Comment, 'commentId' | 'userId'>;

async function write({ text, referenceId, mentioned = [], sentId }: NewComment, parent?: Answered) {
  const { data } = await withBlockedWordAlert(
    CommentRepository.createComment({
      referenceType: 'post',
      referenceId,
      parentId: parent?.commentId,
      data: { text },
      metadata: { mentioned, sentId },
    }),
  );
  COMMENT_WRITTEN.emit({ commentId: data.commentId, parentAuthorId: parent?.userId });
  return data;
}

export const createComment = (comment: NewComment) => write(comment);

/** `parent` is the comment that is answered. */
export const createReplyComment = (comment: NewComment, parent: Answered) => write(comment, parent);

/** Mentions are sent as they stand in the new text. */
export async function editComment(commentId: string, text: string, mentioned: MentionPosition[] = []) {
  const { data } = await withBlockedWordAlert(
    CommentRepository.updateComment(commentId, { data: { text }, metadata: { mentioned } }),
  );
  return data;
}

export const deleteCommentById = (commentId: string) => CommentRepository.deleteComment(commentId);

export const addCommentReaction = (commentId: string, reactionName: string) =>
  ReactionRepository.addReaction('comment', commentId, reactionName);
export const removeCommentReaction = (commentId: string, reactionName: string) =>
  ReactionRepository.removeReaction('comment', commentId, reactionName);
