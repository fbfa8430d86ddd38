import type { IncomingMessage, ServerResponse } from 'http';
import type { Duplex } from 'stream';

import type { Fields, Store } from './store';
import type { Switches } from './switches';

/** The world's time in milliseconds: it may start anywhere and then runs on. Tokens follow the real one. */
export type Clock = { now: () => number; set: (time: number) => void };

/**
 * The signed address of a media file, complete with the host that was asked. Stored paths name a file under
 * `backend/media/` (`steps.mp3`); a path under `unsigned/` never gets an address.
 */
export type Signed = { url?: string; expiresAt: number };

export type Scenario =
  | 'established'
  | 'new-member'
  | 'growth-paths'
  | 'checklist'
  | 'halfway'
  | 'sign-up'
  | 'no-session-today'
  | 'empty';

/** What a cloud function may use. */
export type FunctionContext = {
  store: Store;
  clock: Clock;
  switches: Switches;
  /**
   * The signed-in caller. A function changes no other member's records, and tells of them only in figures about
   * everybody. Functions that visitors may call check it themselves.
   */
  uid: string;
  email?: string;
  /** The caller's time zone, "UTC" when unknown. */
  timeZone: string;
  /** Where the request was sent to, such as `http://127.0.0.1:4400`. Whole addresses in answers begin with it. */
  origin: string;
  sign: (path: string) => Signed;
  social: SocialServer;
  tokens: Tokens;
  accounts: Accounts;
};

/** `request` is what the application sent, as yet unchecked. What is returned goes out as it is. */
export type CloudFunction = (context: FunctionContext, request: any) => unknown;

/** A refusal in the form that the application reads; thrown inside a function. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    message = code,
  ) {
    super(message);
  }
}

/** Signs and checks who somebody is. They age by the real clock. */
export type Tokens = {
  sign: (purpose: string, uid: string, seconds: number) => string;
  /** The member's id, or nothing when the token is false, old, or made for another purpose. */
  check: (purpose: string, token: unknown) => string | undefined;
};

export type Accounts = {
  /** Removes the sign-in account with everything that could still sign in as it. */
  remove: (uid: string) => void;
};

/* The demo world: backend/seed/ gives it, startBackend puts it into the store. */

export type Provider = 'google.com' | 'facebook.com' | 'apple.com' | 'password';

/** Somebody who can sign in. `key` is the id of the account, the profile and the social user. */
export type Person = {
  key: string;
  name: string;
  email: string;
  provider: Provider;
  /** False: listed in the chooser, but the first sign-in makes the account. */
  hasAccount: boolean;
};

export type World = {
  /** In the order of the account chooser, the scenario's member first. */
  people: Person[];
  /**
   * By path: what the application reads as documents. Whole records inside others are stored as ids and set in
   * at each read: `featuredCollection: ['course-offers']`, `favoritesLessons: ['lesson-loose-end']`. `authorInfo`,
   * `imageUrl`, `customThumbnailImageUrl` and the `itemIds` of `daily-sessions` are not stored at all.
   */
  documents: Record<string, Fields>;
  /** By path: what only functions see, in the forms of `records.ts`. */
  records: Record<string, Fields>;
  /** By path: the social network's records, in the form that `backend/social/` declares. */
  social: Record<string, Fields>;
};

export type BuildWorld = (options: { now: number; scenario: Scenario }) => World;

/* The social network: backend/social/ exports `attachSocial`, which serves everything under /social/. */

export type SocialContext = {
  store: Store;
  clock: Clock;
  switches: Switches;
  /** Purpose "social": what `getRozadAuthToken` hands out. */
  tokens: Tokens;
  /** Where uploaded files are kept; absent: in memory. */
  filesDir?: string;
  /** Notes what would have gone to an outside service, a push for instance. */
  record: (service: string, call: string, args: unknown) => void;
};

export type SocialServer = {
  /** Everything but live connections; cross-origin headers are already set. */
  request: (request: IncomingMessage, response: ServerResponse, url: URL) => void | Promise<void>;
  upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => void;
  /** Comments of the posts that this member may read; other posts are left out. */
  commentsCounts: (uid: string, postIds: readonly string[]) => Record<string, number>;
  /** The member's own comment, when it stands. `parentAuthorId` is there for a reply. */
  ownComment: (uid: string, commentId: string) => { parentAuthorId?: string } | undefined;
  /** Ends the person's sessions and deletes them with everything of theirs. */
  removePerson: (uid: string) => void;
  /** The store was filled with another world: sessions end, lists are worked out anew. */
  reset: () => void;
  close: () => void;
};

export type AttachSocial = (context: SocialContext) => SocialServer;
