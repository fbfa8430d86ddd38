import { showAlert } from '@/device/dialogs';
import { pickMedia } from '@/device/pickers';
import { log } from '@/utils/log';
import type { ComposerMediaItem } from '../data/uploads';

const MOST = 10;
const words = { image: 'images', video: 'videos' } as const;

type Source = {
  kind: ComposerMediaItem['kind'];
  from: 'camera' | 'library';
  /** The most that can be chosen at once. */
  limit?: number;
};

/** Lets the member take or choose what joins `held`, up to ten in all. Gives the new ones. */
export async function attachMedia(
  { kind, from, limit = from === 'camera' ? 1 : MOST }: Source,
  held: readonly ComposerMediaItem[] = [],
) {
  const many = words[kind];
  if (held.length >= MOST) {
    showAlert(
      'Maximum upload limit reached',
      `You've reached the upload limit of ${MOST} ${many}. Any additional ${many} will not be saved.`,
    );
    return [];
  }
  const picked = await pickMedia({ kinds: [kind], from, limit }).catch((error) => {
    log('[COMPOSER]', 'Nothing could be picked', error);
    return [];
  });
  if (picked === 'denied') return [];
  // A browser also offers files of other kinds, and a phone what is attached already.
  const added = picked
    .filter((file) => file.kind === kind && !held.some(({ url }) => url === file.uri))
    .map(({ uri, name }): ComposerMediaItem => ({ kind, url: uri, fileName: name }));
  if (held.length + added.length > MOST)
    showAlert(
      `Maximum number of ${many} exceeded`,
      `Maximum number of ${many} that can be uploaded is ${MOST}. The rest ${many} will be discarded`,
    );
  return added.slice(0, MOST - held.length);
}

/** A post holds media of one kind; the first one decides. */
export function askForKind(take: (kind: ComposerMediaItem['kind']) => void) {
  showAlert('Open Camera', '', [
    { text: 'Photo', onPress: () => take('image') },
    { text: 'Video', onPress: () => take('video') },
    { text: 'Cancel', style: 'cancel' },
  ]);
}
