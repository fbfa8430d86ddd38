import type { Note } from '@/api/notes/types';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { format, parseDateToStringWithFormat, type DateLike } from '@/utils/dateFormat';
import type { DayAnswers } from './types';
import { unsavedAnswers, type AnswerPlace } from './unsavedAnswers';

type Answer = AnswerPlace & { text: string };

/** All answers of one kind on one day: the journal's, or those to reflections. */
export type Page = Pick<AnswerPlace, 'questionType' | 'dayId'>;

/** A day as its documents are named: "07-JUN-2025". */
export const journalDayId = (date: DateLike) =>
  parseDateToStringWithFormat(date, format.readableFullDayMonthYear).toUpperCase();

/** The document of a page. */
export const pathOf = (memberId: string, { questionType, dayId }: Page) =>
  `profiles/${memberId}/${questionType === 'journal' ? 'journaling' : 'reflection'}/${dayId}`;

const withAnswer = (page: DayAnswers = {}, { questionKey, responseKey, text }: Answer): DayAnswers => ({
  ...page,
  [questionKey]: { ...page[questionKey], [responseKey]: { data: text || null } },
});

export type Written = {
  /** By document. */
  pages: Readonly<Record<string, DayAnswers | undefined>>;
  /** By member and question, the answer that was given last, whatever its day. */
  latest: Readonly<Record<string, string | undefined>>;
  /** By id. Null: it was deleted. */
  notes: Readonly<Record<string, Note | null>>;
};

const withNotes = (held: Written['notes'], notes: readonly Note[]) => {
  const newer = notes.filter(({ id, updatedAtDate }) => !((held[id]?.updatedAtDate ?? 0) > updatedAtDate));
  return { ...held, ...Object.fromEntries(newer.map((note) => [note.id, note])) };
};

/**
 * What members have written in the journal, held in one place: by day, question and response. Every screen shows it
 * from here, so that a save shows on all of them at once.
 */
function createJournalRecord() {
  const store = createStore<Written>({ pages: {}, latest: {}, notes: {} });
  const pageOf = (memberId: string, page: Page) => store.get().pages[pathOf(memberId, page)];

  return {
    store,
    pageOf,
    /** Undefined as long as nothing is known of the answer. An empty one is an empty text. */
    textOf(memberId: string, answer: AnswerPlace) {
      const held = pageOf(memberId, answer)?.[answer.questionKey]?.[answer.responseKey];
      return held && (held.data ?? '');
    },
    /** Takes pages as the backend gave them. Answers that only this device has are kept in them. */
    hear(memberId: string, read: Record<string, DayAnswers>, notes: readonly Note[] = []) {
      const heard = { ...read };
      for (const answer of unsavedAnswers.all(memberId)) {
        const path = pathOf(memberId, answer);
        if (path in heard && !answer.isDraft) heard[path] = withAnswer(heard[path], answer);
      }
      store.set((held) => ({ pages: { ...held.pages, ...heard }, notes: withNotes(held.notes, notes) }));
    },
    write(memberId: string, answer: Answer) {
      const path = pathOf(memberId, answer);
      store.set(({ pages, latest }) => ({
        pages: { ...pages, [path]: withAnswer(pages[path], answer) },
        latest: { ...latest, [`${memberId}/${answer.questionKey}`]: answer.text },
      }));
    },
    /** The notes that were begun on a day. */
    notesOf: (memberId: string, dayId: string) =>
      Object.values(store.get().notes).filter(
        (note): note is Note => note?.profileId === memberId && journalDayId(note.createdAtDate) === dayId,
      ),
    writeNote: (note: Note) => store.set(({ notes }) => ({ notes: withNotes(notes, [note]) })),
    dropNotes: (ids: readonly string[]) =>
      store.set(({ notes }) => ({
        notes: { ...notes, ...Object.fromEntries(ids.map((id) => [id, null])) },
      })),
    /** The newest answer to a reflection, as far as it was read or given since the start. */
    latestTo(memberId: string, questionKey: string) {
      const today = pageOf(memberId, { questionType: 'reflection', dayId: journalDayId(clock.now()) });
      const [answer] = Object.values(today?.[questionKey] ?? {});
      return answer?.data || store.get().latest[`${memberId}/${questionKey}`];
    },
  };
}

export const journalRecord = createJournalRecord();
