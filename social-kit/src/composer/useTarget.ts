import { idIfPrivate, useCommunity } from '../data/communities';
import type { KitRoutes } from '../navigation/routes';

/** Where something new goes. Whoever opens the page may know the community already. */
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
