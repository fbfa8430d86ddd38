import type { SocialContext } from '../types';
import type * as Records from './records';
import { createTable } from './tables';

export type Push = { eventName: string; communityId: string; postId: string; commentId?: string };

/** What every rule and operation of the social network works on. */
export type World = ReturnType<typeof createWorld>;

export function createWorld({ store, clock, switches, record }: SocialContext) {
  const table = <T extends object>(name: string) => createTable<T>(store, name);
  const posts = table<Records.PostRecord>('socialPosts');
  const comments = table<Records.CommentRecord>('socialComments');
  const devices = table<Records.DeviceRecord>('socialDevices');
  let last: number | undefined;
  let waiting: (() => void)[] = [];

  return {
    posts,
    comments,
    devices,
    people: table<Records.PersonRecord>('socialUsers'),
    roles: table<Records.RoleRecord>('socialRoles'),
    categories: table<Records.CategoryRecord>('socialCategories'),
    communities: table<Records.CommunityRecord>('socialCommunities'),
    members: table<Records.MemberRecord>('socialMembers'),
    reactions: table<Records.ReactionRecord>('socialReactions'),
    polls: table<Records.PollRecord>('socialPolls'),
    votes: table<Records.VoteRecord>('socialVotes'),
    follows: table<Records.FollowRecord>('socialFollows'),
    blocks: table<Records.BlockRecord>('socialBlocks'),
    reports: table<Records.ReportRecord>('socialReports'),
    views: table<Records.ViewRecord>('socialViews'),
    files: table<Records.FileRecord>('socialFiles'),
    links: table<Records.LinkRecord>('socialLinks'),

    now: () => clock.now(),
    /** The moment of a new record: later than every earlier one, so that lists have one order. */
    stamp: () => {
      last ??= Math.max(0, ...[...posts.all(), ...comments.all()].map(({ createdAt }) => createdAt));
      last = Math.max(clock.now(), last + 1);
      return last;
    },
    isPrivate: () => switches.on('social-private'),
    /** Whether the application knows this account. */
    hasProfile: (userId: string) => store.get(`profiles/${userId}`) !== undefined,
    /** Communities that every member may enter. */
    isDefault: (communityId: string) =>
      store
        .list<{ networkId?: string }>('networks')
        .some(({ id, data }) => (data.networkId ?? id) === communityId),

    /** Runs a write: all of it is kept, or nothing. Pushes go out once it is kept. */
    write: <R>(run: () => R): R => {
      waiting = [];
      const result = store.together(run);
      const due = waiting;
      waiting = [];
      due.forEach((send) => send());
      return result;
    },
    push: (userId: string, data: Push) => {
      const { length } = devices.by('userId', userId);
      waiting.push(() => record('socialPush', 'send', { userId, devices: length, data }));
    },
    restart: () => {
      last = undefined;
    },
  };
}
