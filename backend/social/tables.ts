/** Typed access to the social records of the one store. */
import type { Entry, Fields, Store } from '../store';

export type Row<T> = T & { id: string };

export type Table<T> = {
  /** Ids come from outside: whatever cannot be one finds nothing. */
  get: (id: unknown) => Row<T> | undefined;
  all: () => readonly Row<T>[];
  /** The records whose field has this value. */
  by: <K extends keyof T>(field: K, value: T[K]) => readonly Row<T>[];
  set: (id: string, record: T) => void;
  patch: (id: string, part: Partial<T>) => void;
  delete: (id: string) => void;
};

export function createTable<T extends object>(store: Store, collection: string): Table<T> {
  // The store gives the same list until something in the collection changes: only then are the rows made again.
  let seen: readonly Entry<T>[] | undefined;
  let rows: readonly Row<T>[] = [];
  let groups = new Map<keyof T, Map<unknown, Row<T>[]>>();

  function all() {
    const entries = store.list<T>(collection);
    if (entries !== seen) {
      seen = entries;
      rows = entries.map(({ id, data }) => ({ ...data, id }));
      groups = new Map();
    }
    return rows;
  }

  return {
    all,
    get: (id) => {
      if (typeof id !== 'string' || !id || id.includes('/')) return undefined;
      const data = store.get<T>(`${collection}/${id}`);
      return data && { ...data, id };
    },
    by: (field, value) => {
      const present = all();
      let group = groups.get(field);
      if (!group) {
        group = new Map();
        for (const row of present) {
          const same = group.get(row[field]);
          if (same) same.push(row);
          else group.set(row[field], [row]);
        }
        groups.set(field, group);
      }
      return group.get(value) ?? [];
    },
    set: (id, record) => store.set(`${collection}/${id}`, record as Fields),
    patch: (id, part) => store.patch(`${collection}/${id}`, part as Partial<Fields>),
    delete: (id) => store.delete(`${collection}/${id}`),
  };
}

/** The id of a record that ties things together. Reaction names are free text, so every part is encoded. */
export const joined = (...parts: string[]) => parts.map(encodeURIComponent).join(':');

export function deleteBy<T, K extends keyof T>(table: Table<T>, field: K, value: T[K]) {
  for (const { id } of table.by(field, value)) table.delete(id);
}
