import { use, useSyncExternalStore } from 'react';

import { unsaved } from '@/api/unsaved';
import { ProfileContext } from '@/contexts/ProfileContext';

/** `before` is what the text is to replace. */
const texts = unsaved<{ text: string; before: string }>('texts');

/** What a member is typing, by field. It is there again after a reload, until somebody takes it. */
export function useKeptTexts() {
  const memberId = use(ProfileContext).currentProfile?.id;
  return {
    /** Nothing as well when `before` was replaced elsewhere meanwhile: that is newer. */
    read(field: string, before = '') {
      const kept = memberId ? texts.get(memberId, field) : undefined;
      return kept?.before === before ? kept.text : undefined;
    },
    keep(field: string, text: string, before = '') {
      if (!memberId) return;
      if (text.trim() && text !== before) texts.keep(memberId, field, { text, before });
      else texts.forget(memberId, field);
    },
    /** What was typed since stays. */
    taken(field: string, text: string) {
      if (memberId && texts.get(memberId, field)?.text.trim() === text) texts.forget(memberId, field);
    },
  };
}

/** One of them as it is now: the same words may stand in several fields. */
export function useKeptText(field: string) {
  const { read } = useKeptTexts();
  return useSyncExternalStore(texts.subscribe, () => read(field) ?? '');
}
