/*
 * Builds one holder of signed addresses on the first render and shares it below; saving addresses
 * changes that object in place and re-renders no consumer.
 */
import { useState, type PropsWithChildren } from 'react';

import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { fastStore } from '@/device/storage';
import { createSignedUrls } from './createSignedUrls';

export function SignedUrlProvider({ children }: PropsWithChildren) {
  const [signedUrls] = useState(() => createSignedUrls(fastStore('signedUrls')));
  return <SignedUrlContext value={signedUrls}>{children}</SignedUrlContext>;
}
