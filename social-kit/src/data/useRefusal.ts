import { SocialError } from 'social-client/SocialError';

import { useTerms } from '../configuration/terms';
import { store } from '../store/store';
import { sayRefused } from './sayRefused';

/**
 * Tells that a like, a vote or a comment was not taken. Who hasn't joined the community learns that, for trying
 * again would change nothing. `mayBeOutside` is false where the member is known to take part: something else forbids it.
 */
export function useRefusal(mayBeOutside = true) {
  const { lower } = useTerms();
  return (error: unknown, toastMessage?: string) => {
    const isOutside = mayBeOutside && error instanceof SocialError && error.kind === 'forbidden';
    if (isOutside)
      store.ui.showToastMessage({ toastMessage: `Join ${lower.community} to interact with all posts` });
    else sayRefused(toastMessage);
  };
}
