import type { Lesson } from '@/api/lessons/types';
import { createStore, useStore } from '@/utils/createStore';

/** How long the mini player counts down to the next lesson. */
export const MINI_AUTOPLAY_MS = 5000;

/** The next lesson, and when it starts; `endsAt` is null while the countdown stands still. */
export type PendingAutoplay = { nextLesson: Lesson; endsAt: number | null };
export type AutoplayActions = { togglePause: () => void; cancel: () => void };

/** `starting` is the next lesson from the moment it was asked for until it is loaded. */
const store = createStore<{ pending: PendingAutoplay | null; starting?: Lesson }>({ pending: null });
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
  start: (starting: Lesson) => {
    actions = null;
    store.set({ pending: null, starting });
  },
  clear: () => {
    actions = null;
    store.set({ pending: null, starting: undefined });
  },
  subscribe: store.subscribe,
};

export const useMiniAutoplay = () => useStore(store, ({ pending }) => pending);
export const useStartingLesson = () => useStore(store, ({ starting }) => starting);
