import { toPost } from './core/records';
import { ask } from './core/session';
import type { Post } from './types';

type Page = { data: Post[]; paging: { next?: string } };

export const FeedRepository = {
  /** The one list that is not live. `paging.next` is the next page's `queryToken`. */
  getCustomRankingGlobalFeed: async ({
    limit,
    queryToken,
  }: { limit?: number; queryToken?: string } = {}): Promise<Page> => {
    const { data, paging } = await ask<Page>('getCustomRankingGlobalFeed', { limit, queryToken });
    return { data: data.map(toPost), paging };
  },
};
