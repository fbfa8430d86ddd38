import { withLimit } from '@/services/failure';
import { LoginError } from './types';

const LIMIT_MS = 15_000;

/** A provider's own script in the browser. `find` gives what it brings, once it is there. */
export function providerScript<Api>(address: string, find: () => Api | undefined) {
  let coming: Promise<Api> | undefined;

  async function ask() {
    const script = document.createElement('script');
    const loaded = new Promise((resolve, reject) => {
      script.onload = resolve;
      script.onerror = reject;
    });
    script.src = address;
    document.head.append(script);
    try {
      await withLimit(LIMIT_MS, loaded);
      const api = find();
      if (api) return api;
    } catch {
      // Nothing came. Something else than the script may come, too.
    }
    coming = undefined;
    script.remove();
    throw new LoginError('noAnswer', `${address} could not be loaded`);
  }

  const load = () => (coming ??= ask());
  /** Before it is needed: what doesn't come now is asked for again. */
  const prepare = () => void load().catch(() => {});

  return {
    find,
    prepare,
    load: () =>
      load().catch((error) => {
        // The next press may find it here, while this one's failure is still being read.
        prepare();
        throw error;
      }),
  };
}
