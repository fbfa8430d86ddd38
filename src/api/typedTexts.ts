import { followText, type TextChange } from '@/services/joins';
import { unsaved } from './unsaved';

/** `before` is what the backend has in the text's place, or is about to get there. */
export type Typed = TextChange & {
  text: string;
  isRefused?: boolean;
  /** Only its member sends it. */
  isDraft?: boolean;
};

/**
 * What a member types into texts that join what is stored, until it is handed over, and again once it was refused. Here
 * alone it is known what each of them takes the place of. `About` says more of a text than its place; `revive` reads what
 * earlier versions kept.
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
    /** From now on it waits in the queue, or is stored. */
    hand<T>(memberId: string, place: Place, write: (entry: Entry) => Promise<T>): Promise<T> | undefined {
      const entry = get(memberId, place);
      const writing = entry && write(entry);
      store.forget(memberId, placeOf(place));
      return writing;
    },
    /** It was refused: it comes back as it was, under anything typed since. */
    takeBack(memberId: string, entry: Entry) {
      const since = get(memberId, entry);
      // An older one may have been refused before.
      const isLater = since?.isRefused && since.text === entry.before;
      const [older, newer = older] = isLater ? [since, entry] : [entry, since];
      keep(memberId, { ...older, ...followText(older, newer), isRefused: true });
    },
  };
}
