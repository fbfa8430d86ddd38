/*
 * Builds the seed data of the social network as one flat map from `table/id` to record. People,
 * communities, posts and links come from their own builders, while the follows, blocks, reports
 * and votes around Nora are written here. Order matters: comments are made from the posts, and
 * reactions from both. On the way, the counts in posts and comments are replaced by what is left
 * over.
 */
import type {
  BlockRecord,
  CommentRecord,
  FollowRecord,
  ReactionRecord,
  ReportRecord,
  VoteRecord,
} from '../../social/records';
import type { Fields } from '../../store';

import type { Days } from '../days';
import type { LessonDocument } from '../lessons';

import { commentRecords } from './comments';
import { socialCommunities } from './communities';
import { socialLinks } from './links';
import { roles, socialPeople } from './people';
import { socialPosts } from './posts';
import { reactionsOf } from './reactions';

/**
 * The id begins with `member`, so `reactionsOf` never picks her as a reader, and her likes below
 * can't collide with the ones it makes.
 */
const nora = 'member-established';

/** Asked to follow Nora, and wait for her. */
const requests = ['02', '03', '04', '05', '06', '07', '08', '09', '10'].map((number) => `user-${number}`);

/**
 * Follows are keyed `from:to`, so a second call for the same pair replaces the first. Direction
 * counts: Ana follows Nora without being followed back, and Nora follows `user-01` in the same
 * one-sided way.
 */
function relationships(days: Days) {
  const follows: Record<string, FollowRecord> = {};
  const follow = (from: string, to: string, status: FollowRecord['status'], minute = 0) => {
    follows[`${from}:${to}`] = { from, to, status, createdAt: days.at(-6, 12, minute) };
  };
  for (const friend of ['author-maya', 'user-jonas', 'user-ana']) follow(friend, nora, 'accepted');
  for (const friend of ['author-maya', 'user-jonas', 'user-01']) follow(nora, friend, 'accepted');
  // The index becomes the minute, which gives each request its own time: 0 for `user-02`, 8 for
  // `user-10`.
  requests.forEach((userId, index) => follow(userId, nora, 'pending', index));
  follow('user-jonas', 'author-maya', 'accepted');
  follow('user-ana', 'user-jonas', 'accepted');

  const blocks: Record<string, BlockRecord> = {
    [`${nora}:user-blocked`]: { from: nora, to: 'user-blocked' },
  };
  const reports: Record<string, ReportRecord> = Object.fromEntries(
    (
      [
        ['user', 'user-flagged'],
        ['post', 'post-flagged'],
      ] as const
    ).map(([type, reportedId]) => [`${nora}:${type}:${reportedId}`, { userId: nora, type, reportedId }]),
  );
  return { follows, blocks, reports };
}

type Reactable = Pick<CommentRecord, 'baseReactions' | 'createdAt'>;

/** The members' network: records by their path. */
export function socialWorld(days: Days, lessons: Record<string, LessonDocument>): Record<string, Fields> {
  const { users, files: portraits } = socialPeople();
  const { categories, communities, members, files: covers } = socialCommunities(days);
  const { posts, files: media, polls } = socialPosts(days, lessons);
  const { links, files: previews } = socialLinks();
  const { follows, blocks, reports } = relationships(days);

  const comments: Record<string, CommentRecord> = {};
  const reactions: Record<string, ReactionRecord> = {};
  for (const [postId, { createdAt, parentPostId }] of Object.entries(posts)) {
    if (parentPostId) continue;
    // Takes 30 hours after the post, or one minute before now if that comes first, as it does for
    // a post from two hours ago. Nora's likes are set at 30 seconds before now, later than this
    // bound.
    const said = commentRecords(postId, Math.min(days.now - 60_000, createdAt + 30 * 3600_000), createdAt);
    Object.assign(comments, said.records);
    for (const referenceId of said.likedByNora)
      reactions[`${referenceId}:${nora}:like`] = {
        referenceType: 'comment',
        referenceId,
        userId: nora,
        reactionName: 'like',
        createdAt: days.now - 30_000,
      };
  }
  const reactedTo = (
    referenceType: 'post' | 'comment',
    referenceId: string,
    by: string,
    record: Reactable,
  ) => {
    // Reads the counts before they are overwritten below. If 50 likes meet 30 available people, 30
    // records arise and `baseReactions` keeps `like: 20`, so records and rest still add up to 50.
    // A second run on the same record would start from the 20.
    const { baseReactions: counts, createdAt } = record;
    const { records, rest } = reactionsOf({ referenceType, referenceId, by, counts, createdAt });
    Object.assign(reactions, records);
    record.baseReactions = rest;
  };
  // Posts with a parent got no comments above, but they do get reactions here.
  Object.entries(posts).forEach(([id, post]) => reactedTo('post', id, post.postedUserId, post));
  Object.entries(comments).forEach(([id, comment]) => reactedTo('comment', id, comment.userId, comment));

  const votes: Record<string, VoteRecord> = {
    [`poll-poll-many:${nora}`]: {
      pollId: 'poll-poll-many',
      userId: nora,
      answerIds: ['poll-poll-many-answer-2', 'poll-poll-many-answer-3'],
    },
  };

  const tables: Record<string, Record<string, object>> = {
    socialUsers: users,
    socialRoles: roles,
    socialCategories: categories,
    socialCommunities: communities,
    socialMembers: members,
    socialPosts: posts,
    socialComments: comments,
    socialReactions: reactions,
    socialPolls: polls,
    socialVotes: votes,
    socialFollows: follows,
    socialBlocks: blocks,
    socialReports: reports,
    socialLinks: links,
    socialFiles: { ...portraits, ...covers, ...media, ...previews },
  };
  // The table name becomes the first part of the path, as in
  // `socialFollows/user-ana:member-established`.
  return Object.fromEntries(
    Object.entries(tables).flatMap(([table, records]) =>
      Object.entries(records).map(([id, record]) => [`${table}/${id}`, record as Fields]),
    ),
  );
}
