import { formatPost } from '../data/formatPost';
import { useIsCommunityModerator } from '../data/moderators';
import { newsfeed } from '../data/newsfeed';
import { createPostToFeed } from '../data/posts';
import { fileIdsOf } from '../data/uploads';
import { useKitNavigation, type KitRoutes } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { usePostForm } from './usePostForm';
import { useReviewNotice } from './useReviewNotice';
import { useTarget } from './useTarget';

/** Writes a post to a community or to the member's own timeline. */
export function useNewPost(params: KitRoutes['CreatePost']) {
  const { targetId, targetType, tags } = params;
  const navigation = useKitNavigation();
  const { userId } = useAuth().client;
  const { community, heading, privateCommunityId } = useTarget(params);
  const tellOfReview = useReviewNotice();
  const { isCommunityModerator } = useIsCommunityModerator({ userId, communityId: community?.communityId });
  const form = usePostForm({ target: `post/${targetId}` });
  const isReviewed =
    !isCommunityModerator &&
    (community?.postSetting === 'ADMIN_REVIEW_POST_REQUIRED' || !!community?.needApprovalOnPostCreation);

  // If the member has left the page already, another step back would close the wrong one.
  const close = () => navigation.isFocused() && navigation.goBack();

  async function submit() {
    const { media } = form;
    const fileIds = fileIdsOf(media);
    if (!fileIds) return;
    const post = await form.send(
      ({ title, text, mentions, sentId }) =>
        createPostToFeed({
          targetType,
          targetId,
          title,
          text,
          mentioned: mentions,
          ...(media.length && { media: { type: media[0].kind, fileIds } }),
          tags,
          sentId,
        }),
      () => store.ui.showToastMessage({ toastMessage: 'Failed to create post' }),
    );
    if (!post) return;
    if (isReviewed) {
      tellOfReview(close);
      return;
    }
    store.globalFeed.addPostToGlobalFeed(formatPost(post));
    // If the member has left the page, they aren't taken away from what they read now.
    if (!navigation.isFocused()) return;
    newsfeed.goToTop();
    navigation.goBack();
  }

  return { form, heading, privateCommunityId, submit: () => void submit() };
}
