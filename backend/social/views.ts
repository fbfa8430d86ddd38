/** Stored records in the form that members receive. The client adds addresses and functions. */
import type * as Client from '../../social-client/types';
import { canReadComment, isMember, isModerator } from './reading';
import type { CategoryRecord, CommentRecord, CommunityRecord, MemberRecord, PostRecord } from './records';
import type { Row } from './tables';
import type { World } from './world';

/**
 * Records keep moments as milliseconds; members receive ISO text in UTC.
 */
const time = (moment: number) => new Date(moment).toISOString();

/** Somebody deleted or hidden keeps only the id. */
export function userView(world: World, userId: string): Client.User {
  const person = world.people.get(userId);
  // A missing and a hidden person look alike, so a member can't tell one from the other. Posts and
  // comments by them still have a creator with the complete shape.
  if (!person || person.hidden)
    return { userId, displayName: '', description: '', roles: [], isBrand: false };
  const { displayName, description, avatarFileId, avatarCustomUrl, roles, isBrand = false } = person;
  // The roles are copied, so that changing the view leaves the stored record as it is.
  return { userId, displayName, description, avatarFileId, avatarCustomUrl, roles: [...roles], isBrand };
}

/**
 * Adds the stored reactions to the counts that a record starts with. With a base of `{ like: 3 }`
 * and two stored likes, one of them by `me`, this gives `{ like: 5 }` and `['like']`. Base counts
 * have no users and so never show up in `myReactions`. The base is copied first, because the loop
 * writes into the object.
 */
function reactionsOf(world: World, me: string, id: string, base: Readonly<Record<string, number>> = {}) {
  const reactions: Record<string, number> = { ...base };
  const myReactions: string[] = [];
  for (const { reactionName, userId } of world.reactions.by('referenceId', id)) {
    reactions[reactionName] = (reactions[reactionName] ?? 0) + 1;
    if (userId === me) myReactions.push(reactionName);
  }
  return { reactions, myReactions };
}

/** Top-level comments; the same for everybody. */
export const commentsCount = (world: World, postId: string) =>
  world.comments.by('postId', postId).filter(({ parentId, isDeleted }) => !parentId && !isDeleted).length;

export function postView(world: World, me: string, post: Row<PostRecord>): Omit<Client.Post, 'analytics'> {
  const { id, postedUserId, targetType, targetId, dataType, data, metadata, createdAt } = post;
  const { reactions, myReactions } = reactionsOf(world, me, id, post.baseReactions);
  // Somebody mentioned twice in a text is listed once. Without mentions the set is built from
  // undefined, which makes it empty, and `mentionees` becomes an empty list.
  const userIds = [...new Set(metadata.mentioned?.map(({ userId }) => userId))];
  // A post that was never edited shows its creation time here, and `updatedAt` repeats the value.
  const editedAt = time(post.editedAt ?? createdAt);
  return {
    postId: id,
    postedUserId,
    creator: userView(world, postedUserId),
    targetType,
    targetId,
    dataType,
    data: { ...data },
    children: [...post.children],
    tags: [...post.tags],
    reactions,
    reactionsCount: Object.values(reactions).reduce((sum, count) => sum + count, 0),
    myReactions,
    commentsCount: commentsCount(world, id),
    mentionees: userIds.length ? [{ type: 'user', userIds }] : [],
    metadata: { ...metadata, mentioned: metadata.mentioned && [...metadata.mentioned] },
    createdAt: time(createdAt),
    editedAt,
    updatedAt: editedAt,
  };
}

/**
 * What a member receives depends on who asks: `me` decides about `myReactions` and about the
 * replies in `children`. Deleted replies are left out, but a deleted comment itself must be sorted
 * out by the caller, since `isDeleted` is fixed to false.
 */
export function commentView(world: World, me: string, comment: Row<CommentRecord>): Client.Comment {
  const { id, userId, postId, parentId, text, mentioned, createdAt } = comment;
  // The post can be missing; the view then falls back to 'community' with an empty target, as the
  // client's type needs both.
  const post = world.posts.get(postId);
  // `childrenNumber` counts these for everybody, while `children` lists only those that `me` may
  // read. With three replies, one of them unreadable for `me`, there are two ids and the number is
  // 3, so don't take the number for the length of the list.
  const replies = world.comments.by('parentId', id).filter(({ isDeleted }) => !isDeleted);
  const editedAt = time(comment.editedAt ?? createdAt);
  return {
    commentId: id,
    userId,
    creator: userView(world, userId),
    referenceType: 'post',
    referenceId: postId,
    parentId,
    targetType: post?.targetType ?? 'community',
    targetId: post?.targetId ?? '',
    dataType: 'text',
    data: { text },
    metadata: { mentioned: mentioned && [...mentioned] },
    isDeleted: false,
    children: replies.filter((reply) => canReadComment(world, me, reply)).map((reply) => reply.id),
    childrenNumber: replies.length,
    ...reactionsOf(world, me, id, comment.baseReactions),
    createdAt: time(createdAt),
    editedAt,
    updatedAt: editedAt,
  };
}

/**
 * A community can start with a number of members who have no records. A base of 120 and three
 * stored memberships give 123; without a base only the records count.
 */
export const membersCount = (world: World, community: Row<CommunityRecord>) =>
  (community.baseMembers ?? 0) + world.members.by('communityId', community.id).length;

export function communityView(world: World, me: string, community: Row<CommunityRecord>): Client.Community {
  const { id, displayName, description, avatarFileId, categoryIds, isPublic } = community;
  // Counts what is published at the top level: the parts of a post, which carry a `parentPostId`,
  // and posts still without `publishedAt` are left out. `basePosts` is added below in the same way
  // as the base of the members.
  const posts = world.posts
    .by('targetId', id)
    .filter(({ parentPostId, publishedAt }) => !parentPostId && publishedAt !== undefined);
  return {
    communityId: id,
    displayName,
    description,
    avatarFileId,
    categoryIds: [...categoryIds],
    isPublic,
    isOfficial: community.isOfficial ?? false,
    isJoined: isMember(world, me, community),
    membersCount: membersCount(world, community),
    postsCount: (community.basePosts ?? 0) + posts.length,
    postSetting: community.postSetting,
    needApprovalOnPostCreation: community.needApprovalOnPostCreation,
  };
}

export function memberView(world: World, { communityId, userId }: MemberRecord): Client.Member {
  const community = world.communities.get(communityId);
  // Asks about the member shown, not about whoever is looking. If the community is gone, nobody
  // moderates it and the roles stay empty.
  const moderates = !!community && isModerator(world, userId, community);
  return {
    communityId,
    userId,
    roles: moderates ? ['community-moderator'] : [],
    user: userView(world, userId),
  };
}

export const categoryView = ({ id, name, avatarFileId }: Row<CategoryRecord>): Client.Category => ({
  categoryId: id,
  name,
  avatarFileId,
});
