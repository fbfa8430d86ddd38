/*
 * Keeps communities and their memberships: finding, creating, changing and closing them, and
 * joining, leaving and moderating. Requests pass through findableCommunity, readableCommunity or
 * moderatedCommunity, which settle what the member may see or do before any change. A membership
 * is one row whose id joins the community and the person, so it can be reached without a search.
 * The owner is entered as a moderator at creation, and later steps keep the owner from leaving,
 * being removed or losing that role.
 */
import { newId } from '../../src/utils/newId';
import {
  type Args,
  forbidden,
  invalid,
  limitOf,
  matcher,
  named,
  notFound,
  oneOf,
  texts,
  written,
} from './args';
import { dropUnused, nextAvatar } from './files';
import type { List } from './lists';
import { removePost } from './posts';
import {
  areApart,
  canFindCommunity,
  findablePerson,
  isMember,
  isModerator,
  ownsCommunity,
  readableCommunity,
} from './reading';
import type { CommunityRecord, MemberRecord } from './records';
import { madeBefore, sentIdOf } from './sent';
import { deleteBy, joined, type Row } from './tables';
import { communityView, memberView, membersCount } from './views';
import type { World } from './world';

type Community = Row<CommunityRecord>;

/**
 * A hidden community gives the same answer as one that doesn't exist, so the reply doesn't reveal
 * it.
 */
function findableCommunity(world: World, me: string, communityId: unknown) {
  const community = world.communities.get(communityId);
  if (!community || !canFindCommunity(world, me, community)) throw notFound();
  return community;
}

const findable = (world: World, me: string) =>
  world.communities.all().filter((community) => canFindCommunity(world, me, community));

export const getCommunity = (world: World, me: string, { communityId }: Args) =>
  communityView(world, me, findableCommunity(world, me, communityId));

export function getCommunities(world: World, me: string, args: Args): List<Community> {
  // The membership filter compares two booleans further down: 'notMember' makes the right side
  // false, so it keeps the communities where isMember is false.
  const membership = oneOf(args.membership, ['all', 'member', 'notMember'] as const, 'all');
  const matches = matcher(args.displayName);
  const { categoryId } = args;
  return {
    rows: findable(world, me).filter(
      (community) =>
        matches(community.displayName) &&
        (!categoryId || community.categoryIds.some((id) => id === categoryId)) &&
        (membership === 'all' || isMember(world, me, community) === (membership === 'member')),
    ),
    // Alphabetical by name, with the id to keep communities of the same name in a fixed order.
    place: ({ displayName, id }) => [displayName, id],
    view: (community) => communityView(world, me, community),
    limit: limitOf(args.limit, 20),
  };
}

export const getTrendingCommunities = (world: World, me: string, { limit }: Args): List<Community> => ({
  rows: findable(world, me),
  // The count is negated because places sort upwards: 12 members give -12, which comes before -3.
  // Name and id settle ties.
  place: (community) => [-membersCount(world, community), community.displayName, community.id],
  view: (community) => communityView(world, me, community),
  limit: limitOf(limit, 5),
});

/**
 * Needs a readable community, which is a different check from the findable one used for its card.
 */
export function getMembers(world: World, me: string, args: Args): List<Row<MemberRecord>> {
  const community = readableCommunity(world, me, args.communityId);
  // Moderators also see members they are apart from through a block, so that they can still manage
  // them.
  const seesAll = isModerator(world, me, community);
  const matches = matcher(args.search);
  const roles = texts(args.roles);
  return {
    rows: world.members.by('communityId', community.id).filter((member) => {
      const { userId } = member;
      if (args.userId !== undefined && userId !== args.userId) return false;
      if (!seesAll && areApart(world, me, userId)) return false;
      // Roles are compared as memberView presents them, not as the row stores them; one match out
      // of the requested roles is enough.
      if (roles.length && !memberView(world, member).roles.some((role) => roles.includes(role))) return false;
      // A member without a person record counts as having an empty name, so only an empty search
      // finds them.
      return matches(world.people.get(userId)?.displayName ?? '');
    }),
    place: ({ joinedAt, userId }) => [joinedAt, userId],
    view: (member) => memberView(world, member),
    limit: limitOf(args.limit, 10),
  };
}

/**
 * One unknown id refuses the whole list; a missing list gives no categories.
 */
function readCategories(world: World, value: unknown) {
  const ids = texts(value);
  if (!ids.every((id) => world.categories.get(id))) throw invalid('There is no such category');
  return ids;
}

/**
 * There is no default: undefined is refused too, so a new community has to say whether it is
 * public.
 */
function readFlag(value: unknown) {
  if (typeof value !== 'boolean') throw invalid('Public is true or false');
  return value;
}

const enter = (world: World, communityId: string, userId: string, isModerator?: true) => {
  const id = joined(communityId, userId);
  // An existing membership is left as it is. Joining twice, or being added again, neither resets
  // joinedAt nor takes away a moderator's role.
  if (!world.members.get(id))
    world.members.set(id, { communityId, userId, isModerator, joinedAt: world.stamp() });
};

export function createCommunity(world: World, me: string, args: Args) {
  const sentId = sentIdOf(me, args.sentId);
  const made = madeBefore(world.communities, sentId);
  // A repeated send returns the community made the first time and ignores the other arguments.
  if (made) return getCommunity(world, me, { communityId: made.id });
  const postSetting = oneOf(
    args.postSetting,
    ['ANYONE_CAN_POST', 'ADMIN_REVIEW_POST_REQUIRED'] as const,
    'ANYONE_CAN_POST',
  );
  const id = newId();
  world.communities.set(id, {
    displayName: named(args.displayName, 30),
    description: written(args.description ?? '', 180),
    ownerId: me,
    avatarFileId: nextAvatar(world, me, args.avatarFileId),
    categoryIds: readCategories(world, args.categoryIds),
    isPublic: readFlag(args.isPublic),
    postSetting,
    needApprovalOnPostCreation: postSetting === 'ADMIN_REVIEW_POST_REQUIRED',
    sentId,
  });
  // The owner goes in before the others: if userIds also held the owner, an earlier plain
  // membership would make this call do nothing and the moderator role would be missing.
  enter(world, id, me, true);
  addPeople(world, me, id, args.userIds);
  return getCommunity(world, me, { communityId: id });
}

/**
 * The findable check comes first, so somebody who can't see the community gets notFound and not a
 * hint that it exists.
 */
function moderatedCommunity(world: World, me: string, communityId: unknown) {
  const community = findableCommunity(world, me, communityId);
  if (!isModerator(world, me, community)) throw forbidden('Only moderators can do this');
  return community;
}

export function updateCommunity(world: World, me: string, args: Args) {
  const community = moderatedCommunity(world, me, args.communityId);
  const { displayName, description, isPublic, categoryIds, avatarFileId } = args;
  // Undefined means unchanged, while an empty description or an empty list of categories does
  // replace the old value.
  world.communities.patch(community.id, {
    displayName: displayName === undefined ? community.displayName : named(displayName, 30),
    description: description === undefined ? community.description : written(description, 180),
    isPublic: isPublic === undefined ? community.isPublic : readFlag(isPublic),
    categoryIds: categoryIds === undefined ? community.categoryIds : readCategories(world, categoryIds),
    avatarFileId: nextAvatar(world, me, avatarFileId, community.avatarFileId),
  });
  // The community variable still holds the row from before the patch, so this names the old
  // avatar. It has to follow the patch, since until then the community itself still refers to that
  // file.
  dropUnused(world, [community.avatarFileId]);
  return getCommunity(world, me, { communityId: community.id });
}

/**
 * Checks no rights itself, so callers have to do that first, as deleteCommunity does. Posts are
 * looked up by targetId alone, hence the test of targetType, and those with a parentPostId are not
 * removed directly here.
 */
export function removeCommunity(world: World, community: Community) {
  for (const { id, targetType, parentPostId } of world.posts.by('targetId', community.id))
    if (targetType === 'community' && !parentPostId) removePost(world, id);
  deleteBy(world.members, 'communityId', community.id);
  world.communities.delete(community.id);
  // Comes after the delete, when the community no longer refers to its avatar.
  dropUnused(world, [community.avatarFileId]);
}

/**
 * Moderating is not enough here; only the owner passes.
 */
export function deleteCommunity(world: World, me: string, { communityId }: Args) {
  const community = findableCommunity(world, me, communityId);
  if (!ownsCommunity(me, community)) throw forbidden('Only its owner can close this');
  removeCommunity(world, community);
}

/**
 * Anybody who can find the community can join it, and they enter without the moderator role.
 */
export const joinCommunity = (world: World, me: string, { communityId }: Args) =>
  enter(world, findableCommunity(world, me, communityId).id, me);

export function leaveCommunity(world: World, me: string, { communityId }: Args) {
  const community = findableCommunity(world, me, communityId);
  // Without this, a community could be left with an owner who is not a member.
  if (ownsCommunity(me, community)) throw forbidden('Its owner can close a community, not leave it');
  world.members.delete(joined(community.id, me));
}

function addPeople(world: World, me: string, communityId: string, userIds: unknown) {
  for (const userId of texts(userIds)) {
    // Called for its check alone: it refuses a person whom this member can't find.
    findablePerson(world, me, userId);
    if (areApart(world, me, userId)) throw forbidden('You have blocked this person');
    enter(world, communityId, userId);
  }
}

export const addMembers = (world: World, me: string, { communityId, userIds }: Args) =>
  addPeople(world, me, moderatedCommunity(world, me, communityId).id, userIds);

export function removeMembers(world: World, me: string, { communityId, userIds }: Args) {
  const community = moderatedCommunity(world, me, communityId);
  for (const userId of texts(userIds)) {
    // Holds for each moderator, the owner included; other moderators can be removed.
    if (ownsCommunity(userId, community)) throw forbidden('The owner stays');
    world.members.delete(joined(community.id, userId));
  }
}

/**
 * Shared by addRoles and removeRoles, which differ only in the flag. Exactly one role name is
 * accepted; texts drops repeats, so the same name sent twice still counts as one.
 */
function setModerators(
  world: World,
  me: string,
  { communityId, roles, userIds }: Args,
  isModerator: boolean,
) {
  const community = moderatedCommunity(world, me, communityId);
  const names = texts(roles);
  if (names.length !== 1 || names[0] !== 'community-moderator') throw invalid('There is no such role');
  for (const userId of texts(userIds)) {
    // Tested only when taking the role away; giving it to the owner again changes nothing.
    if (!isModerator && ownsCommunity(userId, community)) throw forbidden('The owner moderates');
    const id = joined(community.id, userId);
    // A role lives on the membership row, so there has to be one to patch.
    if (!world.members.get(id)) throw invalid('Only members have roles');
    world.members.patch(id, { isModerator });
  }
}

export const addRoles = (world: World, me: string, args: Args) => setModerators(world, me, args, true);
export const removeRoles = (world: World, me: string, args: Args) => setModerators(world, me, args, false);
