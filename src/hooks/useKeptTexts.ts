import { use, useSyncExternalStore } from 'react';

import { unsaved } from '@/api/unsaved';
import { ProfileContext } from '@/contexts/ProfileContext';

/** `before` is the stored text that this one is to replace. */
const texts = unsaved<{ text: string; before: string }>('texts');

/** For a text that was handed over and then refused. What was typed since then takes its place. */
export const giveBackText = (memberId: string, field: string, text: string, before = '') =>
  texts.keep(memberId, field, { text: texts.get(memberId, field)?.text ?? text, before });

/** What a member is typing, by field. It is there again after a reload, until somebody takes it. */
export function useKeptTexts() {
  const memberId = use(ProfileContext).currentProfile?.id;
  return {
    /** Also nothing when `before` isn't stored any more: then another device has written something newer. */
    read(field: string, before = '') {
      const kept = memberId ? texts.get(memberId, field) : undefined;
      return kept?.before === before ? kept.text : undefined;
    },
    keep(field: string, text: string, before = '') {
      if (!memberId) return;
      if (text.trim() && text !== before) texts.keep(memberId, field, { text, before });
      else texts.forget(memberId, field);
    },
    giveBack(field: string, text: string, before?: string) {
      if (memberId) giveBackText(memberId, field, text, before);
    },
    /** Call it once the text is stored, or waits in the queue of writes. What was typed since then stays. */
    taken(field: string, text: string) {
      if (memberId && texts.get(memberId, field)?.text.trim() === text) texts.forget(memberId, field);
    },
  };
}

/** The kept text of one field, always up to date: several inputs may share it. */
export function useKeptText(field: string) {
  const { read } = useKeptTexts();
  return useSyncExternalStore(texts.subscribe, () => read(field) ?? '');
}
