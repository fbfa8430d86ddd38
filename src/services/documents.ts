import { watchAppPresence } from '@/device/appState';
import { getConnection, watchConnection } from '@/device/network';
import { fastStore } from '@/device/storage';
import { currentUser, signInKnown, watchUser } from './auth';
import { Failure, toFailure, withLimit } from './failure';
import { fromPlain, toPlainFields, type Fields, type PlainFields } from './fieldValues';
import { withFreshToken } from './firebase';
import { createKeptDocuments } from './keptDocuments';
import { matches, runQuery, type PlainDocument, type Query } from './localQuery';
import { memberCache, memberStore } from './memberStores';
import { createQueue, type WriteAnswer } from './queue';
import { tabLock } from './tabLock';
import { applyWrite, type Write, type WriteOptions } from './writes';

export type { Condition, Query } from './localQuery';
export type { Fields } from './fieldValues';
export type { WriteAnswer } from './queue';
export type { WriteOptions } from './writes';
export { dropField, serverTime, union } from './fieldValues';
export { changedList, changedRecord, changedText, closedWeekDocument, countedWeek, doneSteps } from './joins';

/** Database timestamps come as `DatabaseTime`, everything else as it was stored. */
export type StoredDocument = {
  id: string;
  data: Record<string, any>;
  /** The backend didn't answer: this is what the device knows. */
  isKept?: boolean;
};

/** `keep`: the last answer stays on the device for the member, and serves without a connection. */
export type ReadOptions = { keep?: boolean };

const READ_LIMIT = 15_000;
/** Shorter, when the device holds an answer to fall back on. */
const READ_LIMIT_KEPT = 5000;
const SEND_LIMIT = 10_000;

const keptStore = memberCache('kept-documents');
const kept = createKeptDocuments(keptStore);
const downloads = fastStore('kept-for-downloads');
const DOWNLOADS = 'downloads';

const member = () => currentUser()?.uid;

/**
 * Whose kept answers a path belongs to: the member's with `keep`, those for downloads if it is a lesson or group that
 * downloads need. Undefined: the answer is not kept.
 */
function shelfOf(path: string, { keep }: ReadOptions) {
  if (keep) return member();
  const isNamed = path.includes('/') ? downloads.getBoolean(path) : /^(lessons|contentGroups)$/.test(path);
  return isNamed ? DOWNLOADS : undefined;
}

/** The member who asked may have signed out before the answer came: then it isn't kept for them any more. */
const isStillThere = (shelf?: string): shelf is string =>
  !!shelf && (shelf === DOWNLOADS || shelf === member());

const collectionOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** Loaded with the first request: Firestore's client is big, and visitors need none. */
const database = () => import('./database');

const alone = tabLock('waiting-writes');

const queue = createQueue({
  store: memberStore('waiting-writes'),
  member,
  send: async (write) => (await database()).sendWrite(write),
  // Waits until Firebase knows who is signed in: without a token the backend would refuse the writes for good.
  alone: (work) => signInKnown().then(() => alone(work)),
  onStored: (write, who) => {
    const before = kept.get(who, write.path);
    const isKept =
      before !== undefined || (write.kind === 'set' && kept.holds(who, collectionOf(write.path)));
    if (isKept) kept.put(who, write.path, applyWrite(before ?? undefined, write));
  },
});

/** Sends what an earlier run left waiting, and again whenever that may work. Called once, at the start. */
export function startSendingWrites() {
  const releases = [
    watchUser(() => queue.wake()),
    watchConnection(({ kind }) => kind !== 'none' && queue.wake()),
    watchAppPresence((presence) => presence === 'active' && queue.wake()),
  ];
  return () => {
    releases.forEach((release) => release());
    queue.stop();
  };
}

/** Ends when the writes made so far are answered or can't go out now, at the latest after the limit. */
export const writesSettled = (milliseconds = 2000) => queue.settled(milliseconds);

/**
 * Whether everything that was written is safe when the page is closed. Where the browser's storage is full or blocked,
 * only writes that the backend has stored are safe: then this waits for its answers.
 */
export async function areWritesKept() {
  if (queue.isAtRisk()) await queue.settled(SEND_LIMIT);
  return !queue.isAtRisk();
}

async function ask<T>(run: () => Promise<T>, milliseconds = READ_LIMIT): Promise<T> {
  try {
    // The backend refuses visitors anyway. Screens may still ask while a sign-out is taking them away.
    if (!member()) throw new Failure('refused', 'Nobody is signed in');
    return await withLimit(milliseconds, withFreshToken(run));
  } catch (error) {
    throw toFailure(error, (await getConnection()).kind !== 'none');
  }
}

/** What the device knows may stand in for an answer that didn't come, never for a refusal. */
const mayFallBack = ({ kind }: Failure) => kind !== 'refused';

const asRead = (id: string, data: PlainFields): StoredDocument => ({
  id,
  data: fromPlain(data) as StoredDocument['data'],
});

const newestAnswers = new Map<string, number>();
let questions = 0;

/**
 * Answers may come in another order than their questions. Call the result when the answer is here: it tells whether a
 * newer question about the same thing was answered before.
 */
function ordered(about: string) {
  const number = (questions += 1);
  return () => {
    const isOvertaken = (newestAnswers.get(about) ?? 0) > number;
    if (!isOvertaken) newestAnswers.set(about, number);
    return isOvertaken;
  };
}

/**
 * Collects the member's writes that an answer on its way may lack: those `stored` meanwhile, and those still `waiting`.
 */
function watchWrites(isMeant: (path: string) => boolean) {
  const watch = queue.watch();
  return () => {
    const writes = watch.end().filter(({ write }) => isMeant(write.path));
    const those = (areStored: boolean) =>
      writes.filter(({ isStored }) => isStored === areStored).map(({ write }) => write);
    return { stored: those(true), waiting: those(false) };
  };
}

/** Undefined when there is no such document. */
export async function getDocument(
  path: string,
  options: ReadOptions = {},
): Promise<StoredDocument | undefined> {
  const shelf = shelfOf(path, options);
  const known = () => (isStillThere(shelf) ? kept.get(shelf, path) : undefined);
  const isOvertaken = ordered(path);
  const writesMeanwhile = watchWrites((each) => each === path);
  let answer: PlainFields | undefined;
  let failure: Failure | undefined;
  try {
    const limit = known() ? READ_LIMIT_KEPT : READ_LIMIT;
    answer = await ask(async () => (await database()).readDocument(path), limit);
  } catch (error) {
    failure = error as Failure;
  }
  const { stored, waiting } = writesMeanwhile();
  answer = stored.reduce(applyWrite, answer);
  if (!failure && !isOvertaken() && isStillThere(shelf)) kept.put(shelf, path, answer);
  const held = known();
  const isAnswered = held !== undefined || stored.length + waiting.length > 0;
  if (failure && !(mayFallBack(failure) && isAnswered)) throw failure;
  const current = waiting.reduce(applyWrite, held === undefined ? answer : (held ?? undefined));
  return current && { ...asRead(path.slice(path.lastIndexOf('/') + 1), current), isKept: failure && true };
}

/**
 * For cloud functions that answer with the fields of documents. The answer may lack what the member has written since
 * the question, and what still waits to be sent: `withOwn` writes that over a document's fields.
 */
export async function readWithOwnWrites<T>(read: () => Promise<T>) {
  const writesMeanwhile = watchWrites(() => true);
  let writes: Write[] = [];
  const answer = await read().finally(() => {
    const { stored, waiting } = writesMeanwhile();
    writes = [...stored, ...waiting];
  });
  const withOwn = (path: string, fields: PlainFields) =>
    writes.filter((write) => write.path === path).reduce(applyWrite, fields as PlainFields | undefined) ?? {};
  return { answer, withOwn };
}

/** What the device knows of a document that the member keeps: the last answer, with what they have changed since. */
export function keptDocument(path: string): StoredDocument | undefined {
  const who = member();
  const known = who && kept.get(who, path);
  const writes = queue.waiting().filter((write) => write.path === path);
  const current = writes.reduce(applyWrite, known || undefined);
  return current && asRead(path.slice(path.lastIndexOf('/') + 1), current);
}

/** Tells when another page of this browser has changed or read anew a document that the member keeps. */
export const watchOtherPages = (path: string, listener: () => void) =>
  keptStore.subscribe((key, byOtherPage) => {
    if (byOtherPage && key === `${member()}/${path}`) listener();
  });

/** Applies the member's own writes to the answer of a query: documents may be added to it, change, or drop out. */
function withWrites(
  name: string,
  query: Query,
  found: PlainDocument[],
  writes: readonly Write[],
  shelf?: string,
) {
  if (!writes.length) return found;
  const documents = new Map(found.map(({ id, data }) => [id, data]));
  for (const write of writes) {
    const id = write.path.slice(name.length + 1);
    const before = documents.get(id) ?? (shelf ? kept.get(shelf, write.path) : undefined) ?? undefined;
    const after = applyWrite(before, write);
    if (after) documents.set(id, after);
    else documents.delete(id);
  }
  return runQuery(
    query,
    [...documents].map(([id, data]) => ({ id, data })),
  );
}

/** What the device knows of a collection that the member keeps: what the backend doesn't have yet, or all of it. */
export function keptDocuments(name: string, those: 'waiting' | 'all'): StoredDocument[] {
  const shelf = member();
  if (!shelf) return [];
  const writes = queue.waiting().filter(({ path }) => collectionOf(path) === name);
  const held = those === 'all' ? kept.list(shelf, name) : [];
  return withWrites(name, {}, held, writes, shelf).map(({ id, data }) => asRead(id, data));
}

function keepFound(name: string, query: Query, found: readonly PlainDocument[], shelf?: string) {
  if (!isStillThere(shelf)) return;
  if (shelf !== DOWNLOADS) {
    kept.putResults(shelf, name, query, found);
    return;
  }
  for (const { id, data } of found)
    if (downloads.getBoolean(`${name}/${id}`)) kept.put(DOWNLOADS, `${name}/${id}`, data);
}

export async function queryDocuments(
  name: string,
  query: Query = {},
  options: ReadOptions = {},
): Promise<StoredDocument[]> {
  if (query.ids?.length === 0) return [];
  const shelf = shelfOf(name, options);
  const known = () => (shelf ? runQuery(query, kept.list(shelf, name)) : []);
  const isKnown = () => !!shelf && kept.elsewhere(shelf, name, query) !== undefined;
  const isOvertaken = ordered(`${name}?${JSON.stringify(query)}`);
  const writesMeanwhile = watchWrites((path) => collectionOf(path) === name);
  let found: PlainDocument[] | undefined;
  let failure: Failure | undefined;
  try {
    const limit = isKnown() ? READ_LIMIT_KEPT : READ_LIMIT;
    found = await ask(async () => (await database()).readDocuments(name, query), limit);
  } catch (error) {
    failure = error as Failure;
  }
  const { stored, waiting } = writesMeanwhile();
  found &&= withWrites(name, query, found, stored, shelf);
  if (found && !isOvertaken()) keepFound(name, query, found, shelf);
  else if (!found || isKnown()) found = known();
  if (failure && !(mayFallBack(failure) && (found.length > 0 || isKnown()))) throw failure;
  return withWrites(name, query, found, waiting, shelf).map(({ id, data }) => asRead(id, data));
}

export async function countDocuments(name: string, query: Query, options: ReadOptions = {}): Promise<number> {
  const shelf = shelfOf(name, options);
  // A count doesn't tell which of the waiting writes it includes, so those that can be sent are sent first.
  await queue.settled(2000);
  const waiting = queue.waiting().filter(({ path }) => collectionOf(path) === name);
  const held = shelf ? kept.list(shelf, name).filter((each) => matches(query, each)) : [];
  const changed = withWrites(name, query, held, waiting, shelf).length;
  try {
    const count = await ask(async () => (await database()).readCount(name, query));
    if (isStillThere(shelf)) kept.putAnswer(shelf, name, query, Math.max(0, count - held.length));
    return Math.max(0, count + changed - held.length);
  } catch (error) {
    const elsewhere = shelf && kept.elsewhere(shelf, name, query);
    if (typeof elsewhere !== 'number' || !mayFallBack(error as Failure)) throw error;
    return elsewhere + changed;
  }
}

/** Replaces the document. For a new one make the id with `newId`. */
export const setDocument = (path: string, fields: Fields, options?: WriteOptions): Promise<WriteAnswer> =>
  queue.add({ ...options, kind: 'set', path, fields: toPlainFields(fields) });

/** Sets the named fields, also inside records, and makes the document where it is missing. */
export const mergeDocument = (path: string, fields: Fields, options?: WriteOptions): Promise<WriteAnswer> =>
  queue.add({ ...options, kind: 'merge', path, fields: toPlainFields(fields) });

/** Replaces the named fields (`'settings.autoplay'` reaches inside). A missing document refuses it. */
export const updateDocument = (path: string, fields: Fields, options?: WriteOptions): Promise<WriteAnswer> =>
  queue.add({ ...options, kind: 'update', path, fields: toPlainFields(fields) });

export const deleteDocument = (path: string, options?: WriteOptions): Promise<WriteAnswer> =>
  queue.add({ ...options, kind: 'delete', path });

/** Names the lessons and groups that must be readable without a connection, in place of those named before. */
export async function keepForDownloads(paths: readonly string[]) {
  for (const path of downloads.keys().filter((each) => !paths.includes(each))) {
    downloads.delete(path);
    kept.drop(DOWNLOADS, path);
  }
  for (const path of paths) downloads.set(path, true);
  const missing = paths.filter((path) => kept.get(DOWNLOADS, path) === undefined);
  await Promise.allSettled(missing.map((path) => getDocument(path)));
}
