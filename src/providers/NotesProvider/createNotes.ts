import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { addNewNote, deleteNoteById, getNotesForLinkedContent, updateNoteById } from '@/api/notes';
import type { ContentLink, Note } from '@/api/notes/types';
import { noteOfWrite, unsavedNotes } from '@/api/notes/unsavedNotes';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { JournalingContextValue } from '@/contexts/JournalingContext';
import type { NotesContextValue } from '@/contexts/NotesContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { LessonActions, type LessonAction } from '@/defines';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { followText } from '@/services/joins';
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

/** The note on a lesson, as far as it was read since the start. Null: there is none. */
type Known = Note | null;

/** The member's notes: one a lesson. */
export function createNotes(helpers: NotesHelpers) {
  const store = createStore<Pick<NotesContextValue, 'lastSavedNote'>>({ lastSavedNote: undefined });
  let member: string | undefined;
  const known = new Map<string, Known>();
  const reads = new Map<string, Promise<Known | ProjectError>>();

  function hold(note: Note) {
    known.set(note.linkedContentId, note);
    store.set({ lastSavedNote: note });
  }

  /** If a note was begun without a connection, there may be two on one lesson. All texts go into the older one. */
  function makeOne(notes: readonly Note[]): Note {
    const [first, ...others] = [...notes].sort(
      (a, b) => a.createdAtDate.getTime() - b.createdAtDate.getTime(),
    );
    if (!others.length) return first;
    const { text } = others.reduce((held, other) => followText(held, { text: other.text, before: '' }), {
      text: first.text,
      before: '',
    });
    void updateNoteById(first.id, text, first).then((error) => {
      if (error) return;
      helpers.showNote({ ...first, text });
      others.forEach(({ id }) => deleteNoteById(id));
    });
    return { ...first, text };
  }

  async function readNow(contentId: string, profileId: string): Promise<Known | ProjectError> {
    const notes = await getNotesForLinkedContent.orError(contentId, profileId);
    if (isProjectError(notes)) return notes;
    if (member !== profileId) return null;
    const note = notes.length ? makeOne(notes) : null;
    if (note) hold(note);
    else known.set(contentId, null);
    return note;
  }

  /** The lesson's note with this text. If there is no note yet, a new one is begun. */
  function withText({ text, ...link }: ContentLink & { text: string }, profileId: string): Note {
    const now = clock.date();
    const { linkedContentId, linkedContentType, linkedContentTitle } = link;
    const begun: Note = {
      type: 'note',
      id: newId(),
      profileId,
      linkedContentId,
      linkedContentType,
      linkedContentTitle,
      text,
      createdAtDate: now,
      updatedAtDate: now,
    };
    return { ...begun, ...known.get(linkedContentId), text, updatedAtDate: now };
  }

  /** Sends what was typed. `tell` is called with the note that is written. */
  async function write(
    contentId: string,
    profileId: string,
    tell?: (note: Note, isNew: boolean) => void,
  ): Promise<ProjectError | undefined> {
    const stored = known.get(contentId);
    const error = await unsavedNotes.hand(profileId, { linkedContentId: contentId }, async (entry) => {
      const { text, before } = entry;
      // A blank text begins no note.
      if (stored ? text === before : !text) {
        log('[NOTE]', 'Skipping updateNote because text is the same');
        return undefined;
      }
      const note = withText(entry, profileId);
      hold(note);
      // The journal shows a note on the day on which it was begun.
      helpers.showNote(note);
      tell?.(note, !stored);
      return stored
        ? updateNoteById(note.id, text, { ...stored, text: before })
        : addNewNote(note, text, profileId, note.id);
    });
    if (error?.kind !== 'notFound' || member !== profileId) return error;
    // The note was deleted on another device, or joined with another note.
    const found = await readNow(contentId, profileId);
    const isOther = !isProjectError(found) && found?.id !== stored?.id;
    return isOther ? write(contentId, profileId, tell) : error;
  }

  /** Reads the note, and sends a text that is still unsaved. If that is refused again, it stays in the editor. */
  async function readWithUnsaved(contentId: string, profileId: string) {
    const found = await readNow(contentId, profileId);
    const entry = unsavedNotes.get(profileId, { linkedContentId: contentId });
    if (!entry || member !== profileId) return found;
    const error = isProjectError(found) ? found : await write(contentId, profileId);
    if (member !== profileId) return null;
    return error ? { ...withText(entry, profileId), isUnsaved: true } : readNow(contentId, profileId);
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

  async function saveNote(lesson: Lesson, group?: ContentGroup) {
    const profileId = member;
    if (!profileId) return undefined;
    // Without this a member who saves before the stored note was read would begin a second one.
    const found = known.has(lesson.id) ? undefined : await readNow(lesson.id, profileId);
    if (isProjectError(found)) return found;
    return told(
      write(lesson.id, profileId, (note, isNew) => {
        if (isNew) score(note);
        report(isNew ? 'add-note' : 'edit-note', lesson, group);
      }),
    );
  }

  /** This note is changed by its id, without an editor. It has to be read again before the next save. */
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
      reads.clear();
      store.set({ lastSavedNote: undefined });
      // Texts that an earlier run has left unsaved are sent now.
      if (profileId)
        unsavedNotes.all(profileId).forEach(({ linkedContentId }) => read(linkedContentId, profileId));
    },
    /**
     * For a note that was refused, perhaps after it had waited for a connection and was shown as saved. Its member's
     * profile may not be here yet.
     */
    takeBack(write: Write) {
      const { stored, unsaved } = noteOfWrite(write) ?? {};
      if (!stored || !unsaved) return;
      unsavedNotes.takeBack(stored.profileId, unsaved);
      known.delete(stored.linkedContentId);
      // The journal shows only what is stored.
      helpers.showNote(stored);
    },
    operations: {
      getNoteByLinkedContentId: async (contentId) =>
        member ? ((await read(contentId, member)) ?? undefined) : undefined,
      heldNote(linkedContentId) {
        if (!member) return undefined;
        const typed = unsavedNotes.get(member, { linkedContentId });
        return typed?.text ? withText(typed, member) : (known.get(linkedContentId) ?? undefined);
      },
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
      keepNote({ id, title }, text, shown) {
        const link = { linkedContentId: id, linkedContentType: 'lesson', linkedContentTitle: title } as const;
        if (member) unsavedNotes.type(member, { ...link, text: text.trim() }, shown.trim());
      },
      saveNote,
    } satisfies Partial<NotesContextValue>,
  };
}
