/*
 * Creates, lists, edits, reviews and removes posts. A post is a text root plus one child post for
 * each picture, video or poll; the root lists its children in order, and each child names the root
 * as its parent. Only the root carries publishedAt, whose absence means that it waits for review,
 * so children are judged through it. Requests first pass the reading rules, then the membership or
 * moderator checks, and only then write; mentions are announced once the post is published.
 */
import { newId } from '../../src/utils/newId';
import { type Args, forbidden, invalid, limitOf, notFound, oneOf, record, texts, written } from './args';
import { removeComments } from './comments';
import { dropUnused, ownFile } from './files';
import type { List } from './lists';
import { mentionedIds, mentionsIn, notify } from './mentions';
import { attachPoll, removePoll } from './polls';
import { removeReactions } from './reactions';
import { canReadPost, canReadTarget, isModerator, moderates, readablePost, takesPart } from './reading';
import type { PostData, PostRecord } from './records';
import { madeBefore, sentIdOf } from './sent';
import { deleteBy, joined, type Row } from './tables';
import { postView } from './views';
import type { World } from './world';

type Post = Row<PostRecord>;
type Media = { type: 'image' | 'video'; fileId: string };

function readTarget(world: World, me: string, { targetType, targetId }: Args) {
  const target = {
    targetType: oneOf(targetType, ['community', 'user'] as const),
    targetId: String(targetId ?? ''),
  };
  if (!canReadTarget(world, me, target)) throw notFound();
  return target;
}

export const getPost = (world: World, me: string, { postId }: Args) =>
  postView(world, me, readablePost(world, me, postId));

export function getPosts(world: World, me: string, args: Args): List<Post> {
  const { targetType, targetId } = readTarget(world, me, args);
  const feedType = oneOf(args.feedType, ['published', 'reviewing'] as const, 'published');
  const dataTypes = texts(args.dataTypes);
  // Children sort by the time of their root, not their own. A root made at 500 with pictures made
  // at 501 and 502 gives keys starting with -500 and the root's id for all three, so they stay
  // together and the last parts order them.
  const timeOfRoot = (post: Post) =>
    (post.parentPostId && world.posts.get(post.parentPostId)?.createdAt) || post.createdAt;
  return {
    rows: world.posts.by('targetId', targetId).filter((post) => {
      if (post.targetType !== targetType || !canReadPost(world, me, post)) return false;
      const root = post.parentPostId ? world.posts.get(post.parentPostId) : post;
      // Without dataTypes only roots are listed. With them the type decides alone, so asking for
      // "image" yields the picture children themselves rather than the posts that show them.
      const fits = dataTypes.length ? dataTypes.includes(post.dataType) : !post.parentPostId;
      // Children have no publishedAt of their own, so their review state must come from the root.
      const waits = root?.publishedAt === undefined;
      // Members who have left a community no longer see their own posts that still wait for review there.
      return fits && waits === (feedType === 'reviewing') && (!waits || takesPart(world, me, post));
    }),
    // Newest first; the pictures of one post in their own order.
    place: (post) => [-timeOfRoot(post), post.parentPostId ?? post.id, post.createdAt, post.id],
    view: (post) => postView(world, me, post),
    limit: limitOf(args.limit, 10),
  };
}

function readMedia(world: World, me: string, value: unknown): Media[] {
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value) || value.length > 10) throw invalid('A post holds up to 10 pictures or videos');
  // Each file goes through ownFile with the declared kind before its id is used.
  const media = value.map(record).map(({ type, fileId }) => {
    const kind = oneOf(type, ['image', 'video'] as const);
    return { type: kind, fileId: ownFile(world, me, fileId, kind).id };
  });
  if (new Set(media.map(({ type }) => type)).size > 1) throw invalid('Pictures and videos do not mix');
  if (new Set(media.map(({ fileId }) => fileId)).size < media.length) throw invalid('A file stands twice');
  return media;
}

/**
 * A picture is named by fileId and a video by videoFileId.original; remaining and fileIdsOf rely
 * on this split. The still is copied from the file record as it is now and may be undefined.
 */
function mediaData(world: World, { type, fileId }: Media): PostData {
  if (type === 'image') return { fileId };
  return { thumbnailFileId: world.files.get(fileId)?.thumbnailFileId, videoFileId: { original: fileId } };
}

const fileIdsOf = ({ data }: PostRecord) => [
  data.fileId,
  data.videoFileId?.original,
  // For videos of the demo world, which name their still here. An uploaded video's still goes with the video's file.
  data.thumbnailFileId,
];

export function createPost(world: World, me: string, args: Args) {
  // The sentId travels in metadata here, while polls take it from the arguments.
  const sentId = sentIdOf(me, record(args.metadata).sentId);
  const made = madeBefore(world.posts, sentId);
  // A retry ends here with the first post, so nothing is written or announced twice.
  if (made) return getPost(world, me, { postId: made.id });
  const target = readTarget(world, me, args);
  if (!takesPart(world, me, target)) throw forbidden('Only members post here');
  // takesPart lets everybody through for a user target, so this check is what keeps others from
  // posting on someone's timeline.
  if (target.targetType === 'user' && target.targetId !== me) throw forbidden('Only its owner posts here');
  const given = record(args.data);
  // An empty title is stored as undefined, so the emptiness test and later edits see one form of
  // "no title".
  const title = given.title === undefined ? undefined : written(given.title, 200) || undefined;
  const text = given.text === undefined ? '' : written(given.text, 50_000);
  const media = readMedia(world, me, args.attachments);
  const hasPoll = given.pollId !== undefined && given.pollId !== null;
  if (hasPoll && media.length) throw invalid('A poll stands without pictures and videos');
  if (!title && !text.trim() && !media.length && !hasPoll) throw invalid('The post is empty');

  // False for a timeline, which makes waits falsy: only community posts can need review, and a
  // moderator's or owner's own posts skip it.
  const community = target.targetType === 'community' && world.communities.get(target.targetId);
  const waits =
    community &&
    community.postSetting === 'ADMIN_REVIEW_POST_REQUIRED' &&
    community.needApprovalOnPostCreation &&
    !isModerator(world, me, community);
  const postId = newId();
  const createdAt = world.stamp();
  // Shared by root and children. The children need the target too, since getPosts looks posts up
  // by targetId before it filters by type.
  const common = { postedUserId: me, ...target, children: [], tags: [], metadata: {} };

  // Leaves out publishedAt on purpose of the data model: a child follows its root, so approving
  // the root opens all of them at once.
  const addChild = (dataType: PostRecord['dataType'], data: PostData) => {
    const id = newId();
    world.posts.set(id, { ...common, parentPostId: postId, dataType, data, createdAt: world.stamp() });
    return id;
  };
  const children = media.map((each) => addChild(each.type, mediaData(world, each)));
  if (hasPoll) {
    const id = addChild('poll', { pollId: String(given.pollId) });
    // Needs the child's id, which becomes the poll's postId; it also refuses a poll of another
    // author or one posted before.
    attachPoll(world, me, given.pollId, id);
    children.push(id);
  }
  world.posts.set(postId, {
    ...common,
    dataType: 'text',
    data: { title, text },
    children,
    tags: texts(args.tags),
    metadata: { mentioned: mentionsIn(world, me, text, record(args.metadata).mentioned) },
    publishedAt: waits ? undefined : createdAt,
    createdAt,
    sentId,
  });
  const post = readablePost(world, me, postId);
  // For a waiting post the mentions stay in metadata until approvePost announces them.
  if (!waits) tellMentioned(world, me, post);
  return postView(world, me, post);
}

const tellMentioned = (world: World, me: string, post: Post) =>
  notify(world, me, post, [{ eventName: 'post.mentioned', userIds: mentionedIds(post.metadata.mentioned) }]);

export function editPost(world: World, me: string, args: Args) {
  const post = readablePost(world, me, args.postId);
  if (post.postedUserId !== me || !takesPart(world, me, post))
    throw forbidden('Only who wrote it can edit it');
  if (post.parentPostId) throw invalid('Edit the post that shows this');
  const given = record(args.data);
  // Left out keeps the old title; null or an empty string clears it.
  const title = given.title === undefined ? post.data.title : written(given.title ?? '', 200) || undefined;
  const text = given.text === undefined ? (post.data.text ?? '') : written(given.text, 50_000);
  // Left out keeps all children, while an empty list removes the pictures and videos but not a
  // poll.
  const children =
    args.attachments === undefined ? [...post.children] : remaining(world, post, args.attachments);
  if (!title && !text.trim() && !children.length) throw invalid('The post is empty');

  const before = mentionedIds(post.metadata.mentioned);
  const mentioned = mentionsIn(world, me, text, record(args.metadata).mentioned ?? post.metadata.mentioned);
  world.posts.patch(post.id, {
    data: { ...post.data, title, text },
    children,
    metadata: { ...post.metadata, mentioned },
    editedAt: world.stamp(),
  });
  // Dropped children go through removePost, so their comments, reactions, views and reports go
  // with them.
  for (const child of post.children) if (!children.includes(child)) removePost(world, child);

  const edited = readablePost(world, me, post.id);
  // Only new mentions are announced: with a and b before and b and c now, only c is told.
  const userIds = mentionedIds(mentioned).filter((userId) => !before.includes(userId));
  if (edited.publishedAt !== undefined) notify(world, me, edited, [{ eventName: 'post.mentioned', userIds }]);
  return postView(world, me, edited);
}

/** The children that stay: polls always, pictures and videos as far as they are sent back. */
function remaining(world: World, post: Post, attachments: unknown) {
  if (!Array.isArray(attachments)) throw invalid('A list of pictures or videos is needed');
  const kept = attachments.map((each) => record(each).fileId);
  const children = post.children.map((id) => world.posts.get(id)).filter((child) => child !== undefined);
  const held = (child: Post) => child.data.fileId ?? child.data.videoFileId?.original;
  // The test for a missing fileId matters: a poll child holds no file, so undefined would
  // otherwise match it.
  if (kept.some((fileId) => !fileId || !children.some((child) => held(child) === fileId)))
    throw invalid('Only pictures and videos of this post can remain');
  // Filters the existing list, so the stored order stays whatever order the files are sent in.
  return children
    .filter((child) => !['image', 'video'].includes(child.dataType) || kept.includes(held(child)))
    .map(({ id }) => id);
}

/** With everything that hangs on it. */
export function removePost(world: World, postId: string) {
  const post = world.posts.get(postId);
  // An id already gone is no error, so removal can be repeated. Below, the post held in hand still
  // supplies the children, poll and files after its record is deleted.
  if (!post) return;
  world.posts.delete(postId);
  post.children.forEach((child) => removePost(world, child));
  removeComments(world, world.comments.by('postId', postId));
  removeReactions(world, postId);
  deleteBy(world.views, 'postId', postId);
  deleteBy(world.reports, 'reportedId', postId);
  if (post.data.pollId) removePoll(world, post.data.pollId);
  dropUnused(world, fileIdsOf(post));
}

export function deletePost(world: World, me: string, { postId }: Args) {
  // Uses the raw lookup instead of readablePost, which would refuse authors who can no longer read
  // the community.
  const post = world.posts.get(postId);
  // Authors can delete their own posts also after they have left a private community.
  if (!post || (post.postedUserId !== me && !canReadPost(world, me, post))) throw notFound();
  // Whoever can read the post but not moderate it learns that it is forbidden; whoever cannot read
  // it got notFound above.
  if (post.postedUserId !== me && !moderates(world, me, post)) throw forbidden();
  if (post.parentPostId) throw invalid('Edit the post that shows this');
  removePost(world, post.id);
}

function waitingPost(world: World, me: string, postId: unknown) {
  const post = readablePost(world, me, postId);
  if (!moderates(world, me, post)) throw forbidden('Only moderators review posts');
  if (post.publishedAt !== undefined || post.parentPostId) throw invalid('The post does not wait for review');
  return post;
}

export function approvePost(world: World, me: string, { postId }: Args) {
  const { id } = waitingPost(world, me, postId);
  // Takes the moment of approval, not of writing; createdAt stays, and getPosts still sorts by
  // that.
  world.posts.patch(id, { publishedAt: world.stamp() });
  const post = readablePost(world, me, id);
  notify(world, me, post, [{ eventName: 'post.approved', userIds: [post.postedUserId] }]);
  const userIds = mentionedIds(post.metadata.mentioned);
  // Passes the author's id, not the moderator's, since the mention comes from the author.
  notify(world, post.postedUserId, post, [{ eventName: 'post.mentioned', userIds }]);
}

/**
 * Declining deletes the post with all that hangs on it; no declined state is kept.
 */
export const declinePost = (world: World, me: string, { postId }: Args) =>
  removePost(world, waitingPost(world, me, postId).id);

export function markAsViewed(world: World, me: string, { postId }: Args) {
  const post = readablePost(world, me, postId);
  const id = joined(post.id, me);
  // One record for each member and post, so viewing again changes nothing.
  if (!world.views.get(id)) world.views.set(id, { postId: post.id, userId: me });
}
