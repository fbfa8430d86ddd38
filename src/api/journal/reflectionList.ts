import { getReflectionList } from '@/api/journal';
import { createStore } from '@/utils/createStore';
import { getStartOfToday } from '@/utils/dateFormat';
import { isProjectError, type ProjectError } from '@/utils/errors';
import type { ReflectionListItem } from './types';

type Held = {
  memberId?: string;
  /** Midnight of the day on which the list was asked for; absent until there is one. */
  dayKey?: number;
  items: ReflectionListItem[];
};

/** The reflections offered beyond the day's own: read once a day, and the same on every screen. */
function createReflectionList() {
  const store = createStore<Held>({ items: [] });
  let loading: { memberId: string; work: Promise<ProjectError | undefined> } | undefined;
  /** What changed while the list was on its way: the answer may not know of it. */
  let changes: [key: string, patch: Partial<ReflectionListItem>][] = [];

  const withChange = (
    items: readonly ReflectionListItem[],
    [key, patch]: [key: string, patch: Partial<ReflectionListItem>],
  ) => items.map((item) => (item.key === key ? { ...item, ...patch } : item));

  async function read(memberId: string): Promise<ProjectError | undefined> {
    const dayKey = getStartOfToday();
    changes = [];
    const items = await getReflectionList.orError();
    if (store.get().memberId !== memberId) return undefined;
    if (isProjectError(items)) return items;
    // An empty answer takes nothing away, and the next screen asks again.
    if (items.length || !store.get().items.length)
      store.set({ dayKey, items: changes.reduce(withChange, items) });
    return undefined;
  }

  return {
    store,
    /** Called by each screen that opens. They share one answer. */
    async load(memberId: string) {
      if (store.get().memberId !== memberId) store.set({ memberId, dayKey: undefined, items: [] });
      if (loading?.memberId === memberId) return loading.work;
      if (store.get().dayKey === getStartOfToday()) return undefined;
      const started = {
        memberId,
        work: read(memberId).finally(() => {
          if (loading === started) loading = undefined;
        }),
      };
      loading = started;
      return started.work;
    },
    updateItem(key: string, patch: Partial<ReflectionListItem>) {
      changes.push([key, patch]);
      store.set(({ items }) => ({ items: withChange(items, [key, patch]) }));
    },
  };
}

export const reflectionList = createReflectionList();

/** What a reflection card is drawn from. */
export const reflectionListItemToReal = ({
  key,
  text,
  presentationText,
  extraData,
  savedAnswer,
  replyCount,
}: ReflectionListItem) => ({
  key,
  quote: extraData?.quoteText,
  quoteAuthor: extraData?.quoteAuthor,
  prompt: presentationText ?? text,
  savedAnswer: savedAnswer ?? undefined,
  replyCount,
});
