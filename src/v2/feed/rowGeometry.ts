export type Row = { y: number; height: number };

export type RowGeometry = {
  /** The rows from the first one on, as far as all of them are measured. */
  rows: Row[];
  /** Where the list comes to rest. */
  offsets: number[];
};

/** Places the rows of a list one under the other. Rows that were never drawn count as high as the average. */
export function rowGeometry(
  keys: readonly string[],
  heights: ReadonlyMap<string, number>,
  headerHeight = 0,
): RowGeometry {
  const rows: Row[] = [];
  let y = headerHeight;
  for (const key of keys) {
    const height = heights.get(key);
    if (!height) break;
    rows.push({ y, height });
    y += height;
  }
  if (!rows.length) return { rows, offsets: [] };

  const offsets = rows.map((row) => row.y);
  const average = (y - headerHeight) / rows.length;
  for (const key of keys.slice(rows.length)) {
    offsets.push(y);
    y += heights.get(key) || average;
  }
  // After the last row: where the end of the feed begins.
  if (rows.length === keys.length) offsets.push(y);
  return { rows, offsets };
}

/** The row that stands at the top of the list. */
export const rowAt = (rows: readonly Row[], offset: number) =>
  rows.findIndex(({ y, height }) => offset >= y - 1 && offset < y + height - 1);

export const lastRowAbove = (rows: readonly Row[], offset: number) =>
  rows.findLastIndex(({ y }) => y < offset);

export const isPast = (row: Row | undefined, offset: number) => !!row && offset > row.y + row.height;

/** So much of a video must be in view for it to play. */
const IN_VIEW = 0.65;

export type VideosInView = { focused?: number; preloaded: number[] };

/** Which of the video rows plays: the one nearest to the middle. Those not far away are made ready. */
export function videosInView(
  positions: readonly number[],
  rows: readonly Row[],
  offset: number,
  windowHeight: number,
): VideosInView {
  let focused: number | undefined;
  let nearest = Infinity;
  const preloaded = positions.filter((position, index) => {
    const row = rows[position];
    if (!row) return index === 0;
    const bottom = row.y + row.height;
    const visible = Math.min(bottom, offset + windowHeight) - Math.max(row.y, offset);
    const distance = Math.abs(row.y + row.height / 2 - (offset + windowHeight / 2));
    if (visible >= row.height * IN_VIEW && distance < nearest) {
      nearest = distance;
      focused = position;
    }
    return row.y < offset + 3 * windowHeight && bottom > offset - windowHeight;
  });
  return { focused, preloaded };
}
