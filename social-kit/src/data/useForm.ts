import { useState } from 'react';

import { useDraft } from './drafts';

/**
 * A draft whose page stays open until the cloud has it. While it is being sent, the page shows it and takes no changes.
 */
export function useForm<T extends object>(target: string, empty: T) {
  const { draft, change, send, discard } = useDraft(target, empty);
  const [sent, setSent] = useState<T>();
  return {
    draft: sent ?? draft,
    isSending: !!sent,
    change: (...args: Parameters<typeof change>) => {
      if (!sent) change(...args);
    },
    /** Resolves to nothing, after `onFailure`, when the cloud refuses. */
    send: async <Answer>(write: Parameters<typeof send<Answer>>[0], onFailure: (error: unknown) => void) => {
      setSent(draft);
      try {
        return await send(write);
      } catch (error) {
        setSent(undefined);
        onFailure(error);
        return undefined;
      }
    },
    discard,
  };
}
