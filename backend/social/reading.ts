/** Who may read what. Lists, single records, feeds, pushes and statistics all ask here. */
import { forbidden, invalid, notFound } from './args';
import type { CommentRecord, CommunityRecord, PostRecord } from './records';
import { joined, type Row } from './tables';
import type { World } from './world';

type Community = Row<CommunityRecord>;
type Post = Row<PostRecord>;
type Comment = Row<CommentRecord>;

export const ownsCommunity = (me: string, community: Community) => community.ownerId === me;

export const isMember = (world: World, me: string, community: Community) =>
  ownsCommunity(me, community) || !!world.members.get(joined(community.id, me));

/**
 * The owner counts as moderator even without a member record or its flag.
 */
export const isModerator = (world: World, me: string, community: Community) =>
  ownsCommunity(me, community) || !!world.members.get(joined(community.id, me))?.isModerator;

/**
 * One direction only; areApart asks both ways.
 */
export const hasBlocked = (world: World, from: string, to: string) => !!world.blocks.get(joined(from, to));

/** A block hides both from each other. */
export const areApart = (world: World, one: string, other: string) =>
  hasBlocked(world, one, other) || hasBlocked(world, other, one);

/** Only the blocker still finds the other's profile. */
export function canFindPerson(world: World, me: string, userId: string) {
  const person = world.people.get(userId);
  // Tests only a block from the other person against the reader. A hidden person is not found by
  // anyone, not even by themselves.
  return !!person && !person.hidden && !hasBlocked(world, userId, me);
}

const canReadCommunity = (world: World, me: string, community: Community) =>
  community.isPublic || isMember(world, me, community);

/**
 * A default community can be found by those who may not read its posts.
 */
export const canFindCommunity = (world: World, me: string, community: Community) =>
  canReadCommunity(world, me, community) || world.isDefault(community.id);

export const isAcceptedFollower = (world: World, from: string, to: string) =>
  world.follows.get(joined(from, to))?.status === 'accepted';

/**
 * Your own timeline is open without further checks. For another's, a block in either direction
 * closes it, and in a private network the reader must also be an accepted follower.
 */
const canReadTimeline = (world: World, me: string, userId: string) =>
  me === userId ||
  (canFindPerson(world, me, userId) &&
    !areApart(world, me, userId) &&
    (!world.isPrivate() || isAcceptedFollower(world, me, userId)));

export function canReadTarget(world: World, me: string, { targetType, targetId }: Target) {
  if (targetType === 'user') return canReadTimeline(world, me, targetId);
  const community = world.communities.get(targetId);
  return !!community && canReadCommunity(world, me, community);
}
export type Target = Pick<PostRecord, 'targetType' | 'targetId'>;

/**
 * False for a timeline: nobody moderates there, not even its owner.
 */
export function moderates(world: World, me: string, { targetType, targetId }: Target) {
  const community = targetType === 'community' && world.communities.get(targetId);
  return !!community && isModerator(world, me, community);
}

/** The post that a picture, video or poll belongs to, or the post itself. */
export const rootOf = (world: World, post: Post) =>
  post.parentPostId ? world.posts.get(post.parentPostId) : post;

export function canReadPost(world: World, me: string, post: Post): boolean {
  const root = rootOf(world, post);
  // A child whose root is gone is unreadable. The target is checked first, so authorship alone
  // does not open a post in a private community the author has left.
  if (!root || !canReadTarget(world, me, root)) return false;
  // Must come before the last line: it lets moderators and the author see a post that waits for
  // review, and moderators see past blocks.
  if (moderates(world, me, root) || root.postedUserId === me) return true;
  return root.publishedAt !== undefined && !areApart(world, me, root.postedUserId);
}

export function canReadComment(world: World, me: string, comment: Comment): boolean {
  const post = world.posts.get(comment.postId);
  if (comment.isDeleted || !post || !canReadPost(world, me, post)) return false;
  if (!moderates(world, me, post) && areApart(world, me, comment.userId)) return false;
  // Climbs the whole chain of parents. If the first of three nested comments is deleted or hidden
  // from the reader, both replies below it vanish too.
  const parent = comment.parentId !== undefined && world.comments.get(comment.parentId);
  return comment.parentId === undefined || (!!parent && canReadComment(world, me, parent));
}

export function readablePost(world: World, me: string, postId: unknown) {
  const post = world.posts.get(postId);
  // Missing and unreadable give the same error, so a caller cannot learn that a hidden post
  // exists. The other lookups below do likewise.
  if (!post || !canReadPost(world, me, post)) throw notFound();
  return post;
}

export function readableComment(world: World, me: string, commentId: unknown) {
  const comment = world.comments.get(commentId);
  if (!comment || !canReadComment(world, me, comment)) throw notFound();
  return comment;
}

export function readableCommunity(world: World, me: string, communityId: unknown) {
  const community = world.communities.get(communityId);
  if (!community || !canReadCommunity(world, me, community)) throw notFound();
  return community;
}

export function findablePerson(world: World, me: string, userId: unknown) {
  // The type check also narrows the unknown value, so callers can use the returned id as a string.
  if (typeof userId !== 'string' || !canFindPerson(world, me, userId)) throw notFound();
  return userId;
}

/** Members write in a community, and whoever reads a timeline answers there. */
export function takesPart(world: World, me: string, { targetType, targetId }: Target) {
  const community = targetType === 'community' && world.communities.get(targetId);
  // True for any user target without looking at who reads, so callers must have checked
  // readability before.
  return targetType === 'user' || (!!community && isMember(world, me, community));
}

/** A lesson's discussion is also open to those who left its community. */
export const canDiscuss = (world: World, me: string, post: Post) =>
  takesPart(world, me, post) || post.metadata.type === 'daily_session';

/** Whether this member may answer the post now. */
export function checkOpen(world: World, me: string, post: Post) {
  if (!canDiscuss(world, me, post)) throw forbidden('Only members take part here');
  // Holds for the author and moderators as well, although they can already read the waiting post.
  if (rootOf(world, post)?.publishedAt === undefined) throw invalid('The post waits for review');
}
