/** The ranked newsfeed. It isn't live: its pages are asked for, and join the list that all of the network shares. */
import { Client } from 'social-client/Client';
import { FeedRepository } from 'social-client/FeedRepository';
import { firstDelivery } from 'social-client/firstDelivery';
import type { SocialError } from 'social-client/SocialError';
import type { Post } from 'social-client/types';

import { createStore } from '@/utils/createStore';
import { getChildPosts } from './childPosts';
import { rozadPostsFormatter } from './formatPost';
import { MEMBER_CHANGED } from '../store/memberChange';
import { store } from '../store/store';

const LIMIT = 10;
const shownKinds: readonly Post['dataType'][] = ['image', 'video', 'poll'];

/** A post that carries files is not for the feed. What it carries is there when its card is drawn. */
async function isForFeed({ children }: Post) {
  if (!children.length) return true;
  const carried = await firstDelivery<Post[]>((callback) => getChildPosts(children, callback)).catch(
    (error: SocialError) => {
      // Without a connection nobody knows. The page is asked for again, so that no post is left out.
      if (error.kind === 'offline' || error.kind === 'notSignedIn') throw error;
      return [];
    },
  );
  return carried.length > 0 && shownKinds.includes(carried[0].dataType);
}

const untouched = {
  hasAnswered: false,
  hasFailed: false,
  hasNextPage: false,
  isLoadingMore: false,
  isRefreshing: false,
  /** Grows when there is something to see at its top. */
  newsCount: 0,
};
const state = createStore(untouched);
let nextPage: string | undefined;
/** What was asked before a refresh, or for another member, has no place in the list any more. */
let round = {};

MEMBER_CHANGED.listen(() => {
  round = {};
  nextPage = undefined;
  state.set(untouched);
});

/** Whether the page brought anything new. */
async function readPage(queryToken?: string, replaces = false) {
  const asked = round;
  const page = await FeedRepository.getCustomRankingGlobalFeed({ limit: LIMIT, queryToken }).catch(
    (error) => {
      if (asked === round) throw error;
    },
  );
  if (!page) return true;
  const { data, paging } = page;
  const isShown = await Promise.all(data.map(isForFeed));
  if (asked !== round) return true;
  if (replaces) store.globalFeed.clearFeed();
  const before = store.globalFeed.get().postList;
  store.globalFeed.updateGlobalFeed(rozadPostsFormatter(data.filter((_, index) => isShown[index])));
  nextPage = paging.next;
  state.set({ hasAnswered: true, hasFailed: false, hasNextPage: !!nextPage });
  return store.globalFeed.get().postList.length > before.length;
}

const goToTop = () => state.set(({ newsCount }) => ({ newsCount: newsCount + 1 }));

function fail({ kind }: SocialError) {
  state.set({ hasFailed: true });
  if (kind === 'offline') Client.onNextConnection(() => state.get().hasFailed && void newsfeed.loadMore());
}

export const newsfeed = {
  state,
  goToTop,

  /** On every way to the feed: posts that it doesn't hold yet join at its end. */
  loadFirst: () => readPage().catch(fail),

  /** The member has written what only the cloud can rank. */
  showNews: () => {
    goToTop();
    return newsfeed.loadAnew();
  },

  /** The member belongs to more communities than before. */
  loadAnew: () => {
    round = {};
    return readPage(undefined, true).catch(fail);
  },

  loadMore: async () => {
    if (state.get().isLoadingMore) return;
    state.set({ isLoadingMore: true, hasFailed: false });
    try {
      // After the last page the first may have news. Otherwise the list asks again only once it has grown.
      if (!nextPage) await readPage();
      else while (!(await readPage(nextPage)) && nextPage);
    } catch (error) {
      fail(error as SocialError);
    }
    state.set({ isLoadingMore: false });
  },

  /** The list is empty meanwhile. Without an answer it is as it was. */
  refresh: async () => {
    const { postList } = store.globalFeed.get();
    round = {};
    store.globalFeed.clearFeed();
    state.set({ isRefreshing: true, hasFailed: false });
    try {
      await readPage();
    } catch (error) {
      fail(error as SocialError);
      store.globalFeed.updateGlobalFeed(postList);
      if (postList.length) store.ui.showToastMessage({ toastMessage: "Couldn't load new posts." });
    }
    state.set({ isRefreshing: false });
  },
};
