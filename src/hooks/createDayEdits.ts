import { answerOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { createStore } from '@/utils/createStore';

/** One line of a question's answer. */
export type JournalLine = {
  questionType: string;
  questionKey: string;
  responseKey: string;
  /** A free text, which may have several lines. */
  isLong: boolean;
};

export const lineOf = ({ key, type, responses }: JournalQuestion, responseKey: string): JournalLine => ({
  questionType: type,
  questionKey: key,
  responseKey,
  isLong:
    type === 'journal' && responses.some((each) => each.key === responseKey && each.type === 'freeText'),
});

export const lineStateKey = ({ questionKey, responseKey }: JournalLine) => `${questionKey}::${responseKey}`;

export type LineTexts = Readonly<Record<string, string>>;

/** What is being typed into a line, or else the stored answer. */
export const textOf = (question: JournalQuestion, responseKey: string, texts: LineTexts) =>
  texts[lineStateKey(lineOf(question, responseKey))] ?? answerOf(question, responseKey);

type Needs = {
  save: (line: JournalLine, text: string) => void;
  /** `shown` is what stood in the field before. */
  keep: (line: JournalLine, text: string, shown: string) => void;
};

/** A line is saved when nothing was typed for so long. */
const PAUSE_MS = 700;

/**
 * What is being typed into one day's journal. A line is saved after a pause, when its field is left, and when the day
 * is left. Until then the device keeps it. A line that nobody has changed is never written.
 */
export function createDayEdits({ save, keep }: Needs) {
  const store = createStore<{ texts: LineTexts; isTouched: boolean }>({ texts: {}, isTouched: false });
  const waiting = new Map<string, { line: JournalLine; timer: ReturnType<typeof setTimeout> }>();

  function flush(line: JournalLine) {
    const key = lineStateKey(line);
    const due = waiting.get(key);
    if (!due) return;
    clearTimeout(due.timer);
    waiting.delete(key);
    save(line, store.get().texts[key]);
  }

  return {
    store,
    /** `stored` is what the field shows as long as nothing is typed. */
    change(line: JournalLine, text: string, stored: string) {
      const key = lineStateKey(line);
      keep(line, text, store.get().texts[key] ?? stored);
      store.set(({ texts }) => ({ texts: { ...texts, [key]: text }, isTouched: true }));
      clearTimeout(waiting.get(key)?.timer);
      waiting.set(key, { line, timer: setTimeout(() => flush(line), PAUSE_MS) });
    },
    /** From now on the field shows the stored text, which another device may have changed. */
    leave(line: JournalLine) {
      flush(line);
      const { [lineStateKey(line)]: left, ...texts } = store.get().texts;
      store.set({ texts });
    },
    flushAll: () => [...waiting.values()].forEach(({ line }) => flush(line)),
  };
}
