/*
 * Lists, creates, edits and deletes the comments under posts. Requests first resolve the post or
 * comment through the reading rules, so what a member may not see is refused before anything is
 * written. Creating and editing then check the text, work out the mentions, store the row, read it
 * back and send the news about it. Deleting goes down through the replies and takes reactions and
 * reports along.
 */
import { newId } from '../../src/utils/newId';
import { type Args, forbidden, invalid, limitOf, notFound, oneOf, record, written } from './args';
import type { List } from './lists';
import { mentionedIds, mentionsIn, notify } from './mentions';
import { removeReactions } from './reactions';
import {
  areApart,
  canDiscuss,
  canReadComment,
  checkOpen,
  moderates,
  readableComment,
  readablePost,
} from './reading';
import type { CommentRecord } from './records';
import { madeBefore, sentIdOf } from './sent';
import { deleteBy, type Row } from './tables';
import { commentView } from './views';
import type { World } from './world';

type Comment = Row<CommentRecord>;

/**
 * Without a parentId only top comments are listed, because their parentId is undefined too; with
 * one, only the direct replies to that comment.
 */
export function getComments(world: World, me: string, args: Args): List<Comment> {
  oneOf(args.referenceType, ['post'] as const);
  const post = readablePost(world, me, args.referenceId);
  const parentId = args.parentId ? readableComment(world, me, args.parentId).id : undefined;
  // Replies read like a conversation, oldest first, while top comments start with the newest,
  // unless sortBy says otherwise.
  const order = parentId ? 'firstCreated' : 'lastCreated';
  const sign =
    oneOf(args.sortBy, ['firstCreated', 'lastCreated'] as const, order) === 'firstCreated' ? 1 : -1;
  return {
    rows: world.comments
      .by('postId', post.id)
      .filter((comment) => comment.parentId === parentId && canReadComment(world, me, comment)),
    // Places sort upwards, so a sign of -1 turns the order round: times 100 and 200 become -100
    // and -200, and the later one comes first. The id separates equal times.
    place: ({ createdAt, id }) => [sign * createdAt, id],
    view: (comment) => commentView(world, me, comment),
    limit: limitOf(args.limit, 10),
  };
}

function writeText(value: unknown) {
  const text = written(value, 50_000);
  // The trimmed text serves only for this check; the stored text keeps its outer spaces and line
  // breaks.
  if (!text.trim()) throw invalid('The comment is empty');
  return text;
}

export function createComment(world: World, me: string, args: Args) {
  oneOf(args.referenceType, ['post'] as const);
  const post = readablePost(world, me, args.referenceId);
  const sentId = sentIdOf(me, record(args.metadata).sentId);
  const made = madeBefore(world.comments, sentId);
  // A repeated send gets the comment it made the first time. This comes before checkOpen, so a
  // retry still gets its answer when the post has stopped taking comments in the meantime.
  if (made) return commentView(world, me, readableComment(world, me, made.id));
  checkOpen(world, me, post);
  const parent = args.parentId ? readableComment(world, me, args.parentId) : undefined;
  // A reply has to stay under the post of its parent, or it would be listed under neither.
  if (parent && parent.postId !== post.id) throw notFound();
  // Moderators can read posts and comments of somebody they have blocked, or who has blocked them. But they can't
  // answer them.
  if (areApart(world, me, post.postedUserId) || (parent && areApart(world, me, parent.userId)))
    throw forbidden('One of you has blocked the other');
  const text = writeText(record(args.data).text);
  const mentioned = mentionsIn(world, me, text, record(args.metadata).mentioned);
  const id = newId();
  world.comments.set(id, {
    userId: me,
    postId: post.id,
    parentId: parent?.id,
    text,
    mentioned,
    createdAt: world.stamp(),
    sentId,
  });
  // Read back from the table, so that the news and the answer use the stored row with its id.
  const comment = readableComment(world, me, id);
  const news = [
    { eventName: 'comment.mentioned', userIds: mentionedIds(mentioned) },
    { eventName: 'comment.replied', userIds: parent ? [parent.userId] : [] },
    { eventName: 'comment.created', userIds: [post.postedUserId] },
  ];
  // One person may fit several of these entries, for example as the post's author who is also
  // mentioned.
  notify(world, me, post, news, comment);
  return commentView(world, me, comment);
}

export function updateComment(world: World, me: string, args: Args) {
  const comment = readableComment(world, me, args.commentId);
  const post = readablePost(world, me, comment.postId);
  // Being the author is not enough: the right to discuss the post is checked again at the time of
  // the edit.
  if (comment.userId !== me || !canDiscuss(world, me, post)) throw forbidden('Only who wrote it can edit it');
  const text = writeText(record(args.data).text);
  // An edit that sends no mentions starts from the stored ones, which are worked out again against
  // the new text.
  const mentioned = mentionsIn(world, me, text, record(args.metadata).mentioned ?? comment.mentioned);
  world.comments.patch(comment.id, { text, mentioned, editedAt: world.stamp() });
  const edited = readableComment(world, me, comment.id);
  const before = mentionedIds(comment.mentioned);
  // Only people added by this edit are told: going from mentions of A and B to B and C notifies C
  // alone.
  const userIds = mentionedIds(mentioned).filter((userId) => !before.includes(userId));
  notify(world, me, post, [{ eventName: 'comment.mentioned', userIds }], edited);
  return commentView(world, me, edited);
}

/** With their replies. */
export function removeComments(world: World, comments: readonly Comment[]) {
  for (const { id } of comments) {
    world.comments.delete(id);
    removeReactions(world, id);
    deleteBy(world.reports, 'reportedId', id);
    // Replies keep their parentId after the parent is deleted, so they can still be found here.
    // The call repeats for each level until a comment has no replies.
    removeComments(world, world.comments.by('parentId', id));
  }
}

export function deleteComment(world: World, me: string, { commentId }: Args) {
  const comment = world.comments.get(commentId);
  const post = comment && world.posts.get(comment.postId);
  // Authors can delete their own comments also after they have left a private community.
  if (!post || comment.isDeleted || (comment.userId !== me && !canReadComment(world, me, comment)))
    throw notFound();
  // Anybody but the author needs to moderate the post; being able to read the comment only changes
  // the answer from notFound to forbidden.
  if (comment.userId !== me && !moderates(world, me, post)) throw forbidden();
  removeComments(world, [comment]);
}

/** Used by cloud functions that count contributions. */
export function ownComment(world: World, me: string, commentId: string) {
  const comment = world.comments.get(commentId);
  if (!comment || comment.userId !== me || comment.isDeleted) return undefined;
  const parent = comment.parentId && world.comments.get(comment.parentId);
  // For a top comment, or a reply whose parent is gone, the parent's author is undefined; the
  // object itself still says that the comment exists and belongs to this member.
  return { parentAuthorId: parent ? parent.userId : undefined };
}
