import { use, useEffect, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { NotesContext } from '@/contexts/NotesContext';
import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { useStore } from '@/utils/createStore';
import { createNoteDraft } from './createNoteDraft';
import { useStable } from './useStable';

type Options = {
  /** The collection within which the lesson is heard. */
  collection?: ContentGroup;
  /** Gets the stored text, and returns the text with which the member begins. */
  begin?: (text: string) => string;
};

/**
 * The note on a lesson while it is written: give every lesson its own by `key`. What is typed is saved by itself, and
 * whichever way the screen is left. What could not be read, or not be saved, is tried again once there is a connection.
 */
export function useNoteDraft(lesson: Lesson, { collection, begin }: Options = {}) {
  const { getNoteByLinkedContentId, heldNote, saveNote, keepNote } = use(NotesContext);
  const notes = {
    getNoteByLinkedContentId: useStable(getNoteByLinkedContentId),
    heldNote,
    saveNote: useStable((about: Lesson) => saveNote(about, collection)),
    keepNote: useStable(keepNote),
  };
  const [draft] = useState(() => createNoteDraft(lesson, notes));
  const state = useStore(draft.store, (whole) => whole);

  const load = useStable(async () => {
    await draft.load();
    const { note, text } = draft.store.get();
    const started = begin?.(text) ?? text;
    if (note === 'ready' && started !== text) draft.change(started);
  });
  useEffect(() => {
    const reading = load();
    /** Without the stored note there is nothing else to do. */
    const loadOr = (otherwise: () => Promise<void>) =>
      void (draft.store.get().note === 'failed' ? load() : otherwise());
    const releases = [
      // The first reading may have begun without a connection, and fail only now.
      onReconnect(() => reading.then(() => loadOr(draft.flush))),
      watchAppPresence((presence) => (presence === 'active' ? loadOr(draft.readAgain) : void draft.flush())),
    ];
    return () => {
      releases.forEach((release) => release());
      void draft.flush();
    };
  }, [draft, load]);

  return { ...state, change: draft.change, load: () => void load(), saveNow: () => void draft.flush() };
}
