import { getContentGroupData } from '@/api/contentGroup';
import type { ContentGroup, ContentGroupFilters } from '@/api/contentGroup/types';
import { createStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';

export type BundleState = {
  state: 'loading' | 'ready' | 'failed';
  collections: readonly ContentGroup[];
  /** As the backend sees them; what was just pressed until it answers. */
  filters?: ContentGroupFilters;
};

/** A bundle's collections, as its filters narrow them down. `onRefused` hears that a choice could not be followed. */
export function createBundle(bundle: ContentGroup, onRefused: () => void) {
  const store = createStore<BundleState>({ state: 'loading', collections: [], filters: bundle.filters });
  let newest = 0;
  let last: BundleState | undefined;

  /** The member's last word counts: an answer to what was pressed before is passed over. */
  async function ask(filters = store.get().filters) {
    const question = ++newest;
    store.set({ state: 'loading', filters });
    const answer = await getContentGroupData.orError({ ...bundle, filters });
    if (question !== newest) return;
    if (!isProjectError(answer)) {
      last = { state: 'ready', collections: answer.list, filters: answer.filters };
      store.set(last);
    } else if (last) {
      // What was shown comes back, with the selection that it belongs to.
      store.set(last);
      onRefused();
    } else store.set({ state: 'failed' });
  }
  return { store, ask };
}
