/*
 * Keeps follows and blocks between two people and reads them back as lists and counts. A follow is
 * one row under the joined ids, follower first, so there is at most one row per direction, and a
 * request is that same row while its status is pending. Blocks lie in a table of their own,
 * blocker first. The writes turn the given id into somebody other than the caller through
 * `otherPerson`, while the readers also let people ask about themselves.
 */
import type { FollowInfo } from '../../social-client/types';
import { type Args, forbidden, invalid, limitOf, notFound, oneOf } from './args';
import type { List } from './lists';
import { areApart, findablePerson, hasBlocked, isAcceptedFollower } from './reading';
import type { FollowRecord } from './records';
import { joined, type Row } from './tables';
import type { World } from './world';

type Side = 'from' | 'to';

const count = (world: World, side: Side, userId: string, status: FollowRecord['status']) =>
  world.follows.by(side, userId).filter((follow) => follow.status === status).length;

export function getFollowInfo(world: World, me: string, args: Args): FollowInfo {
  const userId = findablePerson(world, me, args.userId);
  const isMe = userId === me;
  // A block is looked at first, so 'blocked' covers whatever the follow row says.
  const status = hasBlocked(world, me, userId) ? 'blocked' : world.follows.get(joined(me, userId))?.status;
  return {
    status: isMe ? undefined : (status ?? 'none'),
    followerCount: count(world, 'to', userId, 'accepted'),
    followingCount: count(world, 'from', userId, 'accepted'),
    pendingCount: isMe ? count(world, 'to', userId, 'pending') : 0,
  };
}

/** Follow lists are for their owner and accepted followers, requests for those concerned. */
function listFollows(world: World, me: string, args: Args, side: Side): List<Row<FollowRecord>> {
  const userId = findablePerson(world, me, args.userId);
  const status = oneOf(args.status, ['accepted', 'pending'] as const, 'accepted');
  // An accepted follower of Ben may read his accepted follows; his pending ones open for Ben
  // alone.
  const mayRead = userId === me || (status === 'accepted' && isAcceptedFollower(world, me, userId));
  if (!mayRead) throw forbidden('Only followers see this list');
  // The far end of each row. People apart from the caller are left out, even when the list belongs
  // to somebody else.
  const other = side === 'to' ? 'from' : 'to';
  return {
    rows: world.follows
      .by(side, userId)
      .filter((follow) => follow.status === status && !areApart(world, me, follow[other])),
    // Newest first. The id settles equal times, so that paging has one fixed order.
    place: ({ createdAt, id }) => [-createdAt, id],
    view: ({ from, to }) => ({ from, to, status }),
    limit: limitOf(args.limit, 20),
  };
}

export const getFollowers = (world: World, me: string, args: Args) => listFollows(world, me, args, 'to');
export const getFollowings = (world: World, me: string, args: Args) => listFollows(world, me, args, 'from');

function otherPerson(world: World, me: string, { userId }: Args) {
  const other = findablePerson(world, me, userId);
  if (other === me) throw invalid('This is you');
  return other;
}

export function follow(world: World, me: string, args: Args) {
  const other = otherPerson(world, me, args);
  if (areApart(world, me, other)) throw forbidden('You have blocked this person');
  const id = joined(me, other);
  const present = world.follows.get(id);
  // Following twice changes nothing: a request stays pending, and an accepted follow keeps its
  // time and thus its place in the lists.
  if (present) return { status: present.status };
  const asks = world.isPrivate() || world.people.get(other)?.approvesFollowers;
  const status = asks ? ('pending' as const) : ('accepted' as const);
  world.follows.set(id, { from: me, to: other, status, createdAt: world.stamp() });
  return { status };
}

/** Also withdraws a request. */
export const unfollow = (world: World, me: string, args: Args) =>
  world.follows.delete(joined(me, otherPerson(world, me, args)));

export function acceptMyFollower(world: World, me: string, args: Args) {
  // The ids stand the other way round than in `follow`, because here the other person is the
  // follower.
  const id = joined(otherPerson(world, me, args), me);
  if (!world.follows.get(id)) throw notFound();
  world.follows.patch(id, { status: 'accepted' });
}

/** Also removes a follower. */
export const declineMyFollower = (world: World, me: string, args: Args) =>
  world.follows.delete(joined(otherPerson(world, me, args), me));

export function blockUser(world: World, me: string, args: Args) {
  const other = otherPerson(world, me, args);
  world.blocks.set(joined(me, other), { from: me, to: other });
  // Both directions go, so unblocking later does not bring an old follow back.
  world.follows.delete(joined(me, other));
  world.follows.delete(joined(other, me));
}

export const unBlockUser = (world: World, me: string, args: Args) =>
  world.blocks.delete(joined(me, otherPerson(world, me, args)));
