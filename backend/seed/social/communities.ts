/*
 * Describes the demo's communities and categories and expands them into records for communities,
 * members and cover files. socialCommunities builds everything in one call: each category or
 * community registers its picture on the way, and each listed person becomes a membership keyed by
 * community and user. The brand account owns every community and is added by the code, not by the
 * lists. networkDocuments reads the same table for the default communities, so their names are
 * written once.
 */
import type { CategoryRecord, CommunityRecord, FileRecord, MemberRecord } from '../../social/records';
import type { Fields } from '../../store';

import { DEFAULT_REMOTE_CONFIG } from '../../../src/providers/RemoteConfigProvider/constants';
import type { Days } from '../days';

const categoryNames = [
  ...['Books', 'Business', 'Careers', 'Creativity', 'Family', 'Focus'],
  ...['Friendship', 'Health', 'Mindset', 'Money', 'Sleep', 'Travel'],
];
/**
 * Lowercases and nothing more: 'Books' becomes 'category-books'. The id is also the name of the
 * cover picture, so renaming a category needs a picture of the new name.
 */
const categoryId = (name: string) => `category-${name.toLowerCase()}`;

type Community = {
  name: string;
  description: string;
  /**
   * Names from categoryNames, spelled the same way. They are turned into ids without a check, so a
   * misspelt one would point to a category that does not exist.
   */
  categories: string[];
  /** Members altogether. */
  size: number;
  isPrivate?: boolean;
  isOfficial?: boolean;
  /**
   * Posts need a moderator's approval. The posts seeded as waiting belong to the two communities
   * with this flag.
   */
  isReviewed?: boolean;
  /**
   * A moderator has to be listed in members too, because memberships are built from that list
   * alone; otherwise the entry has no effect.
   */
  moderators?: string[];
  /** Those who can be seen in the list of members; the owner comes on top. */
  members: string[];
};

/**
 * Both ends are included and numbers are padded to two digits: some(8, 10) gives 'user-08',
 * 'user-09' and 'user-10'. The ids must exist among the seeded people.
 */
const some = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `user-${String(from + index).padStart(2, '0')}`);
const friends = ['user-jonas', 'user-ana', 'author-maya'];
const nora = 'member-established';

/** The circles that the application offers by itself are communities too, under the same names. */
const circles: { id: string; title: string }[] = JSON.parse(
  DEFAULT_REMOTE_CONFIG.new_onboarding_network_circles,
);
/**
 * Falls back to the id when the configuration has no circle of that id, so a community always has
 * some name.
 */
const circleName = (id: string) => circles.find((circle) => circle.id === id)?.title ?? id;

/**
 * Do not list a person twice, nor 'user-brand', which is added later. A duplicate would yield a
 * single membership but count twice when the unseen members are worked out. Nor may size be
 * smaller than the list plus the owner: 'community-circle' has 10 members and the owner, exactly
 * its size of 11.
 */
const communities: Record<string, Community> = {
  'community-morning': {
    name: 'Morning Momentum',
    description: 'For people who would like to like mornings. Share how yours began, also the untidy ones.',
    categories: ['Mindset', 'Focus', 'Sleep', 'Health', 'Family'],
    size: 1260,
    isOfficial: true,
    moderators: ['user-jonas'],
    members: [
      nora,
      ...friends,
      'user-aiko',
      'user-flagged',
      'user-blocked',
      'user-long',
      'user-nameless',
      ...some(1, 18),
    ],
  },
  'community-money': {
    name: 'Money Matters',
    description: 'Questions about money that you would not ask at dinner. Posts are read before they appear.',
    categories: ['Money'],
    size: 842,
    isReviewed: true,
    moderators: ['user-18'],
    members: [nora, 'user-ana', 'user-18', ...some(2, 9)],
  },
  'community-strong': {
    name: 'Strong Every Day',
    description: 'Small strength, often. Stairs count, and so does carrying the shopping.',
    categories: ['Health'],
    size: 516,
    isReviewed: true,
    moderators: [nora],
    members: [nora, 'user-03', 'user-06', 'user-07', 'user-14', 'user-15'],
  },
  'community-circle': {
    name: 'Inner Circle',
    description: 'Eleven people, one honest question a week.',
    categories: ['Friendship', 'Mindset'],
    size: 11,
    isPrivate: true,
    members: [nora, 'user-ana', 'user-jonas', ...some(1, 7)],
  },
  'community-freedom': {
    name: 'Financial Freedom',
    description: 'From the first hundred set aside to the last bill paid late.',
    categories: ['Money', 'Business'],
    size: 5204,
    isOfficial: true,
    members: ['user-ana', ...some(8, 16)],
  },
  'community-body': {
    name: 'Strong Body',
    description: 'Sleep, soup, stairs: everything that carries you through the day.',
    categories: ['Health', 'Sleep'],
    size: 4378,
    isOfficial: true,
    members: ['author-maya', ...some(3, 11)],
  },
  'community-together': {
    name: 'Better Together',
    description: 'Partners, parents, neighbours and friends. What is said here stays here.',
    categories: ['Family', 'Friendship'],
    size: 2961,
    isPrivate: true,
    isOfficial: true,
    members: ['user-jonas', ...some(5, 13)],
  },
  'community-mind': {
    name: 'Clear Mind',
    description: 'Where we talk about the session of the day, and about what it moved.',
    categories: ['Mindset', 'Focus'],
    size: 7415,
    isOfficial: true,
    members: [nora, ...friends, 'user-aiko', 'user-nameless', ...some(1, 18)],
  },
  'community-focus': {
    name: 'Deep Focus',
    description: 'One thing at a time. Phones in the other room, please.',
    categories: ['Focus'],
    size: 688,
    members: some(10, 17),
  },
  'community-walkers': {
    name: 'Early Walkers',
    description: 'We meet where the street lamps go out. Wherever you are, walk with us.',
    categories: ['Health', 'Travel'],
    size: 305,
    members: some(6, 12),
  },
  'community-table': {
    name: 'Kitchen Table',
    description: 'What did you cook, and who sat down with you?',
    categories: ['Family', 'Creativity'],
    size: 477,
    members: some(4, 15),
  },
  'community-careers': {
    name: 'Second Careers',
    description: 'It is not too late, and you are not alone. Beginners with grey hair welcome.',
    categories: ['Careers', 'Books'],
    size: 239,
    members: some(8, 14),
  },
  'community-peer-1': {
    name: circleName('community-peer-1'),
    description: 'First week? Say hello, and ask anything.',
    categories: ['Mindset'],
    size: 1204,
    members: some(1, 9),
  },
  'community-peer-2': {
    name: circleName('community-peer-2'),
    description: 'What to keep, what to pay, and whom to ask.',
    categories: ['Money'],
    size: 1187,
    members: some(10, 18),
  },
  'community-peer-3': {
    name: circleName('community-peer-3'),
    description: 'People, books and tools that a member has really used.',
    categories: ['Business', 'Books'],
    size: 1226,
    members: some(3, 12),
  },
};

/** Communities that every member enters at first. */
const defaults = ['community-freedom', 'community-body', 'community-together', 'community-mind'];

/**
 * The number in the path follows the order of defaults, while networkId carries the real community
 * id. The 'empty' scenario collects these networkIds to decide which communities and memberships
 * survive.
 */
export const networkDocuments = (): Record<string, Fields> =>
  Object.fromEntries(
    defaults.map((networkId, index) => [
      `networks/network-${index + 1}`,
      { name: communities[networkId].name, networkId },
    ]),
  );

export function socialCommunities(days: Days) {
  const files: Record<string, FileRecord> = {};
  // Does two things at once: it registers a picture owned by the brand account and returns its id,
  // so that it can be called right where a record needs an avatarFileId. Category keys and
  // community keys start differently and therefore never share a file id.
  const drawn = (key: string, picturePath: string) => {
    files[`file-${key}`] = {
      userId: 'user-brand',
      kind: 'image',
      name: `${key}.png`,
      mime: 'image/png',
      picturePath,
    };
    return `file-${key}`;
  };
  const categories: Record<string, CategoryRecord> = Object.fromEntries(
    categoryNames.map((name) => [
      categoryId(name),
      { name, avatarFileId: drawn(categoryId(name), `covers/${categoryId(name)}.png`) },
    ]),
  );
  const records: Record<string, CommunityRecord> = {};
  const members: Record<string, MemberRecord> = {};
  for (const [key, community] of Object.entries(communities)) {
    const { name, description, size, isPrivate, isOfficial, isReviewed, moderators = [] } = community;
    // The owner comes first and counts as present, both in the arithmetic and in the memberships
    // below.
    const present = ['user-brand', ...community.members];
    // baseMembers is the part of the size that has no membership record. 'community-money' claims
    // 842 and has 12 people present, which leaves 830; records and base together give the size
    // again.
    records[key] = {
      displayName: name,
      description,
      ownerId: 'user-brand',
      avatarFileId: drawn(key, `covers/${key}.png`),
      categoryIds: community.categories.map(categoryId),
      isPublic: !isPrivate,
      isOfficial,
      postSetting: isReviewed ? 'ADMIN_REVIEW_POST_REQUIRED' : 'ANYONE_CAN_POST',
      needApprovalOnPostCreation: isReviewed ?? false,
      baseMembers: size - present.length,
    };
    present.forEach((userId, index) => {
      // The colon separates community and user in the key, and the 'empty' scenario splits at it.
      // The index goes into the joining time, so the order of the list is passed on to it.
      members[`${key}:${userId}`] = {
        communityId: key,
        userId,
        isModerator: userId === 'user-brand' || moderators.includes(userId),
        joinedAt: days.at(-300, 9, index),
      };
    });
  }
  return { categories, communities: records, members, files };
}
