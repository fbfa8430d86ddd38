/*
 * Shows one community as a timeline page under its own head. The id comes from the route, while
 * the community's record and the moderator answer come from hooks. Both answers are written back
 * into the route's parameters, and the head and the writing dialog are fed from the same values.
 */
import { useEffect } from 'react';

import { TabName } from '../configuration/names';
import { useCommunity } from '../data/communities';
import { useIsCommunityModerator } from '../data/moderators';
import { LoadState } from '../elements/LoadState';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { TimelinePage } from '../timeline/TimelinePage';
import { CommunityHead } from './CommunityHead';

const tabs = [TabName.Timeline, TabName.Gallery];

/** The page of one community: what it is, what is written there, and its pictures. */
export default function CommunityHome({ navigation, route }: KitScreenProps<'CommunityHome'>) {
  const { communityId } = route.params;
  const { client } = useAuth();
  const { community, state, retry } = useCommunity(communityId);
  const { isCommunityModerator: isModerator } = useIsCommunityModerator({
    userId: client.userId,
    communityId,
  });
  const storedName = community?.displayName;
  // The loaded name wins. Until there is one, the name passed along by the previous screen is
  // shown.
  const communityName = storedName ?? route.params.communityName;

  // The navigator draws the header, which knows only the route's parameters.
  useEffect(() => {
    // The name is added only when a stored one exists, so a community still loading can't
    // overwrite the name the route came with.
    navigation.setParams({ isModerator, ...(storedName && { communityName: storedName }) });
  }, [navigation, isModerator, storedName]);

  function write() {
    store.ui.openPostTypeChoiceModal({
      userId: client.userId,
      targetId: communityId,
      targetName: communityName,
      targetType: 'community',
      isPublic: community?.isPublic,
      postSetting: community?.postSetting,
      needApprovalOnPostCreation: community?.needApprovalOnPostCreation,
    });
  }

  // Any other state draws the page, so everything below must cope with a community that is still
  // undefined.
  if (state === 'notFound' || state === 'failed')
    return <LoadState state={state} retry={retry} what="the page" />;
  return (
    <TimelinePage
      targetType="community"
      targetId={communityId}
      head={
        <CommunityHead
          communityId={communityId}
          communityName={communityName}
          community={community}
          isModerator={isModerator}
        />
      }
      tabs={tabs}
      onWrite={community?.isJoined ? write : undefined}
    />
  );
}
