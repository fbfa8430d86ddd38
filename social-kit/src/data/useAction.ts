import { useState } from 'react';

import { log } from '@/utils/log';
import { sayRefused } from './sayRefused';

/**
 * A write behind a button. `isBusy` blocks the button while it is on its way. `run` resolves to whether the cloud has
 * done it; `runAloud` also tells the member when it hasn't.
 */
export function useAction() {
  const [isBusy, setBusy] = useState(false);
  async function run(write: () => Promise<unknown>, onRefused?: (error: unknown) => void) {
    setBusy(true);
    let hasDone = true;
    try {
      await write();
    } catch (error) {
      log('[SOCIAL]', 'Refused:', error);
      hasDone = false;
      onRefused?.(error);
    }
    setBusy(false);
    return hasDone;
  }
  const runAloud = (write: () => Promise<unknown>) => run(write, () => sayRefused());
  return { isBusy, run, runAloud };
}
