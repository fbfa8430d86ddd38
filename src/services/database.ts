/*
 * Carries reads, counts and writes between the plain JSON form of `fieldValues` and Firestore.
 * Requests go out through `toClient`, and document data comes back through `fromClient`, so
 * callers meet no Firestore types. Writes are wrapped in `withFreshToken` here, while reads and
 * counts leave that to the caller. A merge or update with joins takes the path through a
 * transaction.
 */
import {
  arrayUnion,
  collection,
  deleteDoc,
  deleteField,
  doc,
  documentId,
  getCount,
  getDoc,
  getDocs,
  initializeFirestore,
  limit,
  orderBy,
  query as databaseQuery,
  runTransaction,
  serverTimestamp,
  setDoc,
  setLogLevel,
  Timestamp,
  updateDoc,
  where,
  type QueryConstraint,
  type Transaction,
} from 'firebase/firestore/lite';

import { ProjectConfig } from '@/projectConfig';
import { Failure } from './failure';
import {
  DatabaseTime,
  DROP,
  isRecord,
  NOW,
  TIME,
  toPlain,
  UNION,
  type Fields,
  type Plain,
  type PlainFields,
} from './fieldValues';
import { app, auth, once, withFreshToken } from './firebase';
import type { PlainDocument, Query } from './localQuery';
import { hasJoins, settleJoins, type Write } from './writes';

/** The database's client: only `documents.ts` calls it, and loads it when there is something to ask. */
const database = once(() => {
  // Firestore's client would log a failed request with its whole content, a member's journal included.
  setLogLevel('silent');
  auth(); // Firestore's client takes the member's token from it.
  const { documentsAddress } = ProjectConfig.firebase;
  if (!documentsAddress) return initializeFirestore(app(), {});
  // `host` keeps a port if the address has one, and a plain http address turns `ssl` off.
  const { host, protocol } = new URL(documentsAddress);
  return initializeFirestore(app(), { host, ssl: protocol === 'https:' });
});

function toClient(value: Plain): unknown {
  if (Array.isArray(value)) return Array.from(value, toClient);
  if (!isRecord(value)) return value;
  if (TIME in value) return new Timestamp(...(value[TIME] as [number, number]));
  if (UNION in value) return arrayUnion(...(toClient(value[UNION] as Plain) as unknown[]));
  if (DROP in value) return deleteField();
  if (NOW in value) return serverTimestamp();
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, toClient(each)]));
}

function fromClient(value: unknown): Plain {
  // A Timestamp is an object too, so this has to come before the record case, which would take it
  // apart into bare fields.
  if (value instanceof Timestamp) return toPlain(new DatabaseTime(value.seconds, value.nanoseconds));
  if (Array.isArray(value)) return value.map(fromClient);
  if (!isRecord(value)) return value as Plain;
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, fromClient(each)]));
}
const received = (fields: Fields) => fromClient(fields) as PlainFields;

const toQuery = (name: string, { where: conditions = [], ids, orderBy: order, limit: most }: Query) => {
  // A `Date` or `DatabaseTime` in a condition passes through its plain form and so reaches
  // Firestore as a Timestamp, the type that stored times have.
  const constraints: QueryConstraint[] = conditions.map(([field, is, value]) =>
    where(field, is, toClient(toPlain(value))),
  );
  if (ids) constraints.push(where(documentId(), 'in', [...ids]));
  if (order) constraints.push(orderBy(...order));
  // A limit of 0 counts as no limit.
  if (most) constraints.push(limit(most));
  return databaseQuery(collection(database(), name), ...constraints);
};

export async function readDocument(path: string): Promise<PlainFields | undefined> {
  const found = (await getDoc(doc(database(), path))).data();
  return found && received(found);
}

export async function readDocuments(name: string, query: Query): Promise<PlainDocument[]> {
  const { docs } = await getDocs(toQuery(name, query));
  return docs.map((each) => ({ id: each.id, data: received(each.data()) }));
}

export const readCount = async (name: string, query: Query) =>
  (await getCount(toQuery(name, query))).data().count;

/**
 * Reads the document and writes the joined fields in one transaction, which fails when somebody changes the document in
 * between. Firestore's client would try again at once; here the queue does, so there is only one attempt.
 */
async function sendJoined(write: Write & { fields: PlainFields }): Promise<Write> {
  const place = doc(database(), write.path);
  const join = async (transaction: Transaction) => {
    const found = (await transaction.get(place)).data();
    // A missing document is joined as an empty one. A merge may then create it, but an update
    // throws below, before anything is written.
    const joined = settleJoins(write, found ? received(found) : {});
    const fields = toClient(joined) as Fields;
    if (write.kind === 'merge') transaction.set(place, fields, { merge: true });
    else if (found) transaction.update(place, fields as never);
    else throw new Failure('notFound', 'The document is gone');
    return { ...write, fields: joined };
  };
  try {
    // After a refused token the whole transaction runs a second time, and `join` reads the
    // document anew.
    return await withFreshToken(() => runTransaction(database(), join, { maxAttempts: 1 }));
  } catch (error) {
    // `toFailure` would turn these two codes into a refusal. As `failed`, the clash counts as
    // something that may pass.
    const isChanged = /^(failed-precondition|already-exists)$/.test(String((error as Failure).code));
    throw isChanged ? new Failure('failed', 'The document was changed meanwhile') : error;
  }
}

/** Gives the write as it was stored. */
export async function sendWrite(write: Write): Promise<Write> {
  // A set or delete doesn't build on what is stored, so it needs no read first.
  if (write.kind !== 'delete' && write.kind !== 'set' && hasJoins(write)) return sendJoined(write);
  const place = doc(database(), write.path);
  await withFreshToken(() => {
    switch (write.kind) {
      case 'delete':
        return deleteDoc(place);
      case 'set':
        return setDoc(place, toClient(write.fields) as Fields);
      case 'merge':
        return setDoc(place, toClient(write.fields) as Fields, { merge: true });
      case 'update':
        // Here a dot in a name reaches inside a record, while the merge above takes the name
        // literally.
        return updateDoc(place, toClient(write.fields) as never);
    }
  });
  return write;
}
