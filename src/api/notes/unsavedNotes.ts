import { unsaved } from '@/api/unsaved';
import { keptDocument } from '@/services/documents';
import { changeOfText } from '@/services/joins';
import type { Write } from '@/services/writes';
import { parseNotesFromFirebaseQuery } from './parser';
import type { Note } from './types';

/** A note whose text the backend doesn't have: whether it knows the note at all, and the text that it still has. */
export type UnsavedNote = { note: Note; isNew: boolean; before?: string };

const store = unsaved<UnsavedNote>('notes');

const withDates = ({ note, ...rest }: UnsavedNote): UnsavedNote => ({
  ...rest,
  note: {
    ...note,
    createdAtDate: new Date(note.createdAtDate),
    updatedAtDate: new Date(note.updatedAtDate),
  },
});

/** One a lesson. */
export const unsavedNotes = {
  get(memberId: string, lessonId: string) {
    const held = store.get(memberId, lessonId);
    return held && withDates(held);
  },
  all: (memberId: string) => store.all(memberId).map(withDates),
  keep: (memberId: string, entry: UnsavedNote) => store.keep(memberId, entry.note.linkedContentId, entry),
  forget: store.forget,
};

/** What a write would have stored that waited for a connection, perhaps since an earlier run, and was then refused. */
export function noteOfWrite(write: Write): UnsavedNote | undefined {
  if (write.kind === 'delete') return undefined;
  const { text, before } = changeOfText(write.fields.text) ?? { text: write.fields.text };
  const id = write.path.split('/')[1];
  const data = { ...keptDocument(write.path)?.data, ...write.fields, text };
  const [note] = parseNotesFromFirebaseQuery([{ id, data }]);
  return note && { note, isNew: write.kind === 'set', before };
}
