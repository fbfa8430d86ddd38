/*
 * Checks the shared store through its public actions: the order of the two feeds, and the opening
 * and closing of the post sheet. Both tests work on the one global store, so the state a step
 * leaves behind is the start of the next.
 */
import type { FormattedPost } from './formattedPost';
import { store } from './store';

/**
 * Each letter becomes a post with that id, so 'BC' stands for two posts, and `shown` turns a list
 * back into letters.
 */
const posts = (ids: string) => [...ids].map((postId) => ({ postId }) as FormattedPost);
const shown = ({ postList }: { postList: FormattedPost[] }) => postList.map(({ postId }) => postId).join('');

it('keeps the newsfeed in order while pages, new posts and deletions come in', () => {
  const { globalFeed, feed } = store;
  globalFeed.updateGlobalFeed(posts('BC'));
  globalFeed.updateGlobalFeed(posts('AB'));
  expect(shown(globalFeed.get())).toBe('BCA');
  globalFeed.addPostToGlobalFeed(posts('C')[0]);
  const edited = { ...posts('C')[0], commentsCount: 1 };
  globalFeed.updateByPostId({ postId: 'C', postDetail: edited });
  globalFeed.updateByPostId({ postId: 'X', postDetail: edited });
  // The list reads CBCA here, since putting C first did not remove the older C. The edit reached
  // the first C alone, and the unknown X changed nothing: one count of 1, then three undefined.
  expect(globalFeed.get().postList.map((post) => post.commentsCount)).toEqual([1, ...Array(3)]);
  // Deleting takes out both copies of C.
  globalFeed.deleteByPostId({ postId: 'C' });
  expect(shown(globalFeed.get())).toBe('BA');
  globalFeed.clearFeed();
  expect(shown(globalFeed.get())).toBe('');

  feed.updateFeed(posts('BC'));
  feed.updateFeed(posts('AB'));
  expect(shown(feed.get())).toBe('ABC');
});

it('opens the sheet for one target and forgets it when it closes', () => {
  const { ui } = store;
  ui.openPostTypeChoiceModal({ userId: 'nora', targetId: '', targetName: 'My Timeline', targetType: 'user' });
  expect(ui.get()).toMatchObject({ showPostTypeChoiceModal: true, targetId: null, userId: 'nora' });
  // The target named no approval setting, so it is undefined while the sheet is open; closing
  // brings back the default true.
  expect(ui.get().needApprovalOnPostCreation).toBeUndefined();
  ui.closePostTypeChoiceModal();
  expect(ui.get()).toMatchObject({
    showPostTypeChoiceModal: false,
    userId: null,
    needApprovalOnPostCreation: true,
  });
});
