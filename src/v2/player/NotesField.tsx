/*
 * Binds the note draft of one lesson to its input and a status line. Typing goes to `change`, and
 * leaving the field calls `saveNow`. The field is editable only once the note is `ready`.
 */
import type { Lesson } from '@/api/lessons/types';
import type { NoteDraftState } from '@/hooks/createNoteDraft';
import { useNoteDraft } from '@/hooks/useNoteDraft';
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
  const { note, text, save, change, load, saveNow } = useNoteDraft(lesson);
  // A failed load comes first: retrying then loads the note, and saving is offered again only if
  // the save itself failed.
  const retry = note === 'failed' ? load : save === 'failed' ? saveNow : undefined;
  return (
    <NotesFrame status={note === 'failed' ? "Couldn't load your note" : STATUS[save]} onRetry={retry}>
      <NotesInput {...props} text={text} editable={note === 'ready'} onChange={change} onBlur={saveNow} />
    </NotesFrame>
  );
}
