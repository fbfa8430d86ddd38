/*
 * Writes, reads and deletes single posts, and adds or removes the member's reactions to them.
 * Creating and editing go through `withBlockedWordAlert` and give back the post from the cloud's
 * answer; the other calls go straight to the client. Nothing here touches the store, so callers
 * have to bring a new or changed post into the lists themselves.
 */
import { firstDelivery } from 'social-client/firstDelivery';
import { PostRepository, type Attachment, type PostTarget } from 'social-client/PostRepository';
import { ReactionRepository } from 'social-client/ReactionRepository';
import type { MentionPosition, Post } from 'social-client/types';

import { withBlockedWordAlert } from './blockedWord';

type Content = { title?: string; text: string; mentioned?: MentionPosition[] };

/** Pictures or videos, never both. */
const attachmentsOf = (type: Attachment['type'], fileIds: readonly string[]) =>
  fileIds.map((fileId) => ({ type, fileId }));

type NewPost = PostTarget &
  Content & {
    media?: { type: Attachment['type']; fileIds: readonly string[] };
    tags?: string[];
    /** The id of the draft. If the same draft is sent again, the cloud makes no second post. */
    sentId?: string;
  };

export async function createPostToFeed(post: NewPost): Promise<Post> {
  const { targetType, targetId, title, text, mentioned = [], media, tags, sentId } = post;
  // Without files or tags the guards give 0 or undefined, and spreading those adds nothing. The
  // request then lacks the keys `attachments` and `tags` instead of carrying empty lists.
  const { data } = await withBlockedWordAlert(
    PostRepository.createPost({
      targetType,
      targetId,
      data: { title, text },
      metadata: { mentioned, sentId },
      ...(media?.fileIds.length && { attachments: attachmentsOf(media.type, media.fileIds) }),
      ...(tags?.length && { tags }),
    }),
  );
  return data;
}

type Changes = Content & {
  /** What remains of the pictures or videos; without it all of them do. */
  media?: { type: Attachment['type']; fileIds: readonly string[] };
};

export async function editPost(
  postId: string,
  { title, text, mentioned = [], media }: Changes,
): Promise<Post> {
  // The guard here is `media` itself, not its length: `fileIds: []` sends an empty `attachments`
  // list, while leaving `media` out sends no such key. Mentions have no such distinction, since
  // leaving out `mentioned` sends an empty list.
  const { data } = await withBlockedWordAlert(
    PostRepository.editPost(postId, {
      data: { title, text },
      metadata: { mentioned },
      ...(media && { attachments: attachmentsOf(media.type, media.fileIds) }),
    }),
  );
  return data;
}

export const deletePostById = (postId: string) => PostRepository.deletePost(postId);

/**
 * Takes one answer and settles, so later changes to the post don't arrive through it.
 */
export const getPostById = (postId: string) =>
  firstDelivery<Post>((callback) => PostRepository.getPost(postId, callback));

/**
 * `useReaction` compares names literally: only 'like' and 'love' reach its named lists.
 */
export const addPostReaction = (postId: string, reactionName: string) =>
  ReactionRepository.addReaction('post', postId, reactionName);
export const removePostReaction = (postId: string, reactionName: string) =>
  ReactionRepository.removeReaction('post', postId, reactionName);
