/*
 * Turns stored note documents into notes and drops those that break a rule, so that one bad
 * document doesn't cost the rest. The two query parsers put the document's id into its data and
 * hand the result to parseNotesFromObjects. That runs parseNote on each entry, which gives a note
 * or an error, and only the notes go on, in their old order.
 */
import { CONTENT_TYPES } from '@/defines';
import type { StoredDocument } from '@/services/documents';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { parseDateFromServer } from '@/utils/parsing';
import { isFilled } from '@/utils/validation';
import type { Note } from './types';

/**
 * Zero, negative numbers, NaN and numbers written as text fail here.
 */
const isTime = (value: unknown) => typeof value === 'number' && value > 0;
/**
 * Has to let 'story' through, because parseNote turns it into 'lesson' only after the checks.
 */
const isKnownType = (value: unknown) =>
  value === 'story' || Object.values<unknown>(CONTENT_TYPES).includes(value);

// The order matters: the first check that fails decides the error.
const checks: [code: string, passes: (raw: Record<string, unknown>) => boolean][] = [
  ['noteInvalidFirebaseObject', ({ id }) => isFilled(id)],
  ['noteInvalidMetadata', ({ updatedAt, createdAt }) => isTime(updatedAt) && isTime(createdAt)],
  ['noteInvalidProfileId', ({ profileId }) => isFilled(profileId)],
  ['noteInvalidContentId', ({ linkedContentId }) => isFilled(linkedContentId)],
  ['noteInvalidContentType', ({ linkedContentType }) => isKnownType(linkedContentType)],
  ['noteInvalidContentTitle', ({ linkedContentTitle }) => isFilled(linkedContentTitle)],
  ['noteInvalidText', ({ text }) => typeof text === 'string'],
];

function parseNote(raw: any): Note | ProjectError {
  // A null entry is checked as an empty object, so it fails on its id instead of throwing. Each
  // member that is copied below has passed its check by then.
  const failed = checks.find(([, passes]) => !passes(raw ?? {}));
  if (failed) return getProjectErrorForCode(failed[0]);
  return {
    type: 'note',
    id: raw.id,
    createdAtDate: parseDateFromServer(raw.createdAt),
    updatedAtDate: parseDateFromServer(raw.updatedAt),
    profileId: raw.profileId,
    linkedContentId: raw.linkedContentId,
    // Notes of earlier versions were written on stories, which are lessons now.
    linkedContentType: raw.linkedContentType === 'story' ? 'lesson' : raw.linkedContentType,
    linkedContentTitle: raw.linkedContentTitle,
    text: raw.text,
  };
}

export function parseNotesFromObjects(list: unknown): Note[] {
  // Anything but an array counts as no notes.
  if (!Array.isArray(list)) return [];
  return list.map(parseNote).filter((note): note is Note => {
    if (!isProjectError(note)) return true;
    log('[VALIDATION]', note.getUserMessage());
    return false;
  });
}

/** Here the document's own id wins over a stored one. */
export const parseNotesFromFirebaseQuery = (documents: StoredDocument[] = []) =>
  parseNotesFromObjects(documents.map(({ id, data }) => ({ ...data, id })));

/** The note of the first document, when that one is valid. */
export const parseNoteFromFirebaseQuery = (documents: StoredDocument[] = []): Note | undefined =>
  parseNotesFromFirebaseQuery(documents.slice(0, 1))[0];
