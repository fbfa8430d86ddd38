import { firstDelivery } from 'social-client/firstDelivery';
import { PostRepository } from 'social-client/PostRepository';
import type { Post } from 'social-client/types';

import { readOnce } from './readOnce';
import { useOne } from './useOne';

const readPost = (postId: string) =>
  firstDelivery<Post>((callback) => PostRepository.getPost(postId, callback));

/** The pictures, videos or the poll that a post carries, in its order. */
export const getChildPosts = readOnce((postIds: readonly string[]) => Promise.all(postIds.map(readPost)));

export const useChildPosts = (postIds: readonly string[]) =>
  useOne(getChildPosts, postIds.length ? postIds : undefined);
