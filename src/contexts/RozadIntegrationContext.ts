import { createContext } from 'react';

import { nothing } from './defaults';

/** The member's session with the social cloud. None of the three flags: it is still being opened. */
export type RozadIntegrationContextValue = {
  /** Social content may be shown: there is a session, or nobody waits for it any longer. */
  isRozadInitialized: boolean;
  isRozadSessionEstablished: boolean;
  /** No session can be had now: screens say so and offer to try again. */
  isRozadUnavailable: boolean;
  retryRozadConnection: () => void;
};

export const rozadIntegrationDefaults: RozadIntegrationContextValue = {
  isRozadInitialized: false,
  isRozadSessionEstablished: false,
  isRozadUnavailable: false,
  retryRozadConnection: nothing,
};

export const RozadIntegrationContext = createContext(rozadIntegrationDefaults);
