/** Mentions count only where the text really names the person, and reach only those who may read it. */
import type { MentionPosition } from '../../social-client/types';
import { record } from './args';
import { areApart, canFindPerson, canReadComment, canReadPost } from './reading';
import type { CommentRecord, PostRecord } from './records';
import type { Row } from './tables';
import type { World } from './world';

export function mentionsIn(world: World, me: string, text: string, given: unknown): MentionPosition[] {
  if (!Array.isArray(given)) return [];
  const kept: MentionPosition[] = [];
  for (const { index, length, userId } of given.map(record)) {
    const displayName = world.people.get(userId)?.displayName;
    // `slice` counts a negative index from the end of the text, so such a position could match a
    // name by accident.
    if (!displayName || !Number.isInteger(index) || (index as number) < 0) continue;
    const mention = { type: 'user' as const, index, length, userId, displayName } as MentionPosition;
    const named = text.slice(mention.index, mention.index + mention.length) === `@${displayName}`;
    const visible = canFindPerson(world, me, mention.userId) && !areApart(world, me, mention.userId);
    // Two ranges overlap when each starts before the other ends. 0 to 4 and 4 to 8 only touch, so
    // both stay; of two that overlap, the earlier entry in `given` wins.
    const overlaps = kept.some(
      (other) => mention.index < other.index + other.length && other.index < mention.index + mention.length,
    );
    if (named && visible && !overlaps) kept.push(mention);
  }
  return kept;
}

export const mentionedIds = (mentions: readonly MentionPosition[] = []) =>
  mentions.map(({ userId }) => userId);

type News = { eventName: string; userIds: readonly string[] };

/** Sends each person one push, for the first event that names them. Only posts in communities cause pushes. */
export function notify(
  world: World,
  me: string,
  post: Row<PostRecord>,
  news: readonly News[],
  comment?: Row<CommentRecord>,
) {
  if (post.targetType !== 'community') return;
  // Starting with the author keeps people from being told of their own doing.
  const told = new Set([me]);
  for (const { eventName, userIds } of news) {
    for (const userId of userIds) {
      // Judged with the rights of the person to be told, not those of the author.
      const reads = comment ? canReadComment(world, userId, comment) : canReadPost(world, userId, post);
      if (told.has(userId) || !reads || areApart(world, me, userId)) continue;
      told.add(userId);
      world.push(userId, {
        eventName,
        communityId: post.targetId,
        postId: post.parentPostId ?? post.id,
        commentId: comment?.id,
      });
    }
  }
}
