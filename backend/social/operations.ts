/** Everything a member can ask for by name. What is not listed here does not exist. */
import type { Args } from './args';
import * as categories from './categories';
import * as comments from './comments';
import * as communities from './communities';
import * as feed from './feed';
import * as files from './files';
import * as follows from './follows';
import { getLinkPreview } from './links';
import type { List } from './lists';
import * as people from './people';
import * as polls from './polls';
import * as posts from './posts';
import * as reactions from './reactions';
import * as reports from './reports';
import { registerPush } from './sessions';
import type { World } from './world';

type Operation<T = unknown> = (world: World, me: string, args: Args) => T;

/** Looked up by names from outside, so without the names that every object has. */
const table = <T = unknown>(operations: Record<string, Operation<T>>) => new Map(Object.entries(operations));

// `any`, because each list has rows of its own type, and nobody but the list itself reads them.
export const lists = table<List<any>>({
  getPosts: posts.getPosts,
  getComments: comments.getComments,
  getReactions: reactions.getReactions,
  getCommunities: communities.getCommunities,
  getTrendingCommunities: communities.getTrendingCommunities,
  getMembers: communities.getMembers,
  getCategories: categories.getCategories,
  getUsers: people.getUsers,
  getFollowers: follows.getFollowers,
  getFollowings: follows.getFollowings,
});

export const records = table<unknown>({
  getPost: posts.getPost,
  getPoll: polls.getPoll,
  getCommunity: communities.getCommunity,
  getUser: people.getUser,
  getFollowInfo: follows.getFollowInfo,
});

export const reads = table<unknown>({
  getSocialSettings: (world) => ({ userPrivacySetting: world.isPrivate() ? 'private' : 'public' }),
  getCustomRankingGlobalFeed: feed.getCustomRankingGlobalFeed,
  getCategory: categories.getCategory,
  getUserByIds: people.getUserByIds,
  getRole: categories.getRole,
  isReportedByMe: reports.isReportedByMe,
  getLinkPreview,
});

/**
 * Writes that the application makes by itself. The switch that refuses the next write passes them over: it is meant for
 * what somebody presses.
 */
export const quietWrites = table<unknown>({ markAsViewed: posts.markAsViewed, registerPush });

export const writes = table<unknown>({
  createPost: posts.createPost,
  editPost: posts.editPost,
  deletePost: posts.deletePost,
  approvePost: posts.approvePost,
  declinePost: posts.declinePost,
  createComment: comments.createComment,
  updateComment: comments.updateComment,
  deleteComment: comments.deleteComment,
  addReaction: reactions.addReaction,
  removeReaction: reactions.removeReaction,
  createPoll: polls.createPoll,
  votePoll: polls.votePoll,
  createCommunity: communities.createCommunity,
  updateCommunity: communities.updateCommunity,
  deleteCommunity: communities.deleteCommunity,
  joinCommunity: communities.joinCommunity,
  leaveCommunity: communities.leaveCommunity,
  addMembers: communities.addMembers,
  removeMembers: communities.removeMembers,
  addRoles: communities.addRoles,
  removeRoles: communities.removeRoles,
  updateUser: people.updateUser,
  follow: follows.follow,
  unfollow: follows.unfollow,
  acceptMyFollower: follows.acceptMyFollower,
  declineMyFollower: follows.declineMyFollower,
  blockUser: follows.blockUser,
  unBlockUser: follows.unBlockUser,
  deleteFile: files.deleteFile,
  createReport: reports.createReport,
  deleteReport: reports.deleteReport,
});
