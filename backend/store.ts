/**
 * Everything the backend knows, in memory: documents, sign-in accounts, the social network and what only
 * functions see. A path is a collection and an id, as often as needed: `profiles/nora/surveys/first`.
 *
 * What is read is frozen: hand changes to `set` or `patch`. Moments are `Date`s where the application
 * reads a database timestamp, and numbers of milliseconds everywhere else.
 */
export type Value = null | boolean | number | string | Date | readonly Value[] | Fields;
/** Members that are undefined vanish on writing. */
export type Fields = { readonly [name: string]: Value | undefined };

export type Entry<T = Fields> = { id: string; path: string; data: T; createdAt: number; updatedAt: number };
/** One written or, without data, deleted record. */
export type Change = { path: string; data?: Fields; createdAt: number; updatedAt: number };

export type Store = {
  get: <T = Fields>(path: string) => T | undefined;
  entry: <T = Fields>(path: string) => Entry<T> | undefined;
  /** The records directly in a collection, ordered by id. */
  list: <T = Fields>(collection: string) => readonly Entry<T>[];
  /** Every path that begins with this one, the record itself and all beneath it. */
  pathsUnder: (path: string) => string[];
  /** Writes the whole record. */
  set: <T = Fields>(path: string, data: T) => void;
  /** Replaces the named members (one level deep) and creates the record where it is missing. */
  patch: <T = Fields>(path: string, data: Partial<T>) => void;
  delete: (path: string) => void;
  /** All writes made inside count as one: all of them are kept, or, if `run` throws, none. Not for async work. */
  together: <R>(run: () => R) => R;
  /** Forgets everything and starts with these records. */
  replaceAll: (records: Record<string, Fields>) => void;
  /**
   * Called after each commit with what has changed; `all` when the world was replaced. Returns a function that ends it.
   */
  onCommit: (listener: (changes: readonly Change[], all: boolean) => void) => () => void;
};

/** Where commits are kept beyond the process. It is asked before anybody hears of a write. */
export type Keeper = {
  append: (changes: readonly Change[]) => void;
  rewrite: (all: Iterable<Change>) => void;
  /** Called after each commit: the place to drop what later writes have made pointless. */
  tidy: (all: () => Iterable<Change>) => void;
};

function frozenCopy(value: Value): Value {
  if (value === null || typeof value !== 'object') {
    if (value === undefined || typeof value === 'function')
      throw new Error('Only plain values can be stored');
    return value;
  }
  if (value instanceof Date) return Object.freeze(new Date(value)) as Date;
  if (Array.isArray(value)) return Object.freeze(value.map((item: Value) => frozenCopy(item ?? null)));
  return frozenFields(value as Fields);
}

function frozenFields(fields: Fields): Fields {
  const present = Object.entries(fields).filter(([, value]) => value !== undefined) as [string, Value][];
  return Object.freeze(Object.fromEntries(present.map(([name, value]) => [name, frozenCopy(value)])));
}

function split(path: string) {
  const at = path.lastIndexOf('/');
  const parts = path.split('/');
  if (parts.length % 2 || parts.includes('')) throw new Error(`Not the path of a record: ${path}`);
  return { collection: path.slice(0, at), id: path.slice(at + 1) };
}

type Batch = Map<string, { change: Change; before?: Entry }>;
type Collection = { records: Map<string, Entry>; ordered?: readonly Entry[] };

export function createStore(
  now: () => number,
  { kept = [], keeper }: { kept?: Iterable<Change>; keeper?: Keeper } = {},
): Store {
  const collections = new Map<string, Collection>();
  const listeners = new Set<(changes: readonly Change[], all: boolean) => void>();
  let batch: Batch | undefined;

  function put(path: string, entry?: Entry) {
    const { collection: name, id } = split(path);
    const collection: Collection = collections.get(name) ?? { records: new Map() };
    collections.set(name, collection);
    if (entry) collection.records.set(id, entry);
    else collection.records.delete(id);
    collection.ordered = undefined;
  }

  const apply = ({ path, data, createdAt, updatedAt }: Change) =>
    put(path, data && { id: split(path).id, path, data, createdAt, updatedAt });

  function tell(changes: readonly Change[], all = false) {
    for (const listener of [...listeners]) {
      try {
        listener(changes, all);
      } catch (error) {
        console.error('A listener of the store failed', error);
      }
    }
  }

  function* everything(): Iterable<Change> {
    for (const { records } of collections.values()) yield* records.values();
  }

  function committed(changes: readonly Change[]) {
    keeper?.tidy(everything);
    tell(changes);
  }

  function entry(path: string) {
    const { collection, id } = split(path);
    return collections.get(collection)?.records.get(id);
  }

  function write(path: string, data?: Fields) {
    const before = entry(path);
    if (!data && !before) return;
    const at = now();
    // Each version gets a later time than the one before, also within the same millisecond: clients tell versions apart
    // by it.
    const updatedAt = Math.max(at, (before?.updatedAt ?? 0) + 1);
    const change = { path, data, createdAt: before?.createdAt ?? at, updatedAt };
    if (batch) batch.set(path, { change, before: batch.has(path) ? batch.get(path)?.before : before });
    else keeper?.append([change]);
    apply(change);
    if (!batch) committed([change]);
  }

  const store: Store = {
    get: <T>(path: string) => entry(path)?.data as T | undefined,
    entry: <T>(path: string) => entry(path) as Entry<T> | undefined,
    list: <T>(name: string) => {
      const collection = collections.get(name);
      if (!collection) return [];
      collection.ordered ??= [...collection.records.values()].sort((a, b) => (a.id < b.id ? -1 : 1));
      return collection.ordered as readonly Entry<T>[];
    },
    pathsUnder: (path) => {
      const found = entry(path) ? [path] : [];
      for (const [name, { records }] of collections)
        if (name.startsWith(`${path}/`)) for (const id of records.keys()) found.push(`${name}/${id}`);
      return found;
    },
    set: (path, data) => write(path, frozenFields(data as Fields)),
    patch: (path, data) => write(path, frozenFields({ ...entry(path)?.data, ...(data as Fields) })),
    delete: (path) => write(path),
    together: (run) => {
      if (batch) return run();
      const mine: Batch = new Map();
      batch = mine;
      try {
        const result = run();
        const changes = [...mine.values()].map(({ change }) => change);
        if (changes.length) keeper?.append(changes);
        batch = undefined;
        if (changes.length) committed(changes);
        return result;
      } catch (error) {
        for (const [path, { before }] of mine) put(path, before);
        throw error;
      } finally {
        batch = undefined;
      }
    },
    replaceAll: (records) => {
      const at = now();
      const changes = Object.entries(records).map(([path, data]) => ({
        path,
        data: frozenFields(data),
        createdAt: at,
        updatedAt: at,
      }));
      keeper?.rewrite(changes);
      collections.clear();
      changes.forEach(apply);
      tell(changes, true);
    },
    onCommit: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };

  for (const change of kept) apply({ ...change, data: change.data && frozenFields(change.data) });
  return store;
}
