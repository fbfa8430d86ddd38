/**
 * What the social network keeps in the store, by path. The id of a record is the last part of its path, and
 * records that tie two things together are named after both: `socialMembers/{communityId}:{userId}`.
 * Moments are milliseconds. Base figures are added to what is really there.
 */
import type { MentionPosition } from '../../social-client/types';

/** `socialUsers/{userId}`; the first login makes those that no seed made. */
export type PersonRecord = {
  displayName: string;
  description: string;
  avatarFileId?: string;
  /** An outside address, for people without a file. */
  avatarCustomUrl?: string;
  /** "member", or ids of `socialRoles`. */
  roles: readonly string[];
  isBrand?: boolean;
  approvesFollowers?: boolean;
  hidden?: boolean;
};

/** `socialRoles/{roleId}`: the expert roles. "member" is none. */
export type RoleRecord = { displayName: string };

/** `socialCategories/{categoryId}` */
export type CategoryRecord = { name: string; avatarFileId?: string };

/** `socialCommunities/{communityId}` */
export type CommunityRecord = {
  displayName: string;
  description: string;
  ownerId: string;
  avatarFileId?: string;
  categoryIds: readonly string[];
  isPublic: boolean;
  isOfficial?: boolean;
  /** Posts are reviewed when the setting asks for it and the flag is set. */
  postSetting: 'ANYONE_CAN_POST' | 'ADMIN_REVIEW_POST_REQUIRED';
  needApprovalOnPostCreation: boolean;
  sentId?: string;
  baseMembers?: number;
  basePosts?: number;
};

/** `socialMembers/{communityId}:{userId}`; the owner has one too. */
export type MemberRecord = { communityId: string; userId: string; isModerator?: boolean; joinedAt: number };

/**
 * `socialPosts/{postId}`. Pictures, videos and polls are posts of their own, with `parentPostId`, and the post
 * that shows them names them in `children`, in order.
 */
export type PostRecord = {
  postedUserId: string;
  targetType: 'community' | 'user';
  targetId: string;
  parentPostId?: string;
  dataType: 'text' | 'image' | 'video' | 'poll' | 'file';
  /** A child holds its file ids or its poll id. */
  data: PostData;
  children: readonly string[];
  tags: readonly string[];
  metadata: { mentioned?: readonly MentionPosition[]; type?: 'daily_session'; lessonId?: string };
  /** Its place in the ranked feed, newest first. Absent: the post waits for review. */
  publishedAt?: number;
  createdAt: number;
  /** Absent until the first edit. */
  editedAt?: number;
  /** Made on its author's device: a second try finds the record. */
  sentId?: string;
  baseReactions?: Readonly<Record<string, number>>;
};

export type PostData = {
  title?: string;
  text?: string;
  fileId?: string;
  thumbnailFileId?: string;
  videoFileId?: { original: string };
  pollId?: string;
};

/** `socialComments/{commentId}` */
export type CommentRecord = {
  userId: string;
  postId: string;
  parentId?: string;
  text: string;
  mentioned?: readonly MentionPosition[];
  /** Never delivered. */
  isDeleted?: boolean;
  createdAt: number;
  editedAt?: number;
  sentId?: string;
  baseReactions?: Readonly<Record<string, number>>;
};

/** `socialReactions/{referenceId}:{userId}:{reactionName}` */
export type ReactionRecord = {
  referenceType: 'post' | 'comment';
  referenceId: string;
  userId: string;
  reactionName: string;
  createdAt: number;
};

/** `socialPolls/{pollId}`. The clock closes it at `closesAt`. */
export type PollRecord = {
  userId: string;
  question: string;
  answerType: 'single' | 'multiple';
  answers: readonly { id: string; data: string; baseVotes?: number }[];
  closesAt?: number;
  /** The child post that shows it. */
  postId?: string;
  sentId?: string;
};

/** `socialVotes/{pollId}:{userId}` */
export type VoteRecord = { pollId: string; userId: string; answerIds: readonly string[] };

/** `socialFollows/{from}:{to}` */
export type FollowRecord = { from: string; to: string; status: 'pending' | 'accepted'; createdAt: number };

/** `socialBlocks/{from}:{to}` */
export type BlockRecord = { from: string; to: string };

/** `socialReports/{userId}:{type}:{id}` */
export type ReportRecord = { userId: string; type: 'post' | 'comment' | 'user'; reportedId: string };

/** `socialViews/{postId}:{userId}` */
export type ViewRecord = { postId: string; userId: string };

/**
 * `socialFiles/{fileId}`. The content is an upload, unless it is drawn from a picture path or is one of the
 * files under `backend/media/`.
 */
export type FileRecord = {
  userId: string;
  kind: 'image' | 'video';
  name: string;
  mime: string;
  picturePath?: string;
  mediaName?: string;
  /** The still of a video, a file too: drawn, until its own one comes. */
  thumbnailFileId?: string;
};

/** `socialLinks/{linkId}`: what pages that members link to say of themselves. */
export type LinkRecord = { address: string; title?: string; description?: string; fileId?: string };

/** `socialDevices/{digest of the token}`: where a member's pushes go. */
export type DeviceRecord = { token: string; userId: string };
