import { use } from 'react';

import { unsaved } from '@/api/unsaved';
import { ProfileContext } from '@/contexts/ProfileContext';

const texts = unsaved<string>('texts');

/** What a member is typing into one field. It is there again after a reload, until the field gives it up. */
export function useKeptText(field: string) {
  const memberId = use(ProfileContext).currentProfile?.id;
  return {
    read: () => (memberId && texts.get(memberId, field)) || '',
    keep(text: string) {
      if (!memberId) return;
      if (text.trim()) texts.keep(memberId, field, text);
      else texts.forget(memberId, field);
    },
    forget() {
      if (memberId) texts.forget(memberId, field);
    },
  };
}
