/** The records of the social cloud, as every screen receives them. */
import type { SocialError } from './SocialError';

/**
 * Ends a live query. Nothing may be delivered after it, even if it is called before the first
 * delivery.
 */
export type Release = () => void;
/**
 * A query begins with `loading` and no data, then brings `data` or an `error`. An `offline` error
 * is not the end: the same query can deliver data later.
 */
export type Delivery<T> = { data?: T; loading: boolean; error?: SocialError };
export type One<T> = (delivery: Delivery<T>) => void;
/**
 * While a further page loads, `data` keeps the entries so far. `onNextPage` does nothing during
 * that time or when `hasNextPage` is false, so a screen may call it freely.
 */
export type Paged<T> = Delivery<T[]> & { hasNextPage: boolean; onNextPage: () => void };
export type Many<T> = (delivery: Paged<T>) => void;

/** Resolves to true, never to false: a refusal rejects. */
export type Done = Promise<true>;
export type Answer<T> = Promise<{ data: T }>;

/**
 * A login goes from `connecting` to `established`, or back to `notLoggedIn` when it is refused.
 * `terminated` is an end that the member didn't choose, such as a deleted account or a renewal
 * without a token.
 */
export type SessionState = 'notLoggedIn' | 'connecting' | 'established' | 'terminated';

export type User = {
  userId: string;
  displayName: string;
  description: string;
  avatarFileId?: string;
  avatarCustomUrl?: string;
  avatar?: { fileUrl: string };
  roles: string[];
  isBrand: boolean;
};

/** Counted in UTF-16 units; the length includes the "@". */
export type MentionPosition = {
  type: 'user';
  /**
   * An emoji such as 😀 in front of the mention counts as two, just as in `length` and `slice` of a
   * string.
   */
  index: number;
  length: number;
  userId: string;
  displayName: string;
};

export type Post = {
  postId: string;
  postedUserId: string;
  creator: User;
  targetType: 'community' | 'user';
  /**
   * The id of a community or of a user, depending on `targetType`; it says nothing without it.
   */
  targetId: string;
  dataType: 'text' | 'image' | 'video' | 'poll' | 'file';
  data: {
    title?: string;
    text?: string;
    fileId?: string;
    thumbnailFileId?: string;
    videoFileId?: { original: string };
    pollId?: string;
  };
  children: string[];
  tags: string[];
  /**
   * Keyed by the name of the reaction, as in `reactions.like`. A name that nobody has used may be
   * missing, so read it with a fallback.
   */
  reactions: Record<string, number>;
  reactionsCount: number;
  myReactions: string[];
  commentsCount: number;
  /**
   * Empty or exactly one entry, which holds all the mentioned users together:
   * `mentionees[0]?.userIds`.
   */
  mentionees: [] | [{ type: 'user'; userIds: string[] }];
  metadata: { mentioned?: MentionPosition[]; type?: 'daily_session'; lessonId?: string };
  createdAt: string;
  /** Equals `createdAt` until the first edit. */
  editedAt: string;
  updatedAt: string;
  analytics: { markAsViewed: () => void };
};

export type Comment = {
  commentId: string;
  userId: string;
  creator: User;
  referenceType: 'post';
  referenceId: string;
  parentId?: string;
  targetType: 'community' | 'user';
  targetId: string;
  dataType: 'text';
  data: { text: string };
  metadata: { mentioned?: MentionPosition[] };
  isDeleted: boolean;
  children: string[];
  childrenNumber: number;
  reactions: Record<string, number>;
  myReactions: string[];
  createdAt: string;
  editedAt: string;
  updatedAt: string;
};

export type PostSetting = 'ANYONE_CAN_POST' | 'ADMIN_REVIEW_POST_REQUIRED';

export type Community = {
  communityId: string;
  displayName: string;
  description: string;
  avatarFileId?: string;
  categoryIds: string[];
  isPublic: boolean;
  isOfficial: boolean;
  isJoined: boolean;
  membersCount: number;
  postsCount: number;
  postSetting: PostSetting;
  needApprovalOnPostCreation: boolean;
};

export type Member = { communityId: string; userId: string; roles: string[]; user: User };

export type Category = { categoryId: string; name: string; avatarFileId?: string };

export type PollAnswer = {
  id: string;
  data: string;
  dataType: 'text';
  voteCount: number;
  isVotedByUser: boolean;
};

export type Poll = {
  pollId: string;
  question: string;
  answerType: 'single' | 'multiple';
  status: 'open' | 'closed';
  closedAt?: string;
  answers: PollAnswer[];
};

export type Reaction = { reactionName: string; userId: string };

export type FollowInfo = {
  /** Absent for oneself. */
  status?: 'none' | 'pending' | 'accepted' | 'blocked';
  followerCount: number;
  followingCount: number;
  pendingCount: number;
};

/**
 * Knows just the two states of an existing relation; `none` and `blocked` appear in `FollowInfo`
 * alone.
 */
export type Follow = { from: string; to: string; status: 'pending' | 'accepted' };

/**
 * The server's answer has no `fileUrl`: `upload` adds it from `fileId`, as an empty string if no
 * address can be made.
 */
export type UploadedFile = { fileId: string; fileUrl: string; attributes: { name: string } };

/** What the page behind a link says of itself. */
export type LinkPreview = { address: string; title?: string; description?: string; fileId?: string };

export type ReportType = 'post' | 'comment' | 'user';
