import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { addNewNote, deleteNoteById, getNotesForLinkedContent, updateNoteById } from '@/api/notes';
import type { ContentLink, Note } from '@/api/notes/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalingContextValue } from '@/contexts/JournalingContext';
import type { NotesContextValue } from '@/contexts/NotesContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { LessonActions, type LessonAction } from '@/defines';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { newId } from '@/utils/newId';

export type NotesHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<JournalingContextValue, 'updateJournalData'> &
  Pick<TabsDataContextValue, 'contentGroupIsInAnyLearningPath'> &
  Pick<ToastContextValue, 'showToast'> & {
    saveLessonActionScore: (score: {
      lessonId: string;
      action: LessonAction;
      lessonTitle: string;
    }) => unknown;
  };

/** What this run knows of the note on a lesson: null when there is none. */
type Known = Note | null;

/** The second text may begin with the first already. */
const joined = (first: string, second: string) => {
  if (!first || second.startsWith(first)) return second;
  return second ? `${first}\n${second}` : first;
};
const allTexts = (notes: readonly Note[]) => notes.reduce((before, { text }) => joined(before, text), '');

/** The member's notes: one a lesson. */
export function createNotes(helpers: NotesHelpers) {
  const store = createStore<Pick<NotesContextValue, 'lastSavedNote'>>({ lastSavedNote: undefined });
  let member: string | undefined;
  const known = new Map<string, Known>();
  /** By lesson, text that was stored before the editor knew of it. It stays in front of what the editor saves. */
  const unseen = new Map<string, string>();
  const reads = new Map<string, Promise<Known | ProjectError>>();
  /**
   * Notes whose latest text the backend refused: whether it knows them at all, and the text that it still has. They
   * are written when they are next opened or saved.
   */
  const refused = new Map<string, { isNew: boolean; before?: string }>();

  function hold(note: Note) {
    known.set(note.linkedContentId, note);
    store.set({ lastSavedNote: note });
  }

  /** A note begun without a connection may have been the second one. All that was written goes into the oldest. */
  function makeOne(notes: readonly Note[], inEditor?: Known): Note {
    const [first, ...others] = [...notes].sort(
      (a, b) => a.createdAtDate.getTime() - b.createdAtDate.getTime(),
    );
    if (!others.length) return first;
    const text = allTexts([first, ...others]);
    updateNoteById(first.id, text).then((error) => {
      if (!error) others.forEach(({ id }) => deleteNoteById(id));
    });
    if (others.some(({ id }) => id === inEditor?.id))
      unseen.set(first.linkedContentId, allTexts(notes.filter(({ id }) => id !== inEditor?.id)));
    return { ...first, text };
  }

  async function readNow(contentId: string, profileId: string): Promise<Known | ProjectError> {
    const before = known.get(contentId);
    const notes = await getNotesForLinkedContent.orError(contentId, profileId);
    if (isProjectError(notes)) return notes;
    if (member !== profileId) return null;
    // Saved meanwhile: what the editor has is newer than the answer.
    const saved = known.get(contentId);
    if (saved && saved !== before) return saved;
    const note = notes.length ? makeOne(notes, before) : null;
    if (note) hold(note);
    else known.set(contentId, null);
    return note;
  }

  function read(contentId: string, profileId: string) {
    const running = reads.get(contentId);
    if (running) return running;
    const reading = readNow(contentId, profileId).finally(() => reads.delete(contentId));
    reads.set(contentId, reading);
    return reading;
  }

  /** A refused text is nowhere but here: it stays in the editor, and may be taken now. */
  async function open(contentId: string, profileId: string) {
    const note = known.get(contentId);
    const failed = note && refused.get(note.id);
    if (!failed) return read(contentId, profileId);
    const { id, text } = note;
    const error = await (failed.isNew
      ? addNewNote(note, text, profileId, id)
      : updateNoteById(id, text, failed.before));
    if (!error && refused.get(id) === failed) refused.delete(id);
    return member === profileId ? (known.get(contentId) ?? note) : null;
  }

  const tellRefused = () => helpers.showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());

  async function told(writing: Promise<ProjectError | undefined>) {
    const error = await writing;
    if (error) tellRefused();
    return error;
  }

  function add(contentLink: ContentLink, text: string, profileId: string, id?: string) {
    const writing = addNewNote(contentLink, text, profileId, id);
    helpers.saveLessonActionScore({
      lessonId: contentLink.linkedContentId,
      action: LessonActions.takeNote,
      lessonTitle: contentLink.linkedContentTitle,
    });
    return writing;
  }

  function report(action: 'add-note' | 'edit-note', lesson: Lesson, group?: ContentGroup) {
    helpers.sendEvent(
      EVENTS.content_action({
        action,
        category: lesson.category,
        contentGroupId: group?.id,
        contentGroupSubtype: group?.subType,
        contentGroupTitle: group?.title,
        contentGroupType: group?.type,
        expertise: lesson.pillarExpertise,
        id: lesson.id,
        inALearningPath: !!group && helpers.contentGroupIsInAnyLearningPath(group),
        mediaType: lesson.mediaType ?? 'unknown',
        pillar: lesson.pillarType,
        title: lesson.title,
      }),
    );
  }

  async function saveNote(lesson: Lesson, written: string, group?: ContentGroup, existingNote?: Note) {
    const profileId = member;
    if (!profileId) return undefined;
    // Whoever saves before the stored note was read must not begin a second one.
    if (!existingNote && !known.has(lesson.id)) {
      const found = await read(lesson.id, profileId);
      if (member !== profileId) return undefined;
      if (found && !isProjectError(found) && found.text) unseen.set(lesson.id, found.text);
    }
    const note = known.get(lesson.id) ?? existingNote;
    if (existingNote && existingNote.id === note?.id) unseen.delete(lesson.id);
    const text = joined(unseen.get(lesson.id) ?? '', written.trim());
    const failed = note && refused.get(note.id);
    if (note?.text === text && !failed) {
      log('[NOTE]', 'Skipping updateNote because text is the same');
      return note;
    }

    const now = clock.date();
    const saved: Note = note
      ? { ...note, text, updatedAtDate: now }
      : {
          type: 'note',
          id: newId(),
          profileId,
          linkedContentId: lesson.id,
          linkedContentType: 'lesson',
          linkedContentTitle: lesson.title,
          text,
          createdAtDate: now,
          updatedAtDate: now,
        };
    const isNew = !note || !!failed?.isNew;
    const before = failed?.before ?? note?.text;
    hold(saved);
    const writing = isNew ? add(saved, text, profileId, saved.id) : updateNoteById(saved.id, text, before);
    // It stands in the journal on the day on which it was begun.
    helpers.updateJournalData({ date: saved.createdAtDate, modifiedNote: saved });
    report(isNew ? 'add-note' : 'edit-note', lesson, group);

    const error = await told(writing);
    if (error) refused.set(saved.id, { isNew, before });
    else refused.delete(saved.id);
    return error ?? saved;
  }

  /** Changed by its id alone: the next save reads it first. */
  function forget(noteId: string) {
    for (const [lessonId, note] of known) if (note?.id === noteId) known.delete(lessonId);
    if (store.get().lastSavedNote?.id === noteId) store.set({ lastSavedNote: undefined });
  }

  return {
    store,
    setMember(profileId?: string) {
      if (profileId === member) return;
      member = profileId;
      known.clear();
      unseen.clear();
      reads.clear();
      refused.clear();
      store.set({ lastSavedNote: undefined });
    },
    /** A note that waited for a connection and was shown as saved. */
    takeBack(noteId: string, isNew: boolean) {
      refused.set(noteId, { isNew });
    },
    operations: {
      getNoteByLinkedContentId: async (contentId) =>
        member ? ((await open(contentId, member)) ?? undefined) : undefined,
      async addNote(contentLink, text) {
        if (!member) return undefined;
        known.delete(contentLink.linkedContentId);
        return told(add(contentLink, text, member));
      },
      deleteNote(noteId) {
        forget(noteId);
        return told(deleteNoteById(noteId));
      },
      updateNote(noteId, text) {
        forget(noteId);
        return told(updateNoteById(noteId, text));
      },
      saveNote,
    } satisfies Partial<NotesContextValue>,
  };
}
