import { followText, type TextChange } from '@/services/joins';
import { unsaved } from './unsaved';

/** `before` is what the backend has in the text's place, or is about to get there. */
export type Typed = TextChange & {
  text: string;
  isRefused?: boolean;
  /** Sent only when the member says so, never by itself. */
  isDraft?: boolean;
  /** Set if only the open page holds what `before` says: what stood there before that, for when the page is gone. */
  keptBefore?: string;
};

/**
 * Texts that a member is typing, until they are handed over as a write, and again if they are refused. Only here it is
 * known which stored text each of them replaces. `About` is what is kept beside a text; `revive` reads what earlier
 * versions have kept.
 */
export function typedTexts<Place extends object, About extends Place = Place>(
  name: string,
  placeOf: (place: Place) => string,
  revive?: (kept: any) => About & Typed,
) {
  type Entry = About & Typed;
  const store = unsaved(name, revive);
  const get = (memberId: string, place: Place) => store.get(memberId, placeOf(place));
  const keep = (memberId: string, entry: Entry) => store.keep(memberId, placeOf(entry), entry);

  return {
    get,
    all: store.all,
    subscribe: store.subscribe,
    /** `shown` is what stood in the field before: the new text takes its place. */
    type(memberId: string, entry: About & Omit<Typed, 'before'>, shown: string) {
      const held = get(memberId, entry);
      const change = { ...entry, before: shown };
      keep(memberId, held ? { ...held, ...followText(held, change) } : change);
    },
    /** Hands the text over as a write. From then on it waits in the queue, or is stored. */
    hand<T>(memberId: string, place: Place, write: (entry: Entry) => Promise<T>): Promise<T> | undefined {
      const entry = get(memberId, place);
      const writing = entry && write(entry);
      store.forget(memberId, placeOf(place));
      return writing;
    },
    /** Call it when the text was refused. It comes back, joined with what was typed since. */
    takeBack(memberId: string, entry: Entry) {
      const since = get(memberId, entry);
      // The text that is held may be an older one, which was refused before.
      const isLater = since?.isRefused && since.text === entry.before;
      const [older, newer = older] = isLater ? [since, entry] : [entry, since];
      keep(memberId, { ...older, ...followText(older, newer), isRefused: true });
    },
  };
}
