import { CategoryRepository } from 'social-client/CategoryRepository';
import { CommunityRepository } from 'social-client/CommunityRepository';
import { firstDelivery } from 'social-client/firstDelivery';
import type { Community } from 'social-client/types';

import { readOnce } from './readOnce';
import { useMany } from './useMany';
import { useOne } from './useOne';

type Fields = {
  displayName: string;
  description: string;
  isPublic: boolean;
  /** The id of its category; without one the community has none. */
  category?: string;
  avatarFileId?: string;
};

const cloudFields = ({ category, avatarFileId, ...fields }: Fields) => ({
  ...fields,
  ...(category && { categoryIds: [category] }),
  ...(avatarFileId !== undefined && { avatarFileId }),
});

/** `sentId` is the id of the draft: if that is sent again, the cloud makes no second community. */
export async function createCommunity({
  userIds,
  sentId,
  ...fields
}: Fields & { userIds: string[]; sentId?: string }): Promise<Community> {
  const { data } = await CommunityRepository.createCommunity({
    categoryIds: [],
    ...cloudFields({ ...fields, avatarFileId: fields.avatarFileId || undefined }),
    userIds,
    postSetting: 'ANYONE_CAN_POST',
    sentId,
  });
  return data;
}

export async function updateCommunity(communityId: string, fields: Fields): Promise<Community> {
  const { data } = await CommunityRepository.updateCommunity(communityId, cloudFields(fields));
  return data;
}

export const getCommunityById = (communityId: string) =>
  firstDelivery<Community>((callback) => CommunityRepository.getCommunity(communityId, callback));

type MembersChange = { operation: 'ADD' | 'REMOVE'; communityId: string; memberIds: string[] };

export const updateCommunityMember = ({ operation, communityId, memberIds }: MembersChange) =>
  CommunityRepository.Membership[operation === 'ADD' ? 'addMembers' : 'removeMembers'](
    communityId,
    memberIds,
  );

export const { addRoles: assignRolesToUsers, removeRoles: removeRolesFromUsers } =
  CommunityRepository.Moderation;

/** The community as it is now; nothing without an id. */
export function useCommunity(communityId?: string) {
  const { data: community, ...live } = useOne(CommunityRepository.getCommunity, communityId || undefined);
  return { community, ...live };
}

/** Only members of a private community are suggested as mentions in it. */
export const idIfPrivate = (community?: Community) =>
  community?.isPublic === false ? community.communityId : undefined;

/** Those that the member belongs to. */
export function useCommunities() {
  const live = useMany(CommunityRepository.getCommunities, { membership: 'member', limit: 20 });
  const { data: communities, hasNextPage, loadMore } = live;
  return { ...live, communities, onNextCommunityPage: hasNextPage ? loadMore : null };
}

export const getCategory = async (categoryId: string) =>
  (await CategoryRepository.getCategory(categoryId)).data;

const readCategory = readOnce(getCategory);

/** For a row that shows a category's name. */
export const useCategoryName = (categoryId?: string) =>
  useOne(readCategory, categoryId || undefined).data?.name;

export const useCategory = () => ({ getCategory });
