// Addresses of stored pictures are made by `parseImageUrlFromImagePath` and `parseThumbImageUrl`.

export type PictureSource = string | number | { uri?: string } | null | undefined;

/** What a picture tries, one after the other: empty places fall out, and nothing is tried twice. */
export function candidates(source: PictureSource | readonly PictureSource[]) {
  const list = Array.isArray(source) ? source : [source];
  const named = list.map((entry) => (typeof entry === 'object' && entry ? entry.uri : entry));
  return [...new Set(named)].filter((entry): entry is string | number => !!entry);
}
