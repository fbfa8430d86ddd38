import { messaging } from '@/services/messaging';
import { log } from '@/utils/log';

/** Start-up is over by then, also where the device never gets to rest. */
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

  /** Answers when the call is made; a call that has to wait only joins the line. */
  async function runWhenReady(call: () => Promise<void>) {
    if (isReady) await call();
    else pending.push(call);
  }

  return { scheduleStart, runWhenReady };
}
