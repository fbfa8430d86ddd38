/*
 * Turns calls about communities, their members and their members' roles into named requests for
 * the core. Reads take a callback and go through `openMany` or `openOne`; creating and updating go
 * through `answer` with `toCommunity` for the record that comes back; the other changes go through
 * `done`, which gets no converter. Nothing is kept here between calls.
 */
import { answer, done } from './core/ask';
import { openMany, openOne } from './core/queries';
import { toCommunity, toMember } from './core/records';
import type { Community, Many, Member, One, PostSetting } from './types';

type Role = 'community-moderator';
/**
 * All optional, so that an update can name just some fields. `createCommunity` intersects this
 * with required versions, which leaves only `avatarFileId` optional among these five.
 */
type Changes = {
  displayName?: string;
  description?: string;
  isPublic?: boolean;
  categoryIds?: string[];
  avatarFileId?: string;
};

export const CommunityRepository = {
  getCommunities: (
    args: {
      displayName?: string;
      membership?: 'all' | 'member' | 'notMember';
      categoryId?: string;
      limit?: number;
    },
    callback: Many<Community>,
  ) => openMany('getCommunities', args, toCommunity, callback),
  /** Most members first. */
  getTrendingCommunities: (args: { limit?: number }, callback: Many<Community>) =>
    openMany('getTrendingCommunities', args, toCommunity, callback),
  getCommunity: (communityId: string, callback: One<Community>) =>
    openOne('getCommunity', { communityId }, toCommunity, callback),

  createCommunity: (
    args: Changes & {
      displayName: string;
      description: string;
      isPublic: boolean;
      categoryIds: string[];
      userIds: string[];
      postSetting?: PostSetting;
      /** Sending the same one again gives the community that stands already. */
      sentId?: string;
    },
  ) => answer('createCommunity', args, toCommunity),
  // `communityId` stands after the spread, so it wins over a field of that name in a wider object
  // passed as `args`.
  updateCommunity: (communityId: string, args: Changes) =>
    answer('updateCommunity', { ...args, communityId }, toCommunity),
  deleteCommunity: (communityId: string) => done('deleteCommunity', { communityId }),
  joinCommunity: (communityId: string) => done('joinCommunity', { communityId }),
  leaveCommunity: (communityId: string) => done('leaveCommunity', { communityId }),

  Membership: {
    /** In order of joining. `userId`: that one person, for their roles. */
    getMembers: (
      args: { communityId: string; userId?: string; search?: string; roles?: Role[]; limit?: number },
      callback: Many<Member>,
    ) => openMany('getMembers', args, toMember, callback),
    addMembers: (communityId: string, userIds: string[]) => done('addMembers', { communityId, userIds }),
    removeMembers: (communityId: string, userIds: string[]) =>
      done('removeMembers', { communityId, userIds }),
  },
  Moderation: {
    // Both lists travel in one request: one role for three people is a single `addRoles`, not
    // three.
    addRoles: (communityId: string, roles: Role[], userIds: string[]) =>
      done('addRoles', { communityId, roles, userIds }),
    removeRoles: (communityId: string, roles: Role[], userIds: string[]) =>
      done('removeRoles', { communityId, roles, userIds }),
  },
};
