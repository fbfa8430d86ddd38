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

const nothing: readonly ComposerMediaItem[] = [];

/** Lets the member take or choose what joins the media that `readHeld` gives, up to ten in all. Gives the new ones. */
export async function attachMedia(
  { kind, from, limit = from === 'camera' ? 1 : MOST }: Source,
  readHeld = () => nothing,
) {
  const many = words[kind];
  if (readHeld().length >= MOST) {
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
  const held = readHeld();
  // Browsers also offer files of other kinds, and phones offer again what is attached already.
  const added = picked
    .filter((file) => file.kind === kind && !held.some(({ url }) => url === file.uri))
    .map(({ uri, name, prepare }): ComposerMediaItem => ({ kind, url: uri, fileName: name, prepare }));
  if (held.length + added.length > MOST)
    showAlert(
      `Maximum number of ${many} exceeded`,
      `Maximum number of ${many} that can be uploaded is ${MOST}. The rest ${many} will be discarded`,
    );
  return added.slice(0, MOST - held.length);
}

/** One picture, ready to be shown and sent. Nothing when the member leaves, or when it can't be read. */
export async function attachPicture(from: Source['from']): Promise<ComposerMediaItem | undefined> {
  const [picked] = await attachMedia({ kind: 'image', from, limit: 1 });
  const url = await picked?.prepare?.().catch(() => undefined);
  return url ? { ...picked, url, prepare: undefined } : undefined;
}

/** The camera takes either pictures or videos, because a post holds media of one kind. */
export function askForKind(take: (kind: ComposerMediaItem['kind']) => void) {
  showAlert('Open Camera', '', [
    { text: 'Photo', onPress: () => take('image') },
    { text: 'Video', onPress: () => take('video') },
    { text: 'Cancel', style: 'cancel' },
  ]);
}
