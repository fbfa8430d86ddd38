import { createContext } from 'react';

import type { MediaPathReceiver, SignedUrl, SignedUrlReceiver } from '@/api/signedUrls/types';
import { later, nothing } from './defaults';

export type SignedUrlContextValue = {
  saveSignedUrls: SignedUrlReceiver;
  /** Asks the backend only for lessons whose addresses are missing or too old. */
  fetchAndUpdateSignedUrls: MediaPathReceiver;
  getSignedUrlsObjectForId: (lessonId: string) => Pick<SignedUrl, 'audioUrl' | 'videoUrl'> | undefined;
};

export const signedUrlDefaults: SignedUrlContextValue = {
  saveSignedUrls: nothing,
  fetchAndUpdateSignedUrls: later,
  getSignedUrlsObjectForId: nothing,
};

export const SignedUrlContext = createContext(signedUrlDefaults);
