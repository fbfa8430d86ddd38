import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { Post } from 'social-client/types';

import { isBlockedWord } from '../data/blockedWord';
import { useDraft } from '../data/drafts';
import { useAreUploaded, type ComposerMediaItem } from '../data/uploads';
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
  /** The form's draft is kept by it. */
  target: string;
  /** What an edited post holds. Only new ones, and those that had one, need a title. */
  stored?: PostFields;
  storedMedia?: readonly ComposerMediaItem[];
};

/** What a post is written or changed with. Nothing of it is given up before the cloud has the post. */
export function usePostForm({ target, stored: edited, storedMedia = [] }: Start) {
  const stored = edited ?? nothing;
  const kept = useDraft<PostDraft>(target, { ...stored, added: [], removed: [] });
  /** The words on their way. They stay in sight until the page has closed. */
  const [sent, setSent] = useState<PostDraft>();
  const draft = sent ?? kept.draft;
  const { title, text, mentions, added, removed } = draft;
  const media = [...storedMedia.filter(({ url }) => !removed.includes(url)), ...added];
  const areUploaded = useAreUploaded(media);

  /** Gives the post, or nothing when the cloud didn't take it. */
  async function send(write: () => Promise<Post>, onFailure: () => void) {
    Keyboard.dismiss();
    setSent(draft);
    store.ui.showToastMessage({ toastMessage: 'Posting...', isLoadingToast: true });
    try {
      const post = await write();
      kept.discard();
      store.ui.hideToastMessage();
      return post;
    } catch (error) {
      setSent(undefined);
      store.ui.hideToastMessage();
      if (!isBlockedWord(error)) onFailure();
      return undefined;
    }
  }

  return {
    title,
    body: { text, mentions },
    media,
    hasRemoved: removed.length > 0,
    isChanged: title !== stored.title || text !== stored.text || !!removed.length,
    isWhole: areUploaded && isWhole(draft, media.length, !edited || !!edited.title),
    isSending: !!sent,
    sentId: kept.sentId,
    setTitle: (value: Mentioned) => kept.change({ title: value.text }),
    setBody: (value: Mentioned) => kept.change({ text: value.text, mentions: value.mentions }),
    add: (items: readonly ComposerMediaItem[]) => kept.change({ added: [...added, ...items] }),
    remove: ({ url }: ComposerMediaItem) =>
      kept.change(
        added.some((item) => item.url === url)
          ? { added: added.filter((item) => item.url !== url) }
          : { removed: [...removed, url] },
      ),
    send,
    discard: kept.discard,
  };
}

export type PostForm = ReturnType<typeof usePostForm>;
