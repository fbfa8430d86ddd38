import { SocialError } from 'social-client/SocialError';

import { useTerms } from '../configuration/terms';
import { store } from '../store/store';
import { sayRefused } from './sayRefused';

/**
 * Tells that a like, a vote or a comment was not taken. Who hasn't joined the community learns that, for trying
 * again would change nothing.
 */
export function useRefusal() {
  const { lower } = useTerms();
  return (error: unknown, toastMessage?: string) => {
    const isOutside = error instanceof SocialError && error.kind === 'forbidden';
    if (isOutside)
      store.ui.showToastMessage({ toastMessage: `Join ${lower.community} to interact with all posts` });
    else sayRefused(toastMessage);
  };
}
