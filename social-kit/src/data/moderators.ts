import { CommunityRepository } from 'social-client/CommunityRepository';
import { firstDelivery } from 'social-client/firstDelivery';
import type { Member } from 'social-client/types';

import { useMany } from './useMany';

/** The cloud's names for what somebody may do. */
export const MemberRoles = {
  MEMBER: 'member',
  MODERATOR: 'moderator',
  SUPER_MODERATOR: 'super-moderator',
  COMMUNITY_MODERATOR: 'community-moderator',
  CHANNEL_MODERATOR: 'channel-moderator',
} as const;

const moderating = Object.values<string>(MemberRoles).filter((role) => role !== MemberRoles.MEMBER);

export const isModerator = (roles: readonly string[] = []) => roles.some((role) => moderating.includes(role));

const { getMembers } = CommunityRepository.Membership;

type Who = { userId?: string; communityId?: string };

/** False until it is known. However many cards ask about the same person, the cloud is asked once. */
export function useIsCommunityModerator({ userId, communityId }: Who) {
  const { data } = useMany(getMembers, userId && communityId ? { communityId, userId, limit: 1 } : undefined);
  return { isCommunityModerator: isModerator(data?.[0]?.roles) };
}

/** The same, asked once. If it can't be read, the answer is no. */
export async function checkCommunityPermission(communityId: string, userId: string) {
  const found = await firstDelivery<Member[]>((callback) =>
    getMembers({ communityId, userId, limit: 1 }, callback),
  ).catch(() => []);
  return isModerator(found[0]?.roles);
}
