/*
 * Provides the steps from a post's card to the post, its author and its community. Each prefers
 * the application's handler and otherwise uses the kit's navigation. Only openPost waits for an
 * answer, since the application may decline a post; for the other two, having a handler is enough.
 */
import type { Community } from 'social-client/types';

import { useKitNavigation } from '../navigation/routes';
import { useBehaviour } from '../providers/BehaviourProvider';
import type { FormattedPost } from '../store/formattedPost';

/** Where a post's card leads. The application may have places of its own for it. */
export function usePostSteps({ postId, metadata, user, targetId }: FormattedPost, community?: Community) {
  const navigation = useKitNavigation();
  const { RozadGlobalFeedComponentBehavior: feed, RozadPostContentComponentBehavior: card } = useBehaviour();

  async function openPost() {
    // With no handler this is undefined, which counts as not taken, so the kit's page opens.
    const isTaken = await feed.goToPostDetailPage?.(postId, metadata);
    if (!isTaken) navigation.navigate('PostDetail', { postId });
  }

  function openAuthor() {
    const { userId } = user;
    if (!userId) return;
    if (card.goToUserProfilePage) card.goToUserProfilePage({ userId });
    else navigation.navigate('UserProfile', { userId });
  }

  function openCommunity() {
    if (!community) return;
    const place = { communityId: targetId, communityName: community.displayName };
    if (card.goToCommunityProfilePage) card.goToCommunityProfilePage(place);
    else navigation.navigate('CommunityHome', place);
  }

  return { openPost: () => void openPost(), openAuthor, openCommunity };
}
