import { idIfPrivate, useCommunity } from '../data/communities';
import type { KitRoutes } from '../navigation/routes';

/** Where a new post or poll goes. The community is read only if the route doesn't bring it. */
export function useTarget({ targetId, targetType, community: given }: KitRoutes['CreatePoll']) {
  const isForCommunity = targetType === 'community';
  const read = useCommunity(isForCommunity && !given ? targetId : undefined);
  const community = given ?? read.community;
  return {
    community,
    heading: isForCommunity ? (community?.displayName ?? '') : 'My Timeline',
    privateCommunityId: idIfPrivate(community),
  };
}
