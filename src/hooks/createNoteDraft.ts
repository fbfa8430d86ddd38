import type { Lesson } from '@/api/lessons/types';
import type { NotesContextValue } from '@/contexts/NotesContext';
import { areWritesKept } from '@/services/documents';
import { createStore } from '@/utils/createStore';
import { isProjectError } from '@/utils/errors';

const SAVE_AFTER_MS = 700;

export type NoteDraftState = {
  /** Nobody can write before the stored note is known: otherwise a second note would begin over it. */
  note: 'loading' | 'ready' | 'failed';
  text: string;
  save: 'idle' | 'saving' | 'saved' | 'failed';
};

type Notes = Pick<NotesContextValue, 'getNoteByLinkedContentId' | 'heldNote' | 'saveNote' | 'keepNote'>;

/** The member's note on one lesson, saved by itself while it is written. */
export function createNoteDraft(lesson: Lesson, notes: Notes) {
  const text = notes.heldNote(lesson.id)?.text ?? '';
  const store = createStore<NoteDraftState>({ note: 'loading', text, save: 'idle' });
  /** Whether something was typed that was not handed over yet. */
  let isPending = false;
  /** How many saves are on their way. */
  let saves = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function load() {
    store.set({ note: 'loading' });
    const found = await notes.getNoteByLinkedContentId(lesson.id);
    if (isProjectError(found)) return store.set({ note: 'failed' });
    store.set({ note: 'ready', text: found?.text ?? '' });
    if (!found?.isUnsaved) return;
    isPending = true;
    store.set({ save: 'failed' });
  }

  /** Another device may have changed the note. What is being written here stays. */
  async function readAgain() {
    const isBusy = () => saves > 0 || isPending || store.get().note !== 'ready';
    if (isBusy()) return;
    const found = await notes.getNoteByLinkedContentId(lesson.id);
    if (isProjectError(found) || isBusy()) return;
    const text = found?.text ?? '';
    if (text !== store.get().text.trim()) store.set({ text });
  }

  /** The write was accepted. But if the device can't keep it and the backend can't be reached, it isn't safe yet. */
  async function confirm() {
    const areKept = await areWritesKept();
    if (!saves && !isPending) store.set({ save: areKept ? 'saved' : 'failed' });
  }

  async function flush() {
    clearTimeout(timer);
    if (!isPending) {
      if (!saves && store.get().save === 'failed') await confirm();
      return;
    }
    isPending = false;
    if (!store.get().text.trim() && !notes.heldNote(lesson.id)) return store.set({ save: 'idle' });
    saves += 1;
    store.set({ save: 'saving' });
    const error = await notes.saveNote(lesson);
    saves -= 1;
    if (error) {
      isPending = true;
      store.set({ save: 'failed' });
    } else if (!saves) await confirm();
  }

  function change(text: string) {
    if (store.get().note !== 'ready') return;
    isPending = true;
    notes.keepNote(lesson, text, store.get().text);
    store.set({ text, save: 'saving' });
    clearTimeout(timer);
    timer = setTimeout(flush, SAVE_AFTER_MS);
  }

  return { store, load, readAgain, change, flush };
}
