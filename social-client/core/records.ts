/** The records as they arrive, with what the client adds to them: addresses of files, and the functions of a post. */
import { socialFileAddress } from '../socialFileAddress';
import type {
  Category,
  Comment,
  Community,
  Follow,
  FollowInfo,
  Member,
  MentionPosition,
  Poll,
  PollAnswer,
  Post,
  Reaction,
  User,
} from '../types';
import { counts, flag, list, number, oneOf, or, record, text, type Read } from './forms';
import { ask, userId } from './session';

const textOrEmpty = or(text, '');
const numberOrZero = or(number, 0);
const texts = or(list(text), []);
const target = oneOf('community', 'user');

const readUser = record<User>(
  {
    userId: text,
    displayName: textOrEmpty,
    description: textOrEmpty,
    avatarFileId: text,
    avatarCustomUrl: text,
    avatar: record<{ fileUrl: string }>({ fileUrl: text }, 'fileUrl'),
    roles: texts,
    isBrand: or(flag, false),
  },
  'userId',
);

export const toUser: Read<User> = (raw) => {
  const user = readUser(raw);
  const fileUrl = socialFileAddress(user?.avatarFileId);
  // An address made from `avatarFileId` replaces both avatar members that arrived. Without such an
  // address the user stays as it was read.
  return user && fileUrl ? { ...user, avatar: { fileUrl }, avatarCustomUrl: fileUrl } : user;
};

/** Stands in for a writer whose record is missing or broken, so that what they wrote can still be shown. */
const author = or(toUser, { userId: '', displayName: '', description: '', roles: [], isBrand: false });

export const toMember = record<Member>(
  { communityId: textOrEmpty, userId: text, roles: texts, user: toUser },
  'userId',
  'user',
);

/**
 * A mention without its position, length or user is dropped and the others stay. A value that
 * isn't a list gives undefined, so `metadata` then has no `mentioned`.
 */
const mentioned = list(
  record<MentionPosition>(
    {
      type: or(oneOf('user'), 'user'),
      index: number,
      length: number,
      userId: text,
      displayName: textOrEmpty,
    },
    'index',
    'length',
    'userId',
  ),
);

/**
 * Needs just its id. Broken `data` becomes an empty text, so that the comment keeps its place
 * among the others.
 */
export const toComment = record<Comment>(
  {
    commentId: text,
    userId: textOrEmpty,
    creator: author,
    referenceType: or(oneOf('post'), 'post'),
    referenceId: textOrEmpty,
    parentId: text,
    targetType: or(target, 'community'),
    targetId: textOrEmpty,
    dataType: or(oneOf('text'), 'text'),
    data: or(record<Comment['data']>({ text: textOrEmpty }), { text: '' }),
    metadata: or(record<Comment['metadata']>({ mentioned }), {}),
    isDeleted: or(flag, false),
    children: texts,
    childrenNumber: numberOrZero,
    reactions: or(counts, {}),
    myReactions: texts,
    createdAt: textOrEmpty,
    editedAt: textOrEmpty,
    updatedAt: textOrEmpty,
  },
  'commentId',
);

const readPost = record<Omit<Post, 'analytics'>>(
  {
    postId: text,
    postedUserId: textOrEmpty,
    creator: author,
    targetType: or(target, 'community'),
    targetId: textOrEmpty,
    dataType: or(oneOf('text', 'image', 'video', 'poll', 'file'), 'text'),
    data: or(
      record<Post['data']>({
        title: text,
        text,
        fileId: text,
        thumbnailFileId: text,
        videoFileId: record<{ original: string }>({ original: text }, 'original'),
        pollId: text,
      }),
      {},
    ),
    children: texts,
    tags: texts,
    reactions: or(counts, {}),
    reactionsCount: numberOrZero,
    myReactions: texts,
    commentsCount: numberOrZero,
    mentionees: or(
      list(record<{ type: 'user'; userIds: string[] }>({ type: or(oneOf('user'), 'user'), userIds: texts })),
      [],
    ) as Read<Post['mentionees']>,
    metadata: or(record<Post['metadata']>({ mentioned, type: oneOf('daily_session'), lessonId: text }), {}),
    createdAt: textOrEmpty,
    editedAt: textOrEmpty,
    updatedAt: textOrEmpty,
  },
  'postId',
);

/** A member's view of a post counts once, but lists report the same posts again and again. */
const viewed = new Set<string>();

/**
 * The functions are made anew for each post that is read, but `viewed` is shared by them, so a
 * post that arrives in two lists is still reported once.
 */
export const toPost: Read<Post> = (raw) => {
  const post = readPost(raw);
  return (
    post && {
      ...post,
      analytics: {
        markAsViewed: () => {
          // The member is looked up at the time of the view, not when the post was read. Member
          // `u` viewing post `p` gives the key `u p`, so another member who signs in later is
          // counted as well.
          const view = `${userId()} ${post.postId}`;
          if (viewed.has(view)) return;
          // Noted before the answer arrives, so that a second call in the meantime sends nothing.
          viewed.add(view);
          // A failed report, also one without a session, takes the note back, so that a later view
          // is reported again.
          ask('markAsViewed', { postId: post.postId }).catch(() => viewed.delete(view));
        },
      },
    }
  );
};

/**
 * Missing flags are read as false, so a community that doesn't say it is public counts as not
 * public. A missing or unknown `postSetting` becomes `ANYONE_CAN_POST`.
 */
export const toCommunity = record<Community>(
  {
    communityId: text,
    displayName: textOrEmpty,
    description: textOrEmpty,
    avatarFileId: text,
    categoryIds: texts,
    isPublic: or(flag, false),
    isOfficial: or(flag, false),
    isJoined: or(flag, false),
    membersCount: numberOrZero,
    postsCount: numberOrZero,
    postSetting: or(oneOf('ANYONE_CAN_POST', 'ADMIN_REVIEW_POST_REQUIRED'), 'ANYONE_CAN_POST'),
    needApprovalOnPostCreation: or(flag, false),
  },
  'communityId',
);

export const toCategory = record<Category>(
  { categoryId: text, name: textOrEmpty, avatarFileId: text },
  'categoryId',
);

/**
 * An answer without `id` or `data` is dropped, but the poll stays, even with no answers left. An
 * unknown `status` is read as `open`.
 */
export const toPoll = record<Poll>(
  {
    pollId: text,
    question: textOrEmpty,
    answerType: or(oneOf('single', 'multiple'), 'single'),
    status: or(oneOf('open', 'closed'), 'open'),
    closedAt: text,
    answers: or(
      list(
        record<PollAnswer>(
          {
            id: text,
            data: text,
            dataType: or(oneOf('text'), 'text'),
            voteCount: numberOrZero,
            isVotedByUser: or(flag, false),
          },
          'id',
          'data',
        ),
      ),
      [],
    ),
  },
  'pollId',
);

export const toReaction = record<Reaction>({ reactionName: text, userId: text }, 'reactionName', 'userId');

const status = oneOf('pending', 'accepted');
/**
 * Without a known status this gives undefined, so that `follow` fails instead of reporting a state
 * that nobody confirmed. In a list, `toFollow` takes such an entry as `accepted`.
 */
export const toFollowStatus = record<Pick<Follow, 'status'>>({ status }, 'status');
export const toFollow = record<Follow>(
  { from: text, to: text, status: or(status, 'accepted') },
  'from',
  'to',
);
/**
 * No member is needed, so even `{}` is read: it gives three zeros and no `status`.
 */
export const toFollowInfo = record<FollowInfo>({
  status: oneOf('none', 'pending', 'accepted', 'blocked'),
  followerCount: numberOrZero,
  followingCount: numberOrZero,
  pendingCount: numberOrZero,
});
