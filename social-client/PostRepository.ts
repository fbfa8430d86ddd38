import { answer, done } from './core/ask';
import { openMany, openOne } from './core/queries';
import { toPost } from './core/records';
import type { Many, MentionPosition, One, Post } from './types';

export type PostTarget = { targetType: 'community' | 'user'; targetId: string };
/** Up to ten, all of one type. */
export type Attachment = { type: 'image' | 'video'; fileId: string };
type Metadata = { mentioned?: MentionPosition[] };
/** Made on the device: whoever sends the same id again gets the post that stands already. */
type Sent = { sentId?: string };

export const PostRepository = {
  getPost: (postId: string, callback: One<Post>) => openOne('getPost', { postId }, toPost, callback),

  /** Newest first. "reviewing": waiting posts; `dataTypes`: the pictures or videos of all posts. */
  getPosts: (
    args: PostTarget & {
      feedType?: 'published' | 'reviewing';
      dataTypes?: ('image' | 'video')[];
      limit?: number;
    },
    callback: Many<Post>,
  ) => openMany('getPosts', args, toPost, callback),

  createPost: (
    args: PostTarget & {
      data: { title?: string; text?: string; pollId?: string };
      attachments?: Attachment[];
      metadata?: Metadata & Sent;
      tags?: string[];
    },
  ) => answer('createPost', args, toPost),

  /** Fields that are left out stay as they are. `attachments` are the media that are kept. */
  editPost: (
    postId: string,
    args: { data?: { title?: string; text?: string }; attachments?: Attachment[]; metadata?: Metadata },
  ) => answer('editPost', { ...args, postId }, toPost),

  deletePost: (postId: string) => done('deletePost', { postId }),
  approvePost: (postId: string) => done('approvePost', { postId }),
  declinePost: (postId: string) => done('declinePost', { postId }),
};
