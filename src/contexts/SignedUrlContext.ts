import { createContext } from 'react';
import type { SignedUrl, SignedUrlReceiver, StreamPaths } from '@/api/signedUrls/types';
import { later, nothing } from '@/contexts/defaults';

export type SignedUrlContextValue = {
  saveSignedUrls: SignedUrlReceiver;
  fetchAndUpdateSignedUrls: (items: StreamPaths[]) => Promise<void>;
  getSignedUrlsObjectForId: (lessonId: string) => SignedUrl | undefined;
};

export const signedUrlDefaults: SignedUrlContextValue = {
  saveSignedUrls: later,
  fetchAndUpdateSignedUrls: later,
  getSignedUrlsObjectForId: nothing,
};

export const SignedUrlContext = createContext(signedUrlDefaults);
