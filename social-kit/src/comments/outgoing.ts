import { useState } from 'react';
import { CommentRepository } from 'social-client/CommentRepository';

import { useMany } from '../data/useMany';

/** A comment on its way to the cloud. The list shows it until it brings the comment itself. */
export type Outgoing = {
  text: string;
  /** The comment that it answers. */
  parentId?: string;
  /** Once the cloud has it. */
  commentId?: string;
};

/** The question behind a post's comments, or behind the replies to one of them. */
export const commentsOf = (referenceId: string, parentId?: string) =>
  ({ referenceType: 'post', referenceId, parentId, limit: parentId ? 5 : 10 }) as const;

/** Forgotten once the list has brought it: whatever becomes of the comment then, it is not on its way again. */
export function useOutgoing(postId: string) {
  const [outgoing, setOutgoing] = useState<Outgoing>();
  const { data } = useMany(CommentRepository.getComments, outgoing && commentsOf(postId, outgoing.parentId));
  if (outgoing?.commentId && data?.some(({ commentId }) => commentId === outgoing.commentId))
    setOutgoing(undefined);
  return [outgoing, setOutgoing] as const;
}
