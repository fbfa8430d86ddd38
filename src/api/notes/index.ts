import { inTens, written } from '@/api/documents';
import { journalRecord } from '@/api/journal/journalRecord';
import { reader } from '@/api/reader';
import {
  changedText,
  countDocuments,
  deleteDocument,
  keptDocuments,
  queryDocuments,
  setDocument,
  updateDocument,
  type Condition,
} from '@/services/documents';
import { clock } from '@/utils/clock';
import { log } from '@/utils/log';
import { newId } from '@/utils/newId';
import { aboutNote } from './aboutNote';
import { parseNoteFromFirebaseQuery, parseNotesFromFirebaseQuery } from './parser';
import type { ContentLink, Note } from './types';

const notesOf = (profileId: string, ...more: Condition[]) =>
  queryDocuments('notes', { where: [['profileId', '==', profileId], ...more] }, { keep: true });
const notesOn = (linkedContentId: string, profileId: string) =>
  notesOf(profileId, ['linkedContentId', '==', linkedContentId]);

export const getNoteForLinkedContent = reader(
  'Error at getNoteForLinkedContentId',
  undefined,
  async (linkedContentId: string, profileId: string) =>
    parseNoteFromFirebaseQuery(await notesOn(linkedContentId, profileId)),
  { of: ['notes'] },
);

/**
 * A lesson should have one note. There are two when a member began one without a connection, and the other wasn't known
 * there.
 */
export const getNotesForLinkedContent = reader(
  'Error at getNotesForLinkedContent',
  [],
  async (linkedContentId: string, profileId: string) =>
    parseNotesFromFirebaseQuery(await notesOn(linkedContentId, profileId)),
);

export const getAllNotesForProfileIdAndCollection = reader(
  'Error at getAllNotesForProfileId',
  [],
  async (profileId: string, linkedContentIds: readonly string[] = []) =>
    parseNotesFromFirebaseQuery(
      await inTens(linkedContentIds, (ten) => notesOf(profileId, ['linkedContentId', 'in', ten])),
    ),
  { of: ['notes'] },
);

export const getAllNotesCountForProfileId = reader(
  'Error at getAllNotesCountForProfileId',
  0,
  (profileId: string): Promise<number> =>
    countDocuments('notes', { where: [['profileId', '==', profileId]] }, { keep: true }),
  { of: ['notes'] },
);

/** Notes that the device knows. */
export const keptNotes = (those: 'waiting' | 'all') =>
  parseNotesFromFirebaseQuery(keptDocuments('notes', those));

// The writers give an error when the text was refused, so that an editor keeps it.

export function addNewNote(contentLink: ContentLink, text: string, profileId: string, id = newId()) {
  log('[NOTE]', 'Creating note for lesson', contentLink.linkedContentId);
  const { linkedContentId, linkedContentType, linkedContentTitle } = contentLink;
  const now = clock.now();
  return written(
    'Error at addNote',
    () =>
      setDocument(`notes/${id}`, {
        createdAt: now,
        updatedAt: now,
        profileId,
        text,
        linkedContentId,
        linkedContentType,
        linkedContentTitle,
      }),
    'notes',
  );
}

/**
 * `shown` is the note that the member has changed. If another device has changed its text too, that stays as well. If
 * the new text is refused, it comes back into the editor.
 */
export function updateNoteById(noteId: string, text: string, shown?: Note) {
  log('[NOTE]', 'Updating note', noteId);
  return written(
    'Error at updateNoteById',
    () =>
      updateDocument(
        `notes/${noteId}`,
        { text: shown ? changedText(shown.text, text) : text, updatedAt: clock.now() },
        { about: shown && aboutNote(shown) },
      ),
    'notes',
  );
}

export async function deleteNoteById(noteId: string) {
  const error = await written('Error at deleteNoteById', () => deleteDocument(`notes/${noteId}`), 'notes');
  if (!error) journalRecord.dropNotes([noteId]);
  return error;
}
