import type { MentionPosition, Post, User } from 'social-client/types';

/** A post as the kit's lists and cards hold it: a snapshot that later changes leave alone. */
export type FormattedPost = Pick<
  Post,
  | 'postId'
  | 'data'
  | 'dataType'
  | 'myReactions'
  | 'commentsCount'
  | 'editedAt'
  | 'createdAt'
  | 'updatedAt'
  | 'targetType'
  | 'targetId'
  | 'metadata'
  | 'analytics'
> & {
  reactionCount: Post['reactions'];
  user: Pick<User, 'userId' | 'displayName' | 'avatarFileId' | 'avatarCustomUrl' | 'roles'>;
  childrenPosts: string[];
  /** Who is mentioned. */
  mentionees?: string[];
  mentionPosition?: MentionPosition[];
};
