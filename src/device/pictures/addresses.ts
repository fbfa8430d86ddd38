import { PUBLIC_BUCKET } from '@/defines';

/** The address of a stored picture. Without a path there is no picture. */
export const pictureUrl = (path?: string | null) => (path ? `${PUBLIC_BUCKET}${path}` : undefined);

/**
 * The smaller version that lies beside a picture: `covers/sleep.jpg` has `covers/thumb-sleep.jpg`. Stored paths
 * are a folder and a file; a path without a folder has its small version beside it as well.
 */
export function thumbUrl(path?: string | null) {
  if (!path) return undefined;
  const [folder, file] = path.split('/');
  return pictureUrl(file === undefined ? `thumb-${folder}` : `${folder}/thumb-${file}`);
}

export type PictureSource = string | number | { uri?: string } | null | undefined;

/** What a picture tries, one after the other: empty places fall out, and nothing is tried twice. */
export function candidates(source: PictureSource | readonly PictureSource[]) {
  const list = Array.isArray(source) ? source : [source];
  const named = list.map((entry) => (typeof entry === 'object' && entry ? entry.uri : entry));
  return [...new Set(named)].filter((entry): entry is string | number => !!entry);
}
