/**
 * Lists in pages. A page ends at a place in the order, not at a number of entries: what is written or deleted
 * above that place neither repeats an entry nor leaves one out.
 */
export type Place = readonly (string | number)[];

export type List<T = unknown> = {
  rows: readonly T[];
  place: (row: T) => Place;
  view: (row: T) => unknown;
  limit: number;
};

/**
 * How far a live list has been read: up to a place. 'end': all of it was read, so whatever is added belongs to it too.
 */
export type Reach = Place | 'end' | undefined;

const { compare } = new Intl.Collator('en');

function comparePlaces(one: Place, other: Place) {
  for (let index = 0; index < one.length; index += 1) {
    const [a, b] = [one[index], other[index]];
    const difference = typeof a === 'number' && typeof b === 'number' ? a - b : compare(String(a), String(b));
    if (difference) return difference;
  }
  return 0;
}

export const isPlace = (value: unknown): value is Place =>
  Array.isArray(value) && value.every((part) => typeof part === 'string' || typeof part === 'number');

function inOrder<T>({ rows, place }: List<T>) {
  return rows.map((row) => ({ row, at: place(row) })).sort((one, other) => comparePlaces(one.at, other.at));
}

export function readList<T>(list: List<T>, reach: Reach, wantsMore: boolean) {
  const sorted = inOrder(list);
  const held = reach === 'end' ? sorted.length : 0;
  const reached = isPlace(reach) ? sorted.filter(({ at }) => comparePlaces(at, reach) <= 0).length : held;
  // When all the entries that were read have been deleted, the list reads on. Otherwise it would look empty.
  const grows = wantsMore || reached === 0;
  const shown = sorted.slice(0, grows ? reached + list.limit : reached);
  const hasNextPage = shown.length < sorted.length;
  const last = shown.at(-1)?.at;
  return {
    data: shown.map(({ row }) => list.view(row)),
    hasNextPage,
    reach: !hasNextPage ? ('end' as const) : grows ? last : reach,
  };
}

/** One page after a place, for lists that are not live. */
export function readPage<T>(list: List<T>, after?: Place) {
  const rest = inOrder(list).filter(({ at }) => !after || comparePlaces(at, after) > 0);
  const shown = rest.slice(0, list.limit);
  return {
    data: shown.map(({ row }) => list.view(row)),
    next: shown.length < rest.length ? shown.at(-1)?.at : undefined,
  };
}
