/** The four document calls of the database's own protocol. */
import type { IncomingMessage, ServerResponse } from 'http';

import { HttpError, readJson, sendJson } from './http';
import type { Indexes } from './indexes';
import type { Rules } from './rules';
import type { Entry, Fields, Store, Value } from './store';
import type { Clock } from './types';
import type { Switches } from './switches';
import {
  compare,
  equal,
  fieldPath,
  fieldsFromWire,
  fieldsToWire,
  fromWire,
  valueAt,
  wireList,
  wireRecord,
  wireRecords,
  withValue,
} from './values';

export type DocumentsContext = {
  store: Store;
  clock: Clock;
  switches: Switches;
  rules: Rules;
  indexes: Indexes;
  /** What a reader gets of a stored record: some of its fields are worked out at each read. */
  view: (path: string, data: Fields, origin: string) => Fields;
  /** Hears of each document written by the application, as part of the same commit. */
  written: (path: string, before: Fields | undefined, after: Fields | undefined) => void;
};

/**
 * A missing `uid` goes on to the rules as undefined, and they decide what such a caller may do.
 * `origin` has no part in permission: it is only handed to `view`.
 */
type Caller = { uid?: string; origin: string };
type Wire = Record<string, any>;

/**
 * For `/v1/projects/p/databases/d/documents/users/u1:runQuery` the groups are `p`, `d`, `users/u1`
 * and `runQuery`. Without a parent the third group is undefined, and the query is about a
 * top-level collection.
 */
const address = /^\/v1\/projects\/([^/]+)\/databases\/([^/]+)\/documents(?:\/(.+))?:(\w+)$/;

export const isDocumentCall = (pathname: string) => address.test(pathname);

const invalid = (message: string) => new HttpError(400, message, 'INVALID_ARGUMENT');

/**
 * Cuts the part below `/documents/` out of a full name:
 * `projects/p/databases/d/documents/users/u1` gives `users/u1`, which is the key in the store.
 */
function pathOf(name: unknown) {
  const path = typeof name === 'string' ? name.split('/documents/')[1] : undefined;
  // Collections and documents alternate in a path, so a document has an even number of parts.
  // `users` has one and is refused. `users/` has two, but the second is empty.
  if (!path || path.split('/').length % 2 || path.split('/').includes(''))
    throw invalid('Not the name of a document');
  return path;
}

/** The field that a part of a query is about. */
const fieldOf = (part: Wire) => fieldPath(wireRecord(part.field).fieldPath);

/**
 * The second part from the end: `users/u1/days/d1` gives `days`. So a switch for a nested
 * collection carries its own name, without the parents.
 */
const collectionOf = (path: string) => path.split('/').at(-2) ?? '';

export function createDocuments({ store, clock, switches, rules, indexes, view, written }: DocumentsContext) {
  const stamp = (time: number) => new Date(time).toISOString();

  function checkSwitch(kind: 'refuse-reads' | 'refuse-writes', collection: string) {
    if (switches.values(kind).includes(collection))
      throw new HttpError(403, `Refused by the switch for ${collection}`);
  }

  function toDocument({ path, data, createdAt, updatedAt }: Entry, base: string, origin: string) {
    return {
      name: `${base}/${path}`,
      fields: fieldsToWire(view(path, data, origin)),
      createTime: stamp(createdAt),
      updateTime: stamp(updatedAt),
    };
  }

  /* Reading */

  function batchGet(body: Wire, base: string, caller: Caller) {
    // Taken once, so that all answers of the batch carry the same time.
    const readTime = stamp(clock.now());
    return wireList(body.documents).map((name) => {
      const path = pathOf(name);
      checkSwitch('refuse-reads', collectionOf(path));
      const entry = store.entry(path);
      // The rules are asked about a missing document too, with undefined data, so a caller without
      // the right gets a refusal and not the news that nothing is there. One refusal ends the
      // whole batch.
      if (!rules.mayGet(caller.uid, path, entry?.data)) throw new HttpError(403, `${path} may not be read`);
      return entry
        ? { found: toDocument(entry, base, caller.origin), readTime }
        : { missing: name, readTime };
    });
  }

  // One condition of a query. `op` is absent for the null tests, and `equals` is set for EQUAL
  // alone, because `find` shows the rules just those values that each found document must have.
  type Test = {
    field: string[];
    op?: string;
    matches: (value: Value | undefined) => boolean;
    equals?: Value;
  };

  function operator(op: string, wanted: Value): Test['matches'] {
    // Needs a list in `wanted`. `testsOf` has checked that for the three operators that use it.
    const among = (value: Value | undefined) => (wanted as Value[]).some((each) => equal(each, value));
    // Ranges find only values of the same kind.
    const range = (test: (order: number) => boolean) => (value: Value | undefined) =>
      value !== undefined && typeof value === typeof wanted && value !== null && test(compare(value, wanted));
    const tests: Record<string, Test['matches']> = {
      EQUAL: (value) => equal(value, wanted),
      // A document without the field, or with null in it, is not found by "not equal". NOT_IN
      // below keeps to the same rule.
      NOT_EQUAL: (value) => value !== undefined && value !== null && !equal(value, wanted),
      LESS_THAN: range((order) => order < 0),
      LESS_THAN_OR_EQUAL: range((order) => order <= 0),
      GREATER_THAN: range((order) => order > 0),
      GREATER_THAN_OR_EQUAL: range((order) => order >= 0),
      IN: among,
      NOT_IN: (value) => value !== undefined && value !== null && !among(value),
      ARRAY_CONTAINS: (value) => Array.isArray(value) && value.some((item) => equal(item, wanted)),
      ARRAY_CONTAINS_ANY: (value) => Array.isArray(value) && value.some(among),
    };
    // The operator is looked up before an entry is read, so an unsupported one fails even on an
    // empty collection.
    if (!tests[op]) throw invalid(`Queries with ${op} are not answered`);
    return tests[op];
  }

  // Turns a tree of conditions into a flat list: A and (B and C) becomes three tests. `find`
  // demands that all of them hold, which is why no other way of joining can be accepted here.
  function testsOf(filter: Wire): Test[] {
    if (filter.compositeFilter) {
      if (filter.compositeFilter.op !== 'AND') throw invalid('Only conditions joined by AND are answered');
      return wireRecords(filter.compositeFilter.filters).flatMap(testsOf);
    }
    if (filter.unaryFilter) {
      const { op } = filter.unaryFilter;
      if (op !== 'IS_NULL' && op !== 'IS_NOT_NULL') throw invalid(`Queries with ${op} are not answered`);
      const isNull = op === 'IS_NULL';
      // A field that is not there matches neither IS_NULL nor IS_NOT_NULL.
      const matches = (value: Value | undefined) => value !== undefined && (value === null) === isNull;
      return [{ field: fieldOf(filter.unaryFilter), matches }];
    }
    const { op, value } = wireRecord(filter.fieldFilter);
    const wanted = fromWire(value);
    if (/IN$|_ANY$/.test(op) && (!Array.isArray(wanted) || !wanted.length || wanted.length > 30))
      throw invalid('A list of 1 to 30 values is needed');
    return [
      {
        field: fieldOf(filter.fieldFilter),
        op,
        matches: operator(op, wanted),
        equals: op === 'EQUAL' ? wanted : undefined,
      },
    ];
  }

  const read = (entry: Entry, field: readonly string[]) =>
    field[0] === '__name__' ? entry.path : valueAt(entry.data, field);

  // Serves both queries and aggregations, so both pass the same switch and rules. The result holds
  // stored entries, which the caller still has to bring into the wire's form.
  function find(asked: unknown, parent: string | undefined, caller: Caller): Entry[] {
    const query = wireRecord(asked);
    const [from] = wireRecords(query.from);
    if (typeof from?.collectionId !== 'string') throw invalid('A query names its collection');
    if (from.allDescendants) throw invalid('Queries over all collections of a name are not answered');
    const collection = parent ? `${parent}/${from.collectionId}` : from.collectionId;
    checkSwitch('refuse-reads', from.collectionId);

    const tests = query.where ? testsOf(wireRecord(query.where)) : [];
    // The rules judge the question and not the documents found. A condition `owner == "u1"`
    // reaches them as `{owner: "u1"}`; ranges and other operators are left out, as they pin no
    // single value.
    const required = Object.fromEntries(
      tests.flatMap(({ field, equals }) => (equals === undefined ? [] : [[field.join('.'), equals]])),
    );
    if (!rules.mayList(caller.uid, collection, required))
      throw new HttpError(403, `${collection} may not be read so`);

    const orders = wireRecords(query.orderBy).map((order) => ({
      field: fieldOf(order),
      sign: order.direction === 'DESCENDING' ? -1 : 1,
    }));
    // Paths are unique, so the name as last order settles ties. It takes the direction of the
    // order before it: after `day` descending, names descend too. With no order at all they
    // ascend.
    if (!orders.some(({ field }) => field[0] === '__name__'))
      orders.push({ field: ['__name__'], sign: orders.at(-1)?.sign ?? 1 });

    indexes.note({
      collection: from.collectionId,
      filters: tests.map(({ field, op }) => ({ field: field.join('.'), op })),
      orders: orders.map(({ field, sign }) => ({ field: field.join('.'), sign })),
    });

    // Tells where an entry stands in the sorted result: below 0 before the cursor, above 0 after
    // it. With `day` descending and a cursor at 5, an entry with 7 compares as 1, times -1, and so
    // comes before.
    const place = (entry: Entry, cursor: Wire) => {
      const values = wireList(cursor.values).map(fromWire);
      if (values.length > orders.length) throw invalid('A cursor has at most one value for each order');
      // A cursor may have fewer values than there are orders. Entries that agree on the given
      // values then all count as being at the cursor.
      for (const [index, value] of values.entries()) {
        const { field, sign } = orders[index];
        const order = compare(read(entry, field) ?? null, value) * sign;
        if (order) return order;
      }
      return 0;
    };
    // `before` places a cursor ahead of the entries equal to it: a start then includes them and an
    // end leaves them out. Without it, a start skips them and an end still includes them.
    const { startAt, endAt, offset = 0, limit } = query;
    // Besides the conditions, an entry needs a value in each ordered field. One that lacks the
    // field drops out of the result even if no condition names it; null counts as a value.
    const found = store
      .list(collection)
      .filter((entry) => tests.every(({ field, matches }) => matches(read(entry, field))))
      .filter((entry) => orders.every(({ field }) => read(entry, field) !== undefined))
      .filter(
        (entry) => !startAt || (startAt.before ? place(entry, startAt) >= 0 : place(entry, startAt) > 0),
      )
      .filter((entry) => !endAt || (endAt.before ? place(entry, endAt) < 0 : place(entry, endAt) <= 0))
      .sort((a, b) => {
        for (const { field, sign } of orders) {
          const order = compare(read(a, field) ?? null, read(b, field) ?? null) * sign;
          if (order) return order;
        }
        return 0;
      });
    // Small numbers come wrapped by some callers: {"value": 3}.
    const most = typeof limit === 'object' && limit ? limit.value : limit;
    // Offset 2 and limit 3 give the entries at places 2 to 4. Without a limit the slice runs to
    // the end.
    return found.slice(offset, most === undefined || most === null ? undefined : offset + most);
  }

  function runQuery(body: Wire, parent: string | undefined, base: string, caller: Caller) {
    const readTime = stamp(clock.now());
    return find(body.structuredQuery, parent, caller).map((entry) => ({
      document: toDocument(entry, base, caller.origin),
      readTime,
    }));
  }

  // Works on what `find` returns, so an offset, a limit or cursors in the inner query also narrow
  // the count, the sum and the average.
  function runAggregation(body: Wire, parent: string | undefined, caller: Caller) {
    const { structuredQuery, aggregations } = wireRecord(body.structuredAggregationQuery);
    const found = find(structuredQuery, parent, caller);
    // Values that are not numbers are skipped here, though `count` includes their documents. For
    // 1, 2 and "x" the sum is 3, the average 1.5 and the count 3.
    const numbers = (part: Wire) =>
      found.map((entry) => read(entry, fieldOf(part))).filter((value) => typeof value === 'number');
    const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
    const results = wireRecords(aggregations).map(({ alias, count, sum: summed, avg }) => {
      if (count) return [alias, { integerValue: String(found.length) }];
      const values = numbers(wireRecord(summed ?? avg));
      if (summed)
        return [
          alias,
          Number.isInteger(sum(values))
            ? { integerValue: String(sum(values)) }
            : { doubleValue: sum(values) },
        ];
      // With no numbers the average is null, whereas the sum above is the integer 0.
      return [alias, values.length ? { doubleValue: sum(values) / values.length } : { nullValue: null }];
    });
    return [{ result: { aggregateFields: Object.fromEntries(results) }, readTime: stamp(clock.now()) }];
  }

  /* Writing */

  function transformed(fields: Fields, transform: Wire): Fields {
    const path = fieldPath(transform.fieldPath);
    const present = valueAt(fields, path);
    // A field that is missing or holds something else counts as an empty list. Appending to it or
    // removing from it therefore leaves a list in its place.
    const list = Array.isArray(present) ? (present as Value[]) : [];
    const has = (items: readonly Value[], value: Value) => items.some((item) => equal(item, value));
    const values = (wire: Wire) => wireList(wireRecord(wire).values).map(fromWire);
    // The time comes from the backend's own clock, so stamps follow it when it is set to another
    // time.
    if (transform.setToServerValue) return withValue(fields, path, new Date(clock.now()));
    if (transform.increment) {
      const by = fromWire(transform.increment) as number;
      // 4 incremented by 3 gives 7. A missing field, or one that is not a number, becomes 3.
      return withValue(fields, path, typeof present === 'number' ? present + by : by);
    }
    if (transform.appendMissingElements) {
      const added = [...list];
      // Compares with the growing list, so a value that is sent twice is added once: [a] with [b,
      // b] becomes [a, b].
      for (const value of values(transform.appendMissingElements)) if (!has(added, value)) added.push(value);
      return withValue(fields, path, added);
    }
    if (transform.removeAllFromArray) {
      const gone = values(transform.removeAllFromArray);
      return withValue(
        fields,
        path,
        list.filter((item) => !has(gone, item)),
      );
    }
    throw invalid('This change of a field is not known');
  }

  /**
   * Whether this write was stored before, and is sent again because its answer was lost: then nothing but the time
   * stamps would change.
   */
  function isRepeated(before: Fields, after: Fields, transforms: Wire[]) {
    const stamped = transforms
      .filter((each) => each.setToServerValue)
      .map((each) => fieldPath(each.fieldPath));
    // Puts null into the stamped fields on both sides, so `{n: 1, at: T1}` and `{n: 1, at: T2}`
    // compare as equal. An increment that takes `n` from 1 to 2 still makes them differ, and such
    // a write runs again.
    const bare = (fields: Fields) => stamped.reduce((rest, path) => withValue(rest, path, null), fields);
    return equal(bare(before), bare(after));
  }

  // Works out the complete new document first and only then compares it with the preconditions and
  // the rules. Nothing is stored before all of them have passed.
  function write(one: Wire, { uid }: Caller) {
    const path = pathOf(one.delete ?? one.update?.name);
    checkSwitch('refuse-writes', collectionOf(path));
    const entry = store.entry(path);
    const before = entry?.data;
    const { exists, updateTime } = wireRecord(one.currentDocument) as {
      exists?: boolean;
      updateTime?: string;
    };
    // Undefined for `from` means that the document is new, undefined for `to` that it goes away.
    // The rules answer with a reason, or with nothing if they agree.
    const check = (from?: Fields, to?: Fields) => {
      const reason = rules.refuses(uid, path, from, to);
      if (reason) throw new HttpError(403, `${path} may not be written so: ${reason}`);
    };

    // Deleting what is not there succeeds if the rules allow it, but `written` doesn't hear of it,
    // since nothing changed.
    if (one.delete) {
      check(before, undefined);
      store.delete(path);
      if (before) written(path, before, undefined);
      return;
    }

    const given = fieldsFromWire(one.update.fields);
    // Only masked fields are taken from what was sent. Stored `{a: 1, b: 2}`, sent `{a: 5, c: 9}`
    // and the mask `a` give `{a: 5, b: 2}`.
    const mask = one.updateMask && wireList(wireRecord(one.updateMask).fieldPaths).map(fieldPath);
    // An empty mask leaves the fields alone; without a mask the document is replaced.
    const masked = (mask as string[][] | undefined)?.reduce(
      (fields, field) => withValue(fields, field, valueAt(given, field)),
      before ?? {},
    );
    const transforms = wireRecords(one.updateTransforms);
    // Each transform sees the result of the one before. With a mask an increment starts from the
    // stored number; without one it starts from the fields that were sent.
    const after = transforms.reduce(transformed, masked ?? given);

    if (exists === true && !before) {
      if (rules.mayGet(uid, path, undefined)) throw new HttpError(404, `${path} does not exist`);
      check(undefined, after);
    }
    // A repeated write succeeds, also where the document may not be changed or had to be new.
    if (before && isRepeated(before, after, transforms) && !rules.refuses(uid, path, undefined, after))
      return;
    // Has to follow the test for repeats: the first sending has already moved `updatedAt`, so the
    // same write would fail here when it is sent again. A missing document fails as well, having
    // no time to match.
    if (updateTime && Date.parse(updateTime) !== entry?.updatedAt)
      throw new HttpError(400, `${path} was changed meanwhile`, 'FAILED_PRECONDITION');
    if (exists === false && before) throw new HttpError(409, `${path} exists already`, 'ALREADY_EXISTS');
    // The rules see the document as it will be stored, with transforms and time stamps applied.
    check(before, after);
    store.set(path, after);
    written(path, before, after);
  }

  // The writes run in the order sent, so a later one sees what an earlier one stored. A refusal
  // leaves the callback as an error, and then no results are returned.
  function commit(body: Wire, caller: Caller) {
    const writes = wireRecords(body.writes);
    store.together(() => writes.forEach((one) => write(one, caller)));
    const time = stamp(clock.now());
    return { writeResults: writes.map(() => ({ updateTime: time })), commitTime: time };
  }

  return async function answer(request: IncomingMessage, response: ServerResponse, url: URL, caller: Caller) {
    // Decoded before matching, so that encoded characters in a parent's path compare with the
    // plain paths of the store.
    const [, project, database, parent, verb] = decodeURIComponent(url.pathname).match(address) ?? [];
    const base = `projects/${project}/databases/${database}/documents`;
    const body = await readJson(request);
    // Functions and not results, so that only the call asked for is run.
    const verbs: Record<string, () => unknown> = {
      batchGet: () => batchGet(body, base, caller),
      runQuery: () => runQuery(body, parent, base, caller),
      runAggregationQuery: () => runAggregation(body, parent, caller),
      commit: () => commit(body, caller),
    };
    if (!verbs[verb]) throw new HttpError(404, `There is no document call "${verb}"`);
    // The call is finished before `sendJson` starts, so an error thrown in it comes before
    // anything is sent.
    sendJson(response, verbs[verb]());
  };
}
