import { Keyboard } from 'react-native';
import type { Post } from 'social-client/types';

import { isBlockedWord } from '../data/blockedWord';
import { readDraft, type Draft } from '../data/drafts';
import { useAreUploaded, type ComposerMediaItem } from '../data/uploads';
import { useForm } from '../data/useForm';
import { store } from '../store/store';
import type { Mentioned } from '../text/mentionSpans';

export const LONGEST_TITLE = 200;
const LONGEST_TEXT = 50_000;

export type PostFields = Mentioned & { title: string };
type PostDraft = PostFields & {
  added: readonly ComposerMediaItem[];
  /** Addresses of media that an edited post is to lose. */
  removed: readonly string[];
};

const nothing: PostFields = { title: '', text: '', mentions: [] };

export function isWhole({ title, text }: PostFields, mediaCount: number, needsTitle: boolean) {
  const titleLength = title.trim().length;
  const textLength = text.trim().length;
  return (
    (titleLength > 0 || !needsTitle) &&
    titleLength <= LONGEST_TITLE &&
    textLength <= LONGEST_TEXT &&
    (textLength > 0 || mediaCount > 0)
  );
}

type Start = {
  /** The name under which the draft is kept. */
  target: string;
  /** What an edited post holds. Only new ones, and those that had one, need a title. */
  stored?: PostFields;
  storedMedia?: readonly ComposerMediaItem[];
};

/** Hides "Posting...", unless another message has taken its place. */
function hideProgress() {
  if (store.ui.get().isLoadingToast) store.ui.hideToastMessage();
}

/** What a post is written or changed with. Nothing of it is given up before the cloud has the post. */
export function usePostForm({ target, stored: edited, storedMedia = [] }: Start) {
  const stored = edited ?? nothing;
  const empty: PostDraft = { ...stored, added: [], removed: [] };
  const { draft, change, discard, ...form } = useForm(target, empty);
  const { title, text, mentions, removed } = draft;
  const mediaOf = (post: PostDraft) => [
    ...storedMedia.filter(({ url }) => !post.removed.includes(url)),
    ...post.added,
  ];
  const media = mediaOf(draft);
  const areUploaded = useAreUploaded(media);

  /** Gives the post, or nothing when the cloud didn't take it. */
  function send(write: (draft: Draft<PostDraft>) => Promise<Post>, onFailure: () => void) {
    Keyboard.dismiss();
    store.ui.showToastMessage({ toastMessage: 'Posting...', isLoadingToast: true });
    return form.send(
      (post) => write(post).finally(hideProgress),
      (error) => {
        if (!isBlockedWord(error)) onFailure();
      },
    );
  }

  return {
    title,
    body: { text, mentions },
    media,
    hasRemoved: removed.length > 0,
    isChanged: title !== stored.title || text !== stored.text || !!removed.length,
    isWhole: areUploaded && isWhole(draft, media.length, !edited || !!edited.title),
    isSending: form.isSending,
    setTitle: (value: Mentioned) => change({ title: value.text }),
    setBody: (value: Mentioned) => change({ text: value.text, mentions: value.mentions }),
    /** Read from the draft, not from the last drawing: pictures come and go while others are being uploaded. */
    readMedia: () => mediaOf(readDraft<PostDraft>(target) ?? empty),
    add: (items: readonly ComposerMediaItem[]) => change(({ added }) => ({ added: [...added, ...items] })),
    remove: ({ url, fileId }: ComposerMediaItem) =>
      change((post) =>
        fileId
          ? { removed: [...post.removed, url] }
          : { added: post.added.filter((item) => item.url !== url) },
      ),
    send,
    discard,
  };
}

export type PostForm = ReturnType<typeof usePostForm>;
