import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import type { NotesContextValue } from '@/contexts/NotesContext';
import { areWritesKept } from '@/services/documents';
import { createStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';

const SAVE_AFTER_MS = 700;

export type NoteDraftState = {
  /** The stored note has to be known before anybody writes: one note must not begin over another. */
  note: 'loading' | 'ready' | 'failed';
  text: string;
  save: 'idle' | 'saving' | 'saved' | 'failed';
};

type Notes = Pick<NotesContextValue, 'getNoteByLinkedContentId' | 'heldNote' | 'saveNote' | 'keepNote'>;

/** The member's note on one lesson, saved by itself while it is written. */
export function createNoteDraft(lesson: Lesson, notes: Notes) {
  const text = notes.heldNote(lesson.id)?.text ?? '';
  const store = createStore<NoteDraftState>({ note: 'loading', text, save: 'idle' });
  let stored: Note | undefined;
  /** Text that was not handed over yet. */
  let pending: string | undefined;
  let isSaving = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function load() {
    store.set({ note: 'loading' });
    const found = await notes.getNoteByLinkedContentId(lesson.id);
    if (isProjectError(found)) return store.set({ note: 'failed' });
    stored = found;
    store.set({ note: 'ready', text: found?.text ?? '' });
    if (!found?.isUnsaved) return;
    pending = found.text;
    store.set({ save: 'failed' });
  }

  /** Somebody may have written on elsewhere. What is being written here stays. */
  async function readAgain() {
    const isBusy = () => isSaving || pending !== undefined || store.get().note !== 'ready';
    if (isBusy()) return;
    const found = await notes.getNoteByLinkedContentId(lesson.id);
    if (isProjectError(found) || isBusy()) return;
    stored = found;
    const text = found?.text ?? '';
    if (text !== store.get().text.trim()) store.set({ text });
  }

  /** It was taken. That is no promise where the device keeps nothing and the backend can't be reached. */
  async function confirm() {
    const areKept = await areWritesKept();
    if (!isSaving && pending === undefined) store.set({ save: areKept ? 'saved' : 'failed' });
  }

  /** One save at a time; what is written meanwhile follows it. */
  async function flush() {
    clearTimeout(timer);
    if (!isSaving && pending === undefined && store.get().save === 'failed') await confirm();
    if (isSaving || pending === undefined) return;
    const text = pending;
    pending = undefined;
    if (!stored && !text.trim()) return store.set({ save: 'idle' });
    isSaving = true;
    store.set({ save: 'saving' });
    const saved = await notes.saveNote(lesson, text, undefined, stored);
    isSaving = false;
    if (isProjectError(saved)) {
      pending ??= text;
      store.set({ save: 'failed' });
      return;
    }
    stored = saved ?? stored;
    if (pending === undefined) await confirm();
    else await flush();
  }

  function change(text: string) {
    if (store.get().note !== 'ready') return;
    pending = text;
    notes.keepNote(lesson, text, stored);
    store.set({ text, save: 'saving' });
    clearTimeout(timer);
    timer = setTimeout(flush, SAVE_AFTER_MS);
  }

  return { store, load, readAgain, change, flush };
}
