/** A small network on a running server, and members who each have a client of their own. For tests. */
import * as http from 'http';
import type { AddressInfo } from 'net';
import { WebSocket } from 'ws';

import type { SocialErrorKind } from '../../social-client/SocialError';
import type { Delivery, Release } from '../../social-client/types';
import { createClock } from '../clock';
import { createStore, type Fields } from '../store';
import { createSwitches } from '../switches';
import { createTokens } from '../tokens';
import { attachSocial } from './attachSocial';
import type { CommunityRecord } from './records';
import type { Push } from './world';

/**
 * Overrides are spread last, so a caller names just what differs. `community({ isPublic: false })`
 * keeps 'ANYONE_CAN_POST' and the other defaults.
 */
const community = (more: Partial<CommunityRecord>): CommunityRecord => ({
  displayName: 'Open',
  description: '',
  ownerId: 'brand',
  categoryIds: [],
  isPublic: true,
  postSetting: 'ANYONE_CAN_POST',
  needApprovalOnPostCreation: false,
  ...more,
});
/**
 * Goes into `community` as one piece, because the setting and the approval flag have to agree. `as
 * const` keeps the literal type that `postSetting` needs; a plain string would not fit the record.
 */
const reviewed = {
  postSetting: 'ADMIN_REVIEW_POST_REQUIRED',
  needApprovalOnPostCreation: true,
} as const;

const people = { ann: 'Ann', ben: 'Ben', cleo: 'Cleo' };
/**
 * The position in this list becomes `joinedAt`, so the order matters. Text in the third place
 * makes a moderator: cleo moderates 'reviewed' and belongs to neither 'open' nor 'closed', which
 * makes her the outsider there.
 */
const memberships = [
  ['open', 'ann'],
  ['open', 'ben'],
  ['closed', 'ann'],
  ['closed', 'ben'],
  ['reviewed', 'ann'],
  ['reviewed', 'ben'],
  ['reviewed', 'cleo', 'moderates'],
];

/**
 * Store paths with their fields. Each person needs two records: the profile, by which the
 * application knows the account, and the social user. The network's `networkId` of 'default' is
 * what makes the community 'default' one that `isDefault` accepts, although nobody is stored as
 * its member.
 */
const world = (): Record<string, Fields> => ({
  ...Object.fromEntries(
    Object.entries(people).flatMap(([id, displayName]) => [
      [`profiles/${id}`, { displayName }],
      [`socialUsers/${id}`, { displayName, description: '', roles: ['member'] }],
    ]),
  ),
  'networks/one': { name: 'Default', networkId: 'default' },
  'socialCategories/books': { name: 'Books' },
  'socialRoles/mentor': { displayName: 'Mentor' },
  'socialCommunities/open': community({}),
  'socialCommunities/closed': community({ displayName: 'Closed', isPublic: false }),
  'socialCommunities/default': community({ displayName: 'Default', isPublic: false }),
  'socialCommunities/reviewed': community({ displayName: 'Reviewed', ...reviewed }),
  ...Object.fromEntries(
    memberships.map(([communityId, userId, isModerator], joinedAt) => [
      `socialMembers/${communityId}:${userId}`,
      { communityId, userId, isModerator: !!isModerator, joinedAt },
    ]),
  ),
});

/** Every member gets a copy of the client, as if on a device of their own. */
function loadClient() {
  let client: typeof import('./wholeClient') | undefined;
  // The callback runs at once, in a module registry of its own. State that the client keeps in its
  // modules is therefore not shared between members; a plain import would give them one common
  // session.
  jest.isolateModules(() => {
    client = jest.requireActual('./wholeClient');
  });
  if (!client) throw new Error('The client did not load');
  return client;
}
export type Member = ReturnType<typeof loadClient>;

export async function startSocial() {
  const clock = createClock();
  const switches = createSwitches();
  const store = createStore(clock.now);
  const tokens = createTokens('a secret of this test');
  const pushes: { userId: string; devices: number; data: Push }[] = [];
  // Filled before the social part is attached, so that it never meets an empty store.
  store.replaceAll(world());
  const social = attachSocial({
    store,
    clock,
    switches,
    tokens,
    // Keeps the arguments and drops the names of service and call. A push counts here once its
    // write has been kept, as `world.write` sends it afterwards.
    record: (_service, _call, args) => pushes.push(args as (typeof pushes)[number]),
  });
  const members: Member[] = [];
  const server = http.createServer((request, response) => {
    void social.request(request, response, new URL(request.url ?? '/', 'http://localhost'));
  });
  server.on('upgrade', social.upgrade);
  // Port 0 lets the system choose a free one, so test files can run side by side. The number
  // exists only after listening, hence the wait before the address is put together.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/social`;
  const tokenFor = (userId: string) => tokens.sign('social', userId, 60);

  function newMember() {
    const member = loadClient();
    member.Client.createClient('key', 'EU', { apiEndpoint: { http: address }, WebSocket });
    members.push(member);
    return member;
  }

  return {
    address,
    clock,
    switches,
    store,
    social,
    pushes,
    tokenFor,
    newMember,
    // The member is on the list before the login starts, so `close` also logs out somebody whose
    // login failed.
    async signIn(userId: string) {
      const member = newMember();
      await member.Client.login({ userId, displayName: userId, authToken: tokenFor(userId) });
      return member;
    },
    async close() {
      // Members log out while the server still answers. The live side is closed next, because
      // `server.close` calls back only when the open connections have ended.
      await Promise.all(members.map((member) => member.Client.secureLogout()));
      social.close();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
export type Network = Awaited<ReturnType<typeof startSocial>>;

/** Keeps what an open query delivers. */
export function watch<D extends Delivery<unknown>>(open: (callback: (delivery: D) => void) => Release) {
  const heard: D[] = [];
  const release = open((delivery) => heard.push(delivery));
  const last = () => heard.at(-1);
  return {
    heard,
    release,
    last,
    // The cast hides that there is nothing before the first delivery. Wait with `until` before
    // reading this.
    data: () => last()?.data as Exclude<D['data'], undefined>,
    /** Resolves once a delivery fits; a test fails by itself when none does. */
    until: async (fits: (delivery: D) => boolean) => {
      const end = Date.now() + 3000;
      for (;;) {
        const latest = last();
        // Looks at the newest delivery only, about every 5 ms. A state that is replaced between
        // two looks goes unnoticed; search `heard` for such a one. A delivery that fits already is
        // returned without waiting.
        if (latest && fits(latest)) return latest;
        if (Date.now() > end) throw new Error(`Not delivered; last: ${JSON.stringify(latest)}`);
        await pause(5);
      }
    },
  };
}

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Why an operation was refused. */
export const refusal = (promise: Promise<unknown>) =>
  promise.then(
    () => 'nothing' as const,
    (error: { kind: SocialErrorKind }) => error.kind,
  );
