import { useState } from 'react';

import { log } from '@/utils/log';

/**
 * A write behind a button. `isBusy` blocks the button while it is on its way. `run` resolves to whether the cloud has
 * done it.
 */
export function useAction() {
  const [isBusy, setBusy] = useState(false);
  async function run(write: () => Promise<unknown>) {
    setBusy(true);
    let hasDone = true;
    try {
      await write();
    } catch (error) {
      log('[SOCIAL]', 'Refused:', error);
      hasDone = false;
    }
    setBusy(false);
    return hasDone;
  }
  return { isBusy, run };
}
