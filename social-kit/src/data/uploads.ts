import { videoStill } from '@/device/video/still';
import { createStore, useStore } from '@/utils/createStore';
import { MEMBER_CHANGED } from '../store/memberChange';
import { store } from '../store/store';
import { uploadImageFile, uploadVideoFile } from './files';

/** A picture or a video of a post that is being written. */
export type ComposerMediaItem = {
  kind: 'image' | 'video';
  /** Where it can be shown from; tells items apart. */
  url: string;
  fileName: string;
  /** The file's id, for one that the cloud had before. */
  fileId?: string;
  /** Of a video. */
  thumbNail?: string | number;
  /**
   * For a picked file: makes what may be sent of it (a picture without the place where it was taken), and gives its
   * address.
   */
  prepare?: () => Promise<string>;
};

type Upload = {
  percent: number;
  fileId?: string;
  hasFailed?: boolean;
  /** Of a video: a picture from its beginning. */
  still?: string;
};

/** By the files' addresses. They go on while the member looks at another page. */
const uploads = createStore<Record<string, Upload | undefined>>({});

MEMBER_CHANGED.listen(() =>
  uploads.set((all) => Object.fromEntries(Object.keys(all).map((url) => [url, undefined]))),
);

const tell = (url: string, change: Partial<Upload>) =>
  uploads.set((all) => ({ [url]: { percent: 0, ...all[url], ...change } }));

/** Sends a picked file to the cloud. After a failure it can be called again. False for a file that can't be read. */
export async function upload({ kind, url, fileName, prepare }: ComposerMediaItem) {
  const known = uploads.get()[url];
  if (known && !known.hasFailed) return true;
  tell(url, { percent: 0, hasFailed: false });
  const uri = prepare ? await prepare().catch(() => undefined) : url;
  if (!uri) {
    forgetUpload(url);
    return false;
  }
  const still = kind === 'video' ? await videoStill(uri) : undefined;
  // Meanwhile the member may have taken it out again, or have signed out.
  if (!uploads.get()[url]) return true;
  tell(url, { still });
  const send = kind === 'image' ? uploadImageFile : uploadVideoFile;
  try {
    const [file] = await send({ uri, name: fileName, still }, (percent) => tell(url, { percent }));
    tell(url, { fileId: file.fileId });
  } catch {
    tell(url, { hasFailed: true });
    store.ui.showToastMessage({ toastMessage: 'Failed to upload file' });
  }
  return true;
}

export const forgetUpload = (url: string) => uploads.set({ [url]: undefined });

const fileIdIn = (all: Record<string, Upload | undefined>, { url, fileId }: ComposerMediaItem) =>
  fileId ?? all[url]?.fileId;

/** The ids of the files, in the items' order. Undefined until all of them are in the cloud. */
export function fileIdsOf(items: readonly ComposerMediaItem[]) {
  const ids = items.map((item) => fileIdIn(uploads.get(), item));
  return ids.every((id) => id !== undefined) ? ids : undefined;
}

export const useAreUploaded = (items: readonly ComposerMediaItem[]) =>
  useStore(uploads, (all) => items.every((item) => fileIdIn(all, item)));

/** How far it is. Nothing is under way without an item. */
export function useUpload(item?: ComposerMediaItem) {
  const upload = useStore(uploads, (all) => (item ? all[item.url] : undefined));
  const fileId = item?.fileId ?? upload?.fileId;
  const hasFailed = !!upload?.hasFailed;
  const isLoading = !!item && !fileId && !hasFailed;
  return { fileId, percent: upload?.percent ?? 0, hasFailed, isLoading, still: upload?.still };
}
