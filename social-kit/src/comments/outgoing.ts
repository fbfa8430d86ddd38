import type { Comment } from 'social-client/types';

/** A comment on its way to the cloud. The list shows it until it brings the comment itself. */
export type Outgoing = {
  text: string;
  /** The comment that it answers. */
  parentId?: string;
  /** Once the cloud has it. */
  commentId?: string;
};

/** Whether the list still lacks it. */
export const isMissing = (outgoing: Outgoing | undefined, comments: readonly Comment[] = []) =>
  !!outgoing && !comments.some(({ commentId }) => commentId === outgoing.commentId);
