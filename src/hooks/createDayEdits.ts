import { createStore } from '@/utils/createStore';

/** One line of a question's answer. */
export type JournalLine = {
  questionKey: string;
  responseKey: string;
  /** "journal" unless it says otherwise. */
  questionType?: string;
};

type Place = Pick<JournalLine, 'questionKey' | 'responseKey'>;

export const lineStateKey = ({ questionKey, responseKey }: Place) => `${questionKey}::${responseKey}`;

/** Whoever stops typing for so long has their line written. */
const PAUSE_MS = 700;

/**
 * What was typed into one day's journal since it was opened. A line is written after a pause, when it is left, and
 * when the day is left; one that nobody touched never. Until then the device keeps it.
 */
export function createDayEdits({
  save,
  keep,
}: Record<'save' | 'keep', (line: JournalLine, text: string) => void>) {
  const store = createStore<{ texts: Readonly<Record<string, string>> }>({ texts: {} });
  const waiting = new Map<string, { line: JournalLine; timer: ReturnType<typeof setTimeout> }>();

  function flush(place: Place) {
    const key = lineStateKey(place);
    const due = waiting.get(key);
    if (!due) return;
    clearTimeout(due.timer);
    waiting.delete(key);
    save(due.line, store.get().texts[key]);
  }

  return {
    store,
    change(line: JournalLine, text: string) {
      const key = lineStateKey(line);
      store.set(({ texts }) => ({ texts: { ...texts, [key]: text } }));
      keep(line, text);
      clearTimeout(waiting.get(key)?.timer);
      waiting.set(key, { line, timer: setTimeout(() => flush(line), PAUSE_MS) });
    },
    flush,
    flushAll: () => [...waiting.values()].forEach(({ line }) => flush(line)),
  };
}
