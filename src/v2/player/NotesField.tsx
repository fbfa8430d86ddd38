import { use, useEffect, useState } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { notifyNotesSaved } from '@/api/notes/notesEvents';
import { NotesContext } from '@/contexts/NotesContext';
import { createNoteDraft, type NoteDraftState } from '@/hooks/createNoteDraft';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { NotesFrame } from './NotesFrame';
import { NotesInput, type WritingProps } from './NotesInput';

const STATUS: Record<NoteDraftState['save'], string> = {
  idle: '',
  saving: 'Saving…',
  saved: 'Saved',
  failed: 'Not saved',
};

/** The member's own notes on one lesson: give every lesson its own by `key`. */
export function NotesField({ lesson, ...props }: WritingProps & { lesson: Lesson }) {
  const { getNoteByLinkedContentId, saveNote, keepNote } = use(NotesContext);
  const notes = {
    getNoteByLinkedContentId: useStable(getNoteByLinkedContentId),
    saveNote: useStable(saveNote),
    keepNote: useStable(keepNote),
    onSaved: notifyNotesSaved,
  };
  const [draft] = useState(() => createNoteDraft(lesson, notes));
  const { note, text, save } = useStore(draft.store, (state) => state);

  useEffect(() => {
    draft.load();
    return () => void draft.flush();
  }, [draft]);

  const retry = note === 'failed' ? draft.load : save === 'failed' ? draft.flush : undefined;
  return (
    <NotesFrame status={note === 'failed' ? "Couldn't load your note" : STATUS[save]} onRetry={retry}>
      <NotesInput
        {...props}
        text={text}
        editable={note === 'ready'}
        onChange={draft.change}
        onBlur={draft.flush}
      />
    </NotesFrame>
  );
}
