/** The addresses of pictures, which records name by their path. */
import { PUBLIC_BUCKET } from '@/defines';

export const parseImageUrlFromImagePath = (path?: string | null) =>
  path ? `${PUBLIC_BUCKET}${path}` : undefined;

/** The small version of a stored picture lies beside it, its name begun with "thumb-". */
export function parseThumbImageUrl(path?: string | null) {
  if (!path) return undefined;
  const [folder, file] = path.split('/');
  return PUBLIC_BUCKET + (file ? `${folder}/thumb-${file}` : `thumb-${folder}`);
}
