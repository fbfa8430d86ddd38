import { messaging } from '@/services/messaging';
import { log } from '@/utils/log';

/** The service starts at the latest after this time, also on a device that is busy all along. */
const LATEST_START_MS = 3000;

/** Keeps the messaging service off the start-up path: calls wait in their order until it has started. */
export function createMessagingGate() {
  let isScheduled = false;
  let isReady = false;
  let pending: (() => Promise<void>)[] = [];

  async function start() {
    await messaging.start().catch((error) => log('[CIO] initialize error:', error));
    isReady = true;
    const calls = pending;
    pending = [];
    for (const call of calls)
      call().catch((error) => log('[CUSTOMER-IO] Error replaying queued call:', error));
  }

  function scheduleStart() {
    if (isScheduled) return;
    isScheduled = true;
    let hasBegun = false;
    const begin = () => {
      if (!hasBegun) void start();
      hasBegun = true;
    };
    globalThis.requestIdleCallback?.(begin);
    setTimeout(begin, LATEST_START_MS);
  }

  /** Resolves when the call was made. A call that has to wait is only put in line, and nobody waits for it. */
  async function runWhenReady(call: () => Promise<void>) {
    if (isReady) await call();
    else pending.push(call);
  }

  return { scheduleStart, runWhenReady };
}
