import { log } from '@/utils/log';

/** Calls that never fail: a client may be out of reach, blocked, or without its native side, and nobody waits for it. */
export function createSender<Client>(load: () => Promise<Client>) {
  return async (call: (client: Client) => unknown) => {
    try {
      await call(await load());
    } catch (error) {
      log('[ANALYTICS]', 'Nothing was sent', error);
    }
  };
}
