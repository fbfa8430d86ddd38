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
  let isAsking = false;
  let last: BundleState | undefined;

  /** One question at a time: a press before the answer is there changes nothing. */
  async function ask(filters = store.get().filters) {
    if (isAsking) return;
    isAsking = true;
    store.set({ state: 'loading', filters });
    const answer = await getContentGroupData.orError({ ...bundle, filters });
    isAsking = false;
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
