import { typedTexts, type Typed } from '@/api/typedTexts';
import { keptDocument } from '@/services/documents';
import { changeOfText } from '@/services/joins';
import type { Write } from '@/services/writes';
import { linkOf } from './aboutNote';
import { parseNotesFromFirebaseQuery } from './parser';
import type { ContentLink, Note } from './types';

/** What the backend doesn't have of the note on a lesson. */
export type UnsavedNote = ContentLink & Typed;

/** There is one for each lesson. */
export const unsavedNotes = typedTexts<Pick<ContentLink, 'linkedContentId'>, ContentLink>(
  'notes',
  ({ linkedContentId }) => linkedContentId,
  ({ note, before = '', ...entry }: { note?: Note } & UnsavedNote) => ({
    ...(note && { ...linkOf(note), text: note.text }),
    ...entry,
    before,
  }),
);

/** The note in a write that was refused: as it is stored, and the text that is unsaved again. */
export function noteOfWrite(write: Write): { stored: Note; unsaved: UnsavedNote } | undefined {
  if (write.kind === 'delete') return undefined;
  const { text, before } = changeOfText(write.fields.text) ?? { text: write.fields.text, before: '' };
  const id = write.path.split('/')[1];
  const data = { ...keptDocument(write.path)?.data, ...write.about, ...write.fields, text };
  const [note] = parseNotesFromFirebaseQuery([{ id, data }]);
  return note && { stored: { ...note, text: before }, unsaved: { ...linkOf(note), text: note.text, before } };
}
