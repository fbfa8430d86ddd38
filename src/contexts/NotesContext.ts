import { createContext } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { ContentLink, Note } from '@/api/notes/types';
import type { ProjectError } from '@/utils/errors';
import { later, nothing } from './defaults';

type WriteResult = Promise<ProjectError | undefined>;

export type NotesContextValue = {
  /** An error when it could not be read: that is not "no note". */
  getNoteByLinkedContentId: (contentId: string) => Promise<Note | undefined | ProjectError>;
  /** What this run knows of it, at once: to be shown until it is read. */
  heldNote: (contentId: string) => Note | undefined;
  addNote: (contentLink: ContentLink, text: string) => WriteResult;
  deleteNote: (noteId: string) => WriteResult;
  updateNote: (noteId: string, text: string) => WriteResult;
  /**
   * Keeps what is being typed on the device, until it is saved: whoever lost their page finds it in the note. `shown` is
   * what stood in the field before.
   */
  keepNote: (lesson: Lesson, text: string, shown: string) => void;
  /** Makes or changes the member's one note on the lesson. When it is refused the member has been told. */
  saveNote: (lesson: Lesson, contentGroup?: ContentGroup) => WriteResult;
  /** The note read or saved last, on whichever lesson. */
  lastSavedNote?: Note;
};

export const notesDefaults: NotesContextValue = {
  getNoteByLinkedContentId: later,
  heldNote: nothing,
  addNote: later,
  deleteNote: later,
  updateNote: later,
  keepNote: nothing,
  saveNote: later,
  lastSavedNote: undefined,
};

export const NotesContext = createContext(notesDefaults);
