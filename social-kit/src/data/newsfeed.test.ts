/*
 * Runs the newsfeed against a ranking that each test can change, and checks paging, filtering,
 * failures and a change of member. The feed's state and the shared list live in modules and
 * outlast a test, so everything is set back before each one. What counts is the order of ids in
 * the shared list, together with the flags in `newsfeed.state`.
 */
import { Client } from 'social-client/Client';
import { FeedRepository } from 'social-client/FeedRepository';
import { PostRepository } from 'social-client/PostRepository';
import { SocialError } from 'social-client/SocialError';
import type { One, Post } from 'social-client/types';

import { MEMBER_CHANGED } from '../store/memberChange';
import { store } from '../store/store';
import { newsfeed } from './newsfeed';

const post = (postId: string, more: Partial<Post> = {}) =>
  ({ postId, creator: {}, children: [], mentionees: [], data: {}, ...more }) as unknown as Post;
const shown = () => store.globalFeed.get().postList.map(({ postId }) => postId);

/** The feed as the cloud ranks it, two posts a page. */
let ranked: Post[];
const getPage = jest.spyOn(FeedRepository, 'getCustomRankingGlobalFeed');

beforeEach(() => {
  // Resets the feed's flags, its next page and its round, so that a page still under way from the
  // former test is dropped.
  MEMBER_CHANGED.emit();
  ranked = ['a', 'b', 'c', 'd', 'e'].map((id) => post(id));
  // The token is the index of the next page's first post. With five posts the pages start at 0, 2
  // and 4, and the last holds only 'e' and gives no token.
  getPage.mockImplementation(async ({ queryToken } = {}) => {
    const from = Number(queryToken ?? 0);
    const next = from + 2 < ranked.length ? String(from + 2) : undefined;
    return { data: ranked.slice(from, from + 2), paging: { next } };
  });
});

it('goes on where it was, after posts that it holds already', async () => {
  await newsfeed.loadFirst();
  await newsfeed.loadMore();
  expect(shown()).toEqual(['a', 'b', 'c', 'd']);
  // Back from a post's page, the feed begins with the first one again.
  await newsfeed.loadFirst();
  // The token is '2' again, and that page holds only 'c' and 'd', which are known. So `loadMore`
  // reads on to '4' within the same call and finds 'e'.
  await newsfeed.loadMore();
  expect(shown()).toEqual(['a', 'b', 'c', 'd', 'e']);
});

it('shows pictures, videos and polls, but no files', async () => {
  const kinds: Record<string, Post['dataType']> = { picture: 'image', poll: 'poll', paper: 'file' };
  jest.spyOn(PostRepository, 'getPost').mockImplementation((postId: string, callback: One<Post>) => {
    // Answers a microtask later, when `getPost` has already returned its release function.
    void Promise.resolve().then(() =>
      callback({ loading: false, data: post(postId, { dataType: kinds[postId] }) }),
    );
    return () => {};
  });
  // Each post carries one child whose id is its kind. The second page holds just the paper, so it
  // adds nothing, and the loop ends because there is no further token.
  ranked = Object.keys(kinds).map((kind) => post(`with ${kind}`, { children: [kind] }));
  await newsfeed.loadFirst();
  await newsfeed.loadMore();
  expect(shown()).toEqual(['with picture', 'with poll']);
});

it('goes on by itself with the next connection, however often the one before was lost', async () => {
  let connect = () => {};
  jest.spyOn(Client, 'onNextConnection').mockImplementation((run) => void (connect = run));
  await newsfeed.loadFirst();
  // The first rejection meets `loadMore`, the second the try after the first `connect()`. That try
  // has to register itself again, or the second `connect()` would not bring 'c' and 'd'.
  getPage.mockRejectedValueOnce(new SocialError('offline')).mockRejectedValueOnce(new SocialError('offline'));
  await newsfeed.loadMore();
  for (const hasFailed of [true, false]) {
    connect();
    // `connect` returns nothing to wait for, so this lets the pending promises settle first.
    await new Promise(setImmediate);
    expect(newsfeed.state.get().hasFailed).toBe(hasFailed);
  }
  expect(shown()).toEqual(['a', 'b', 'c', 'd']);
});

it('is as it was when it can’t be refreshed', async () => {
  await newsfeed.loadFirst();
  getPage.mockRejectedValueOnce(new SocialError('offline'));
  const refreshing = newsfeed.refresh();
  // `refresh` empties the list before its first await, so this can be seen while the page is still
  // being asked for.
  expect(shown()).toEqual([]);
  await refreshing;
  expect(shown()).toEqual(['a', 'b']);
  expect(newsfeed.state.get()).toMatchObject({ hasFailed: true, isRefreshing: false });
});

it('shows nobody what was asked for somebody else', async () => {
  const loading = newsfeed.loadFirst();
  // The page under way belongs to the former round, so `readPage` drops it when it arrives.
  MEMBER_CHANGED.emit();
  await loading;
  expect(shown()).toEqual([]);

  // A refresh that fails must not bring back what the former member saw, either.
  await newsfeed.loadFirst();
  getPage.mockRejectedValueOnce(new SocialError('offline'));
  const refreshing = newsfeed.refresh();
  MEMBER_CHANGED.emit();
  // A rejection from a former round is swallowed in `readPage`. `refresh` therefore never reaches
  // the step that puts the old list back, and no failure is shown.
  await refreshing;
  expect(shown()).toEqual([]);
  expect(newsfeed.state.get().hasFailed).toBe(false);
});

it('leaves no post out because what it carries could not be read', async () => {
  ranked = [post('plain'), post('with picture', { children: ['unread'] })];
  const getPost = jest.spyOn(PostRepository, 'getPost').mockImplementation((_, callback: One<Post>) => {
    void Promise.resolve().then(() => callback({ loading: false, error: new SocialError('offline') }));
    return () => {};
  });
  // Timers started during the read are run through at once instead of being waited for.
  jest.useFakeTimers();
  const loading = newsfeed.loadFirst();
  await jest.runAllTimersAsync();
  await loading;
  jest.useRealTimers();
  // `isForFeed` passes 'offline' on, so the whole page fails, 'plain' included, rather than losing
  // one post.
  expect(newsfeed.state.get().hasFailed).toBe(true);

  getPost.mockImplementation((postId, callback: One<Post>) => {
    void Promise.resolve().then(() =>
      callback({ loading: false, data: post(postId, { dataType: 'image' }) }),
    );
    return () => {};
  });
  // No page has succeeded, so there is no token and the first page is read again.
  await newsfeed.loadMore();
  expect(shown()).toEqual(['plain', 'with picture']);
});
