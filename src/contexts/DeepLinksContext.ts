import { createContext } from 'react';

import type { Profile } from '@/api/profile/types';
import { later, nothing } from './defaults';

/** What a link asks for. It waits until a member's home is shown. */
export type DeeplinkAction =
  | { type: 'campaign'; campaignName: string }
  | { type: 'openContent'; contentGroupId: string }
  | { type: 'openSurvey' }
  | { type: 'openLink'; link: string };

/** An expert to show, by the name in a link or by id; `mediaId` names the short or lesson to begin with. */
export type ExpertMediaRequest = (
  { slug: string; authorId?: undefined } | { authorId: string; slug?: undefined }
) & {
  mediaId?: string;
  /** What to do instead when there is no such expert. */
  onNoMatch?: () => void;
};

export type DeepLinksContextValue = {
  deeplinkActions: DeeplinkAction[];
  pendingExpertMedia?: ExpertMediaRequest;
  /** The shell takes the request, then clears it. */
  clearPendingExpertMedia: () => void;
  /** True while the redesigned shell is there to show experts; it sets and clears the flag. */
  v2ShellActiveRef: { current: boolean };
  /** Call it through `useDeeplinkActions`. */
  checkAndRunDeeplinkActions: (profile: Profile) => Promise<void>;
};

export const deepLinksDefaults: DeepLinksContextValue = {
  deeplinkActions: [],
  pendingExpertMedia: undefined,
  clearPendingExpertMedia: nothing,
  v2ShellActiveRef: { current: false },
  checkAndRunDeeplinkActions: later,
};

export const DeepLinksContext = createContext(deepLinksDefaults);
