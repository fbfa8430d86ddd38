/*
 * Holds the state that the kit's screens share: two post lists, the post edited last, and the post
 * sheet together with its toast. Each part is a slice whose reducers return new objects, and both
 * lists use the same functions for updating, deleting and clearing. They differ in where a page
 * joins: at the end of `globalFeed`, at the beginning of `feed`. A listener at the bottom resets
 * the contents when another member logs in.
 */
import { createSlice } from './createSlice';
import type { FormattedPost } from './formattedPost';
import { MEMBER_CHANGED } from './memberChange';

type Posts = { postList: FormattedPost[] };

const noPosts: Posts = { postList: [] };

/**
 * Leaves out posts whose id is already held, so pages that overlap add nothing twice: with B and C
 * held, a page of A and B yields A. The held copy stays and is not refreshed by the incoming one.
 */
const notIn = (held: FormattedPost[], posts: FormattedPost[]) =>
  posts.filter(({ postId }) => !held.some((post) => post.postId === postId));

const updateByPostId = (
  { postList }: Posts,
  { postId, postDetail }: { postId: string; postDetail: FormattedPost },
): Posts => {
  // Gives the first place with this id, or -1 when there is none. No index equals -1, so an
  // unknown id leaves the posts as they are.
  const place = postList.findIndex((post) => post.postId === postId);
  return { postList: postList.map((post, index) => (index === place ? postDetail : post)) };
};
/**
 * Takes out every post with this id, unlike the update, which replaces one.
 */
const deleteByPostId = ({ postList }: Posts, { postId }: { postId: string }): Posts => ({
  postList: postList.filter((post) => post.postId !== postId),
});
/**
 * Does not look for the same id further down, so a post that is already held then stands in the
 * list twice.
 */
const putFirst = ({ postList }: Posts, post: FormattedPost): Posts => ({ postList: [post, ...postList] });
/**
 * Gives back the shared empty object. That works because the reducers build new arrays and do not
 * write into the held one.
 */
const clearFeed = () => noPosts;

type Target = {
  userId: string | null;
  targetId: string | null;
  /** "community" or "user". */
  targetType: string;
  targetName: string;
  postSetting: string | null;
  needApprovalOnPostCreation?: boolean;
  isPublic?: boolean;
};
type ToastFields = { toastMessage?: string; isLoadingToast?: boolean; isSuccessToast?: boolean };
type Ui = Target & ToastFields & { showPostTypeChoiceModal: boolean; showToastMessage?: boolean };

/**
 * Serves as the starting state and as what closing restores, so a new field of the target belongs
 * here too, or it would outlive the sheet.
 */
const closedSheet = {
  showPostTypeChoiceModal: false,
  userId: null,
  targetId: null,
  targetType: '',
  targetName: '',
  postSetting: null,
  needApprovalOnPostCreation: true,
  isPublic: false,
};

/** What the kit's screens share, for as long as the application runs. */
export const store = {
  /** The ranked newsfeed, in the order shown. Pages join at its end. */
  globalFeed: createSlice(noPosts, {
    updateGlobalFeed: ({ postList }: Posts, posts: FormattedPost[]): Posts => ({
      postList: [...postList, ...notIn(postList, posts)],
    }),
    addPostToGlobalFeed: putFirst,
    updateByPostId,
    deleteByPostId,
    clearFeed,
  }),
  /** A second list, which grows at its beginning. */
  feed: createSlice(noPosts, {
    updateFeed: ({ postList }: Posts, posts: FormattedPost[]): Posts => ({
      postList: [...notIn(postList, posts), ...postList],
    }),
    addPostToFeed: putFirst,
    updateByPostId,
    deleteByPostId,
    clearFeed,
  }),
  /** The post edited last. */
  postDetail: createSlice(
    { currentIndex: 0, currentPostdetail: {} as Partial<FormattedPost> },
    {
      updateCurrentIndex: (state, currentIndex: number) => ({ ...state, currentIndex }),
      updatePostDetail: (state, currentPostdetail: Partial<FormattedPost>) => ({
        ...state,
        currentPostdetail,
      }),
    },
  ),
  /** The sheet that asks what kind of post to write, and the toast. */
  ui: createSlice(closedSheet as Ui, {
    // Writes each field of the target anew, so nothing of an earlier target shines through. Empty
    // ids and settings become null, while the two flags are taken as they come: a missing one is
    // undefined, not the default of the closed sheet.
    openPostTypeChoiceModal: (state, target: Partial<Target>): Ui => ({
      ...state,
      showPostTypeChoiceModal: true,
      userId: target.userId ?? null,
      targetId: target.targetId || null,
      targetName: target.targetName || '',
      targetType: target.targetType || '',
      postSetting: target.postSetting || null,
      isPublic: target.isPublic,
      needApprovalOnPostCreation: target.needApprovalOnPostCreation,
    }),
    // closedSheet has no toast fields, so a toast that is showing outlasts the closing of the
    // sheet.
    closePostTypeChoiceModal: (state): Ui => ({ ...state, ...closedSheet }),
    showToastMessage: (state, { toastMessage, isLoadingToast, isSuccessToast }: ToastFields): Ui => ({
      ...state,
      showToastMessage: true,
      toastMessage,
      isLoadingToast,
      isSuccessToast,
    }),
    hideToastMessage: (state): Ui => ({
      ...state,
      showToastMessage: false,
      toastMessage: '',
      isLoadingToast: false,
      isSuccessToast: false,
    }),
  }),
};

// Registered once, when this module is first loaded. The sheet and the toast are reset separately,
// because each action touches just its own fields.
MEMBER_CHANGED.listen(() => {
  store.globalFeed.clearFeed();
  store.feed.clearFeed();
  store.postDetail.updatePostDetail({});
  store.ui.closePostTypeChoiceModal();
  store.ui.hideToastMessage();
});
