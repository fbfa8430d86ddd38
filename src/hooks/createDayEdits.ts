import { answerOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { createStore } from '@/utils/createStore';

/** One line of a question's answer. */
export type JournalLine = {
  questionType: string;
  questionKey: string;
  responseKey: string;
  /** Its text may have several lines itself. */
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

/** What is being typed into a line, else what stands there. */
export const textOf = (question: JournalQuestion, responseKey: string, texts: LineTexts) =>
  texts[lineStateKey(lineOf(question, responseKey))] ?? answerOf(question, responseKey);

/** `before` is what the field had loaded or saved last: somebody may have written on elsewhere. */
export type Edit = { text: string; before: string };

/** Whoever stops typing for so long has their line written. */
const PAUSE_MS = 700;

/**
 * What is being typed into one day's journal. A line is written after a pause, when it is left, and when the day is
 * left; one that nobody touched never. Until then the device keeps it.
 */
export function createDayEdits({
  save,
  keep,
}: Record<'save' | 'keep', (line: JournalLine, edit: Edit) => void>) {
  const store = createStore<{ texts: LineTexts; isTouched: boolean }>({ texts: {}, isTouched: false });
  const befores = new Map<string, string>();
  const waiting = new Map<string, { line: JournalLine; timer: ReturnType<typeof setTimeout> }>();

  function flush(line: JournalLine) {
    const key = lineStateKey(line);
    const due = waiting.get(key);
    if (!due) return;
    clearTimeout(due.timer);
    waiting.delete(key);
    const text = store.get().texts[key];
    save(line, { text, before: befores.get(key) ?? '' });
    befores.set(key, text);
  }

  return {
    store,
    /** `shown` is what stood in the field. */
    change(line: JournalLine, text: string, shown: string) {
      const key = lineStateKey(line);
      const before = befores.get(key) ?? shown;
      befores.set(key, before);
      store.set(({ texts }) => ({ texts: { ...texts, [key]: text }, isTouched: true }));
      keep(line, { text, before });
      clearTimeout(waiting.get(key)?.timer);
      waiting.set(key, { line, timer: setTimeout(() => flush(line), PAUSE_MS) });
    },
    /** From now on the field shows what is stored, whoever wrote it. */
    leave(line: JournalLine) {
      flush(line);
      const { [lineStateKey(line)]: left, ...texts } = store.get().texts;
      befores.delete(lineStateKey(line));
      store.set({ texts });
    },
    flushAll: () => [...waiting.values()].forEach(({ line }) => flush(line)),
  };
}
