import { SocialError } from 'social-client/SocialError';

import { useTerms } from '../configuration/terms';
import { store } from '../store/store';
import { sayRefused } from './sayRefused';

/**
 * Tells the member that a like, a vote or a comment was not taken. If they haven't joined the community, the message
 * says so, because trying again wouldn't help. Pass `mayBeOutside: false` if they are known to have joined: then the
 * refusal has another reason.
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
