import { list } from './core/forms';
import { toPost } from './core/records';
import { ask } from './core/session';
import type { Post } from './types';

type Page = { data: Post[]; paging: { next?: string } };

const readPosts = list(toPost);

export const FeedRepository = {
  /** The one list that is not live. `paging.next` is the next page's `queryToken`. */
  getCustomRankingGlobalFeed: async ({
    limit,
    queryToken,
  }: { limit?: number; queryToken?: string } = {}): Promise<Page> => {
    const { data, paging } = await ask<Page>('getCustomRankingGlobalFeed', { limit, queryToken });
    return { data: readPosts(data) ?? [], paging };
  },
};
