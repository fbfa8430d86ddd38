import { withLimit } from '@/services/failure';
import { LoginError } from './types';

const LIMIT_MS = 15_000;

/** Loads a provider's script in the browser. `find` gives the object that the script makes, once it is there. */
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
      // The script could not be loaded, or another answer came in its place, such as a network's login page.
    }
    coming = undefined;
    script.remove();
    throw new LoginError('noAnswer', `${address} could not be loaded`);
  }

  const load = () => (coming ??= ask());
  /** Loads the script before it is needed. If that fails, `load` tries again. */
  const prepare = () => void load().catch(() => {});

  return {
    find,
    prepare,
    load: () =>
      load().catch((error) => {
        // Tries again at once: the script may be here when the member presses once more.
        prepare();
        throw error;
      }),
  };
}
