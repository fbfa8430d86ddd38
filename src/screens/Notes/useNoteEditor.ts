import { use, useEffect, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { notifyNotesSaved } from '@/api/notes/notesEvents';
import { NotesContext } from '@/contexts/NotesContext';
import { watchAppPresence } from '@/device/appState';
import { createNoteDraft } from '@/hooks/createNoteDraft';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { withTakeaway } from './withTakeaway';

/** The note on a lesson while it is written. What is typed is saved by itself, and whichever way the screen is left. */
export function useNoteEditor(lesson: Lesson, collection?: ContentGroup, takeaway?: string) {
  const { getNoteByLinkedContentId, saveNote, keepNote } = use(NotesContext);
  const notes = {
    getNoteByLinkedContentId: useStable(getNoteByLinkedContentId),
    saveNote: useStable<Parameters<typeof saveNote>, ReturnType<typeof saveNote>>(
      (about, text, _, existing) => saveNote(about, text, collection, existing),
    ),
    keepNote: useStable(keepNote),
    onSaved: notifyNotesSaved,
  };
  const [draft] = useState(() => createNoteDraft(lesson, notes));
  const state = useStore(draft.store, (whole) => whole);

  const load = useStable(async () => {
    await draft.load();
    const { note, text } = draft.store.get();
    const started = withTakeaway(text, takeaway);
    if (note === 'ready' && started !== text) draft.change(started);
  });
  useEffect(() => {
    void load();
    const release = watchAppPresence((presence) => presence === 'background' && void draft.flush());
    return () => {
      release();
      void draft.flush();
    };
  }, [draft, load]);

  return { ...state, change: draft.change, load: () => void load(), saveNow: () => void draft.flush() };
}
