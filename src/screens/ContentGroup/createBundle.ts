import { getContentGroupData } from '@/api/contentGroup';
import type { ContentGroup, ContentGroupFilters } from '@/api/contentGroup/types';
import { createStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';

export type BundleState = {
  state: 'loading' | 'ready' | 'failed';
  collections: readonly ContentGroup[];
  /** What the backend says of the filters. After a press it is the member's choice, until the backend answers. */
  filters?: ContentGroupFilters;
};

/**
 * A bundle's collections, as its filters narrow them down. `onRefused` is called when the collections for a choice
 * could not be read.
 */
export function createBundle(bundle: ContentGroup, onRefused: () => void) {
  const store = createStore<BundleState>({ state: 'loading', collections: [], filters: bundle.filters });
  let newest = 0;
  let last: BundleState | undefined;

  /** Asks for the collections. Only the answer to the latest press counts: earlier ones are dropped. */
  async function ask(filters = store.get().filters) {
    const question = ++newest;
    store.set({ state: 'loading', filters });
    const answer = await getContentGroupData.orError({ ...bundle, filters });
    if (question !== newest) return;
    if (!isProjectError(answer)) {
      last = { state: 'ready', collections: answer.list, filters: answer.filters };
      store.set(last);
    } else if (last) {
      // Shows the former collections again, with the filters that they belong to.
      store.set(last);
      onRefused();
    } else store.set({ state: 'failed' });
  }
  return { store, ask };
}
