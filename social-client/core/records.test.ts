/*
 * Feeds broken values to the readers of records, so that a screen can rely on the kind of each
 * member. Starting from a good sample, the test spoils one member at a time and reads the result.
 */
import type { Read } from './forms';
import { toComment, toCommunity, toMember, toPoll, toPost, toUser } from './records';

const user = { userId: 'u', displayName: 'Ann', description: '', roles: ['expert'], isBrand: false };
const written = { createdAt: '2027-01-02T00:00:00.000Z', editedAt: '', updatedAt: '' };
const about = {
  creator: user,
  reactions: { like: 1 },
  myReactions: ['like'],
  children: ['p2'],
  targetId: 'c',
};

const records: [string, Read<object>, Record<string, unknown>][] = [
  ['a person', toUser, user],
  ['a member', toMember, { communityId: 'c', userId: 'u', roles: ['member'], user }],
  [
    'a post',
    toPost,
    {
      ...written,
      ...about,
      postId: 'p',
      postedUserId: 'u',
      targetType: 'community',
      dataType: 'text',
      data: { text: 'Hello' },
      tags: [],
      reactionsCount: 1,
      commentsCount: 0,
      mentionees: [],
      metadata: {},
    },
  ],
  [
    'a comment',
    toComment,
    {
      ...written,
      ...about,
      commentId: 'k',
      userId: 'u',
      data: { text: 'Yes' },
      metadata: {},
      isDeleted: false,
      childrenNumber: 1,
    },
  ],
  [
    'a community',
    toCommunity,
    {
      communityId: 'c',
      displayName: 'Body',
      description: '',
      categoryIds: ['b'],
      membersCount: 3,
      isJoined: true,
    },
  ],
  [
    'a poll',
    toPoll,
    {
      pollId: 'q',
      question: 'Now?',
      answerType: 'single',
      status: 'open',
      answers: [{ id: 'a', data: 'Yes', dataType: 'text', voteCount: 2, isVotedByUser: true }],
    },
  ],
];

/**
 * `typeof` says `object` for a list too, so lists get a kind of their own.
 */
const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

it.each(records)('%s has members of the right kind, or is left out', (_, read, good) => {
  expect(read(good)).toMatchObject(good);
  for (const name of Object.keys(good))
    for (const instead of [undefined, null, 7, 'x', {}, ['x']]) {
      const found = read({ ...good, [name]: instead }) as Record<string, unknown> | undefined;
      // A record that is left out passes, such as a user whose `userId` is 7. The name stands on
      // both sides so that a failure shows which member broke.
      if (found) expect([name, kindOf(found[name])]).toEqual([name, kindOf(good[name])]);
    }
  // The empty record is refused because its needed id is missing, the other three because they
  // aren't records.
  expect([null, 'x', [], {}].map(read)).toEqual([undefined, undefined, undefined, undefined]);
});
