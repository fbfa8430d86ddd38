import type { Lesson } from '@/api/lessons/types';
import { createStore, useStore } from '@/utils/createStore';

/** How long the mini player counts down to the next lesson. */
export const MINI_AUTOPLAY_MS = 5000;

/** The next lesson, and when it starts; `endsAt` is null while the countdown stands still. */
export type PendingAutoplay = { nextLesson: Lesson; endsAt: number | null };
export type AutoplayActions = { togglePause: () => void; cancel: () => void };

const store = createStore<{ pending: PendingAutoplay | null }>({ pending: null });
let actions: AutoplayActions | null = null;

/** Where the bar and the invisible controller of its autoplay meet. */
export const miniAutoplayStore = {
  get: () => store.get().pending,
  getActions: () => actions,
  set: (pending: PendingAutoplay, newActions: AutoplayActions) => {
    actions = newActions;
    const held = store.get().pending;
    if (held?.nextLesson.id !== pending.nextLesson.id || held.endsAt !== pending.endsAt)
      store.set({ pending });
  },
  /** Stops the countdown where it is. */
  pause: () => store.set(({ pending }) => ({ pending: pending && { ...pending, endsAt: null } })),
  /** The next lesson is starting, and takes the place of its countdown in one go. */
  begin: () => {
    actions = null;
    store.setSoon({ pending: null });
  },
  clear: () => {
    actions = null;
    store.set({ pending: null });
  },
  subscribe: store.subscribe,
};

export const useMiniAutoplay = () => useStore(store, ({ pending }) => pending);
