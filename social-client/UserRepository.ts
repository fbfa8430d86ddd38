/*
 * Reads and changes users and the follow relations between them. Methods that take a callback open
 * a live query, which goes on reporting until the returned function is called. The others ask once
 * and give a promise, which rejects if there is no session.
 */
import { answer, done } from './core/ask';
import { list } from './core/forms';
import { openMany, openOne } from './core/queries';
import { toFollow, toFollowInfo, toFollowStatus, toUser } from './core/records';
import type { Follow, FollowInfo, Many, One, User } from './types';

type FollowList = { userId: string; status?: Follow['status']; limit?: number };

export const UserRepository = {
  getUser: (userId: string, callback: One<User>) => openOne('getUser', { userId }, toUser, callback),
  getUsers: (args: { displayName?: string; limit?: number }, callback: Many<User>) =>
    openMany('getUsers', args, toUser, callback),
  /** Gives the users in the order of the ids, without those who can't be read. */
  getUserByIds: (userIds: string[]) => answer('getUserByIds', { userIds }, list(toUser)),
  // `userId` comes last in the spread, so that nothing in `args` can replace it.
  updateUser: (userId: string, args: { displayName?: string; description?: string; avatarFileId?: string }) =>
    answer('updateUser', { ...args, userId }, toUser),

  Relationship: {
    getFollowInfo: (userId: string, callback: One<FollowInfo>) =>
      openOne('getFollowInfo', { userId }, toFollowInfo, callback),
    getFollowers: (args: FollowList, callback: Many<Follow>) =>
      openMany('getFollowers', args, toFollow, callback),
    getFollowings: (args: FollowList, callback: Many<Follow>) =>
      openMany('getFollowings', args, toFollow, callback),
    // Resolves to the new status, `pending` or `accepted`. An answer without one of these rejects
    // as `failed`.
    follow: (userId: string) => answer('follow', { userId }, toFollowStatus),
    /** Also withdraws a request. */
    unfollow: (userId: string) => done('unfollow', { userId }),
    // Isn't sent a second time if the connection is lost on the way: it fails as `offline`, though
    // the backend may have done it.
    acceptMyFollower: (userId: string) => done('acceptMyFollower', { userId }),
    /** Also removes a follower. */
    declineMyFollower: (userId: string) => done('declineMyFollower', { userId }),
    blockUser: (userId: string) => done('blockUser', { userId }),
    unBlockUser: (userId: string) => done('unBlockUser', { userId }),
  },
};
