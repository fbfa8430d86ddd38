/*
 * Takes a person out of the social records in steps that end with the person's own record.
 * Communities are settled while memberships still exist, because the choice of a new owner reads
 * them. Posts, comments and polls then go, next the rows that tie the person to others, then
 * mentions, and files last.
 */
import { removeCommunity } from './communities';
import { removeComments } from './comments';
import { removeFile } from './files';
import { removePoll } from './polls';
import { removePost } from './posts';
import { deleteBy } from './tables';
import { membersCount } from './views';
import type { World } from './world';

/** Deletes a person with everything of theirs; what others wrote stays, without their mentions. */
export function removePerson(world: World, userId: string) {
  // With a moderator who joined at 5 and a plain member who joined at 2, the moderator takes over;
  // joinedAt decides only between equals.
  for (const community of world.communities.by('ownerId', userId)) {
    const others = world.members
      .by('communityId', community.id)
      .filter((member) => member.userId !== userId)
      .sort((a, b) => Number(!!b.isModerator) - Number(!!a.isModerator) || a.joinedAt - b.joinedAt);
    // A community goes on under whoever moderates it longest, else its oldest member.
    if (others[0]) world.communities.patch(community.id, { ownerId: others[0].userId });
    else if (membersCount(world, community) <= 1) removeCommunity(world, community);
  }
  // Child posts are passed over, so removal starts from the top post.
  for (const { id, parentPostId } of world.posts.by('postedUserId', userId))
    if (!parentPostId) removePost(world, id);
  removeComments(world, world.comments.by('userId', userId));
  for (const { id } of world.polls.by('userId', userId)) removePoll(world, id);

  deleteBy(world.members, 'userId', userId);
  deleteBy(world.reactions, 'userId', userId);
  deleteBy(world.votes, 'userId', userId);
  deleteBy(world.reports, 'userId', userId);
  deleteBy(world.reports, 'reportedId', userId);
  deleteBy(world.views, 'userId', userId);
  deleteBy(world.devices, 'userId', userId);
  deleteBy(world.follows, 'from', userId);
  deleteBy(world.follows, 'to', userId);
  deleteBy(world.blocks, 'from', userId);
  deleteBy(world.blocks, 'to', userId);

  // A record is patched only if a mention names this person, so the others aren't rewritten.
  const isOther = (mention: { userId: string }) => mention.userId !== userId;
  for (const { id, metadata } of world.posts.all())
    if (metadata.mentioned && !metadata.mentioned.every(isOther))
      world.posts.patch(id, { metadata: { ...metadata, mentioned: metadata.mentioned.filter(isOther) } });
  for (const { id, mentioned } of world.comments.all())
    if (mentioned && !mentioned.every(isOther))
      world.comments.patch(id, { mentioned: mentioned.filter(isOther) });

  // The avatar may belong to somebody else's community, so that reference is cleared before the
  // file goes.
  for (const { id } of world.files.by('userId', userId)) {
    for (const community of world.communities.by('avatarFileId', id))
      world.communities.patch(community.id, { avatarFileId: undefined });
    removeFile(world, id);
  }
  world.people.delete(userId);
}
