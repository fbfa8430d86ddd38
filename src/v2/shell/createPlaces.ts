import type { Place } from '@/contexts/ShellContext';
import { createStore } from '@/utils/createStore';

/** Each covers those before it, whichever was opened last. A course and a video lie over all that was open. */
const ranks: Record<Place['at'], number | undefined> = {
  drawer: 0,
  profile: 1,
  reflections: 2,
  report: 3,
  survey: 4,
  course: undefined,
  video: undefined,
};

const rank = ({ at }: Place) => ranks[at] ?? -1;

/** What is open over the tabs, from back to front, each place once. */
export function createPlaces() {
  const store = createStore<{ open: readonly Place[] }>({ open: [] });

  return {
    store,
    open: (place: Place) =>
      store.set(({ open }) => {
        const others = open.filter(({ at }) => at !== place.at);
        const above = rank(place) < 0 ? -1 : others.findIndex((other) => rank(other) > rank(place));
        const index = above < 0 ? others.length : above;
        return { open: [...others.slice(0, index), place, ...others.slice(index)] };
      }),
    close: (...closed: Place['at'][]) =>
      store.set(({ open }) => {
        const left = open.filter(({ at }) => !closed.includes(at));
        return left.length < open.length ? { open: left } : {};
      }),
    /** The one way back: closes what lies on top. */
    back: () => store.set(({ open }) => (open.length ? { open: open.slice(0, -1) } : {})),
    closeAll: () => store.set(({ open }) => (open.length ? { open: [] } : {})),
  };
}

export type Places = ReturnType<typeof createPlaces>;
