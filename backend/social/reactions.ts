/*
 * Lists, adds and removes reactions to posts and comments. Each request first resolves its
 * reference to a readable record and the post it belongs to, and that post decides who moderates
 * and whether reacting is open.
 */
import { type Args, oneOf } from './args';
import type { List } from './lists';
import { areApart, checkOpen, moderates, readableComment, readablePost } from './reading';
import type { ReactionRecord } from './records';
import { deleteBy, joined, type Row } from './tables';
import type { World } from './world';

function readReference(world: World, me: string, { referenceType, referenceId }: Args) {
  const type = oneOf(referenceType, ['post', 'comment'] as const);
  const found =
    type === 'post' ? readablePost(world, me, referenceId) : readableComment(world, me, referenceId);
  // Only comments have a postId, so its presence tells the two apart.
  const post = 'postId' in found ? readablePost(world, me, found.postId) : found;
  return { referenceType: type, referenceId: found.id, post };
}

export function getReactions(world: World, me: string, args: Args): List<Row<ReactionRecord>> {
  const { referenceId, post } = readReference(world, me, args);
  // Moderators also see reactions from members whom a block separates from them.
  const seesAll = moderates(world, me, post);
  return {
    rows: world.reactions
      .by('referenceId', referenceId)
      .filter(({ userId }) => seesAll || !areApart(world, me, userId)),
    place: ({ createdAt, id }) => [createdAt, id],
    view: ({ reactionName, userId }) => ({ reactionName, userId }),
    limit: Infinity,
  };
}

function readReaction(world: World, me: string, args: Args) {
  const reactionName = oneOf(args.reactionName, ['like', 'love'] as const);
  const { post, ...reference } = readReference(world, me, args);
  checkOpen(world, me, post);
  // Member and name are part of the key, so one member can hold both "like" and "love" on the same
  // thing, but each only once.
  return { ...reference, reactionName, id: joined(reference.referenceId, me, reactionName) };
}

export function addReaction(world: World, me: string, args: Args) {
  const { id, ...reaction } = readReaction(world, me, args);
  // A repeated reaction keeps its first createdAt, and so its place in the list.
  if (!world.reactions.get(id))
    world.reactions.set(id, { ...reaction, userId: me, createdAt: world.stamp() });
}

/**
 * Removing passes the same membership and review checks as adding.
 */
export const removeReaction = (world: World, me: string, args: Args) =>
  world.reactions.delete(readReaction(world, me, args).id);

export const removeReactions = (world: World, referenceId: string) =>
  deleteBy(world.reactions, 'referenceId', referenceId);
