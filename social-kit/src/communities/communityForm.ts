import type { ComposerMediaItem } from '../data/uploads';
import type { UserSummary } from '../elements/UserItem';

export const LONGEST_NAME = 30;
export const LONGEST_DESCRIPTION = 180;

/** What the privacy of a community is called where it is chosen. */
export const PrivacyState = { private: 'private', public: 'public' } as const;
export type Privacy = keyof typeof PrivacyState;

export type CommunityForm = {
  name: string;
  description: string;
  categoryId: string;
  /** Of one that was chosen here. */
  categoryName?: string;
  privacy?: Privacy;
  /** A new cover. */
  cover?: ComposerMediaItem;
  /** Of a new community: who belongs to it from the start. */
  members: readonly UserSummary[];
};

export const emptyForm: CommunityForm = { name: '', description: '', categoryId: '', members: [] };

/** Nobody could ever come into a private community without members. */
export const isWholeCommunity = ({ name, categoryId, privacy, members }: CommunityForm) =>
  !!name.trim() && !!categoryId && !!privacy && (privacy === 'public' || members.length > 0);
