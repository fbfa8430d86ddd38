import { useIsCommunityModerator } from '../data/moderators';
import { deletePostById } from '../data/posts';
import { ReportDeleteMenu } from '../elements/ReportDeleteMenu';
import { useKitNavigation } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';

type Props = {
  post: FormattedPost;
  isOpen: boolean;
  onClose: () => void;
  onEdit: () => void;
  /** Called with true when the post is about to be deleted, and with false if that has failed. */
  onRemove?: (isRemoving: boolean) => void;
};

/** What can be done with a post, from its card or from its own page. After it is deleted, its own page closes. */
export function PostMenu({ post, onRemove, ...menu }: Props) {
  const navigation = useKitNavigation();
  const { userId } = useAuth().client;
  const { postId, targetType, targetId, user } = post;
  const communityId = targetType === 'community' ? targetId : undefined;
  const { isCommunityModerator } = useIsCommunityModerator({ userId, communityId });

  async function remove() {
    onRemove?.(true);
    try {
      await deletePostById(postId);
    } catch {
      onRemove?.(false);
      store.ui.showToastMessage({ toastMessage: "The post wasn't deleted. Please try again." });
      return;
    }
    store.globalFeed.deleteByPostId({ postId });
    // If the member has gone back already, another step would close the wrong page.
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  }

  return (
    <ReportDeleteMenu
      {...menu}
      type="post"
      id={postId}
      isOwn={user.userId === userId}
      canDelete={isCommunityModerator}
      onDelete={() => void remove()}
    />
  );
}
