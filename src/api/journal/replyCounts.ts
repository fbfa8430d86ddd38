import { createStore, useStore } from '@/utils/createStore';

type Counted = { key: string; replyCount?: number };

const store = createStore<Record<string, number | undefined>>({});

/** How many members answered a question, as last heard of it: every screen shows the same number. */
export const replyCounts = {
  hear: (questions: readonly Counted[]) =>
    store.set(
      Object.fromEntries(
        questions.flatMap(({ key, replyCount }) => (replyCount === undefined ? [] : [[key, replyCount]])),
      ),
    ),
  useCount: (key: string) => useStore(store, (counts) => counts[key]),
};
