import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { addNewNote, deleteNoteById, getNotesForLinkedContent, updateNoteById } from '@/api/notes';
import type { ContentLink, Note } from '@/api/notes/types';
import { noteOfWrite, unsavedNotes, type UnsavedNote } from '@/api/notes/unsavedNotes';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalingContextValue } from '@/contexts/JournalingContext';
import type { NotesContextValue } from '@/contexts/NotesContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { LessonActions, type LessonAction } from '@/defines';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import type { Write } from '@/services/writes';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { newId } from '@/utils/newId';

export type NotesHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<JournalingContextValue, 'showNote'> &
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
    void updateNoteById(first.id, text).then((error) => {
      if (error) return;
      helpers.showNote({ ...first, text });
      others.forEach(({ id }) => deleteNoteById(id));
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

  /** Hands a note's text to the queue. Until then, and once it was refused, it waits among the unsaved ones. */
  async function write(entry: UnsavedNote, profileId: string) {
    const { note, isNew, before } = entry;
    const writing = isNew
      ? addNewNote(note, note.text, profileId, note.id)
      : updateNoteById(note.id, note.text, before);
    unsavedNotes.forget(profileId, note.linkedContentId);
    const error = await writing;
    if (!error) return undefined;
    const typedSince = unsavedNotes.get(profileId, note.linkedContentId);
    // A note that was deleted elsewhere is made anew.
    const isUnknown = isNew || error.kind === 'notFound';
    unsavedNotes.keep(profileId, { note: typedSince?.note ?? note, isNew: isUnknown, before });
    return error;
  }

  /** An unsaved text is nowhere but here: it may be taken now, and stays in the editor if it isn't. */
  async function readWithUnsaved(contentId: string, profileId: string) {
    const entry = unsavedNotes.get(profileId, contentId);
    if (!entry) return readNow(contentId, profileId);
    const error = await write(entry, profileId);
    if (member !== profileId) return null;
    const found = error ?? (await readNow(contentId, profileId));
    const note = isProjectError(found) ? entry.note : (found ?? entry.note);
    hold(note);
    if (error) return { ...note, isUnsaved: true };
    helpers.showNote(note);
    return note;
  }

  function read(contentId: string, profileId: string) {
    const running = reads.get(contentId);
    if (running) return running;
    const reading = readWithUnsaved(contentId, profileId).finally(() => reads.delete(contentId));
    reads.set(contentId, reading);
    return reading;
  }

  const tellRefused = () => helpers.showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());

  async function told(writing: Promise<ProjectError | undefined>) {
    const error = await writing;
    if (error) tellRefused();
    return error;
  }

  const score = ({ linkedContentId, linkedContentTitle }: ContentLink) =>
    helpers.saveLessonActionScore({
      lessonId: linkedContentId,
      action: LessonActions.takeNote,
      lessonTitle: linkedContentTitle,
    });

  function report(action: 'add-note' | 'edit-note', lesson: Lesson, group?: ContentGroup) {
    void helpers.sendEvent(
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

  /** The lesson's note with what was written now, and what the backend has of it. */
  function withText(lesson: Lesson, written: string, profileId: string, existingNote?: Note): UnsavedNote {
    const waiting = unsavedNotes.get(profileId, lesson.id);
    const note = known.get(lesson.id) ?? existingNote ?? waiting?.note;
    const now = clock.date();
    const started: Note = note ?? {
      type: 'note',
      id: newId(),
      profileId,
      linkedContentId: lesson.id,
      linkedContentType: 'lesson',
      linkedContentTitle: lesson.title,
      text: '',
      createdAtDate: now,
      updatedAtDate: now,
    };
    const text = joined(unseen.get(lesson.id) ?? '', written.trim());
    // Another editor or device may have changed it since this editor was opened.
    const replaced = existingNote?.id === note?.id ? existingNote : note;
    const { isNew, before } = waiting ?? { isNew: !note, before: replaced?.text };
    return { note: { ...started, text, updatedAtDate: now }, isNew, before };
  }

  function keepNote(lesson: Lesson, text: string, existingNote?: Note) {
    if (!member) return;
    const entry = withText(lesson, text, member, existingNote);
    // A blank text begins no note.
    if (entry.note.text || !entry.isNew || known.get(lesson.id)) unsavedNotes.keep(member, entry);
    else unsavedNotes.forget(member, lesson.id);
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
    const shown = known.get(lesson.id) ?? existingNote;
    if (existingNote && existingNote.id === shown?.id) unseen.delete(lesson.id);
    const entry = withText(lesson, written, profileId, existingNote);
    const { note, isNew, before } = entry;
    if (shown?.text === note.text && !isNew && before === note.text) {
      log('[NOTE]', 'Skipping updateNote because text is the same');
      unsavedNotes.forget(profileId, lesson.id);
      return shown;
    }

    hold(note);
    const writing = write(entry, profileId);
    if (isNew) score(note);
    // It stands in the journal on the day on which it was begun.
    helpers.showNote(note);
    report(isNew ? 'add-note' : 'edit-note', lesson, group);
    const error = await told(writing);
    if (!error) return note;
    // The day holds what is stored.
    helpers.showNote({ ...note, text: before ?? '' });
    return error;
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
      store.set({ lastSavedNote: undefined });
      // Left by an earlier run.
      if (profileId) unsavedNotes.all(profileId).forEach(({ note }) => read(note.linkedContentId, profileId));
    },
    /** A note that waited for a connection and was shown as saved. Its member's profile may still be on its way. */
    takeBack(write: Write) {
      const given = noteOfWrite(write);
      if (!given) return;
      const { profileId, linkedContentId } = given.note;
      const waiting = unsavedNotes.get(profileId, linkedContentId);
      // It may follow a refused one, or something newer may have been typed.
      const isLater = !waiting || waiting.note.text === given.before;
      unsavedNotes.keep(profileId, {
        note: isLater ? given.note : waiting.note,
        isNew: given.isNew || !!waiting?.isNew,
        before: waiting?.isNew ? undefined : given.before,
      });
    },
    operations: {
      getNoteByLinkedContentId: async (contentId) =>
        member ? ((await read(contentId, member)) ?? undefined) : undefined,
      heldNote: (contentId) => known.get(contentId) ?? undefined,
      async addNote(contentLink, text) {
        if (!member) return undefined;
        known.delete(contentLink.linkedContentId);
        const writing = addNewNote(contentLink, text, member);
        score(contentLink);
        return told(writing);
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
      keepNote,
    } satisfies Partial<NotesContextValue>,
  };
}
