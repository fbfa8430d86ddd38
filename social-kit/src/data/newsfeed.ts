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

/**
 * Posts that carry files are left out of the feed. The carried posts are read for that, and so are there when the card
 * is drawn.
 */
async function isForFeed({ children }: Post) {
  if (!children.length) return true;
  const carried = await firstDelivery<Post[]>((callback) => getChildPosts(children, callback)).catch(
    (error: SocialError) => {
      // Without a connection we can't know. The page fails and is asked for again, so that no post is left out by
      // mistake.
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
  /** Grows when the feed has something new at its top. */
  newsCount: 0,
};
const state = createStore(untouched);
let nextPage: string | undefined;
/** Each refresh and each new member puts a new record here. Pages that were asked for before that are dropped. */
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

  /** Call it whenever the feed is opened: new posts join at its end. */
  loadFirst: () => readPage().catch(fail),

  /** Call it when the member has written something whose place only the cloud can tell. */
  showNews: () => {
    goToTop();
    return newsfeed.loadAnew();
  },

  /** Call it when the member has joined communities. */
  loadAnew: () => {
    round = {};
    return readPage(undefined, true).catch(fail);
  },

  loadMore: async () => {
    if (state.get().isLoadingMore) return;
    state.set({ isLoadingMore: true, hasFailed: false });
    try {
      // After the last page the first one is read again: it may have new posts. Before that, pages are read until one
      // brings something new, because the list asks for more only once it has grown.
      if (!nextPage) await readPage();
      else while (!(await readPage(nextPage)) && nextPage);
    } catch (error) {
      fail(error as SocialError);
    }
    state.set({ isLoadingMore: false });
  },

  /** Empties the list while it is read anew. If that fails, the former list comes back. */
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
