import { answer, done } from './core/ask';
import { openMany } from './core/queries';
import { toComment } from './core/records';
import type { Comment, Many, MentionPosition } from './types';

/** Without `parentId` the top level, with it that comment's replies. */
export type CommentReference = { referenceType: 'post'; referenceId: string; parentId?: string };
type Text = { data: { text: string }; metadata?: { mentioned?: MentionPosition[] } };

export const CommentRepository = {
  getComments: (
    args: CommentReference & { sortBy?: 'lastCreated' | 'firstCreated'; limit?: number },
    callback: Many<Comment>,
  ) => openMany('getComments', args, toComment, callback),
  /** Sending the same `sentId` again gives the comment that stands already. */
  createComment: (args: CommentReference & Text & { metadata?: { sentId?: string } }) =>
    answer('createComment', args, toComment),
  updateComment: (commentId: string, args: Text) =>
    answer('updateComment', { ...args, commentId }, toComment),
  /** With its replies. */
  deleteComment: (commentId: string) => done('deleteComment', { commentId }),
};
