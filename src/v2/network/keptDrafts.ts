import { keepDrafts, type KeptDraft } from 'social-kit/data/drafts';

import { unsaved } from '@/api/unsaved';
import { onMemberChange } from '@/services/auth';

const drafts = unsaved<KeptDraft>('network');
let present: string | undefined;

/** What this member was writing in the network is there again after a reload. */
export function keepDraftsOf(memberId: string) {
  if (memberId === present) return;
  present = memberId;
  keepDrafts({
    all: () => drafts.all(memberId),
    keep: (kept) => drafts.keep(memberId, kept.target, kept),
    forget: (target) => drafts.forget(memberId, target),
  });
}

onMemberChange(() => {
  present = undefined;
  keepDrafts(undefined);
});
