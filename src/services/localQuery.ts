/*
 * Answers queries from documents on the device. `runQuery` filters with `matches`, which checks
 * the ids and each condition, then sorts and cuts to the limit. Conditions and sorting read fields
 * by dotted path and share `compare`, so ranges and order agree.
 */
import { toPlain, type Plain, type PlainFields } from './fieldValues';

export type Condition = [field: string, is: '==' | '<=' | 'in' | 'array-contains', value: unknown];

export type Query = {
  where?: Condition[];
  /** Only documents with these ids: at most 10. */
  ids?: readonly string[];
  /** Otherwise by id. */
  orderBy?: [field: string, direction?: 'asc' | 'desc'];
  limit?: number;
};

export type PlainDocument = { id: string; data: PlainFields };

const valueAt = (data: PlainFields, path: string) =>
  path
    .split('.')
    .reduce<Plain | undefined>((value, name) => (value as PlainFields | undefined)?.[name], data);

/** Also compares timestamps, `{'@time': [seconds, nanoseconds]}`: lists and records are compared value by value. */
function compare(one: Plain | undefined, other: Plain | undefined): number {
  if (typeof one === 'object' && typeof other === 'object' && one && other) {
    // Flattening opens the pair inside a timestamp: [5, 0] and [5, 3] agree in seconds, so the
    // nanoseconds decide.
    const [a, b] = [one, other].map((value) => (Array.isArray(value) ? value : Object.values(value)).flat());
    for (let index = 0; index < Math.min(a.length, b.length); index += 1) {
      const order = compare(a[index] as Plain, b[index] as Plain);
      if (order) return order;
    }
    return a.length - b.length;
  }
  return one === other ? 0 : (one as never) < (other as never) ? -1 : 1;
}

/**
 * A missing field equals nothing, not even null.
 */
const same = (one: Plain | undefined, other: Plain) =>
  one !== undefined && JSON.stringify(one) === JSON.stringify(other);

function meets(data: PlainFields, [field, is, wanted]: Condition) {
  const value = valueAt(data, field);
  const against = toPlain(wanted);
  switch (is) {
    case '==':
      return same(value, against);
    case '<=':
      // Values of different types never meet this. Null is excluded by itself, because its
      // `typeof` is 'object' like that of a timestamp.
      return typeof value === typeof against && value !== null && compare(value, against) <= 0;
    case 'in':
      return (against as Plain[]).some((each) => same(value, each));
    case 'array-contains':
      return Array.isArray(value) && value.some((each) => same(each, against));
  }
}

/**
 * An empty list of ids matches nothing, while leaving it out matches every id.
 */
export const matches = ({ where = [], ids }: Query, { id, data }: PlainDocument) =>
  (!ids || ids.includes(id)) && where.every((condition) => meets(data, condition));

/** Answers a query from documents on the device, as the database would. */
export function runQuery(query: Query, documents: readonly PlainDocument[]): PlainDocument[] {
  const [field, direction] = query.orderBy ?? [];
  // Documents without the field to sort by are left out. Filtering also makes a new array, so
  // sorting leaves the caller's order alone.
  const found = documents.filter(
    (each) => matches(query, each) && (!field || valueAt(each.data, field) !== undefined),
  );
  found.sort((one, other) => {
    const order = field ? compare(valueAt(one.data, field), valueAt(other.data, field)) : 0;
    // Equal values are ordered by id, and 'desc' turns that order round too.
    return (order || compare(one.id, other.id)) * (direction === 'desc' ? -1 : 1);
  });
  return query.limit ? found.slice(0, query.limit) : found;
}
