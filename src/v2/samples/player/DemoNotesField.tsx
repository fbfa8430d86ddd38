/*
 * Keeps the typed note in component state, so the text lasts only as long as this field stays
 * mounted.
 */
import { useState } from 'react';

import { NotesFrame } from '@/v2/player/NotesFrame';
import { NotesInput, type WritingProps } from '@/v2/player/NotesInput';

/** Whatever is written stays here. */
export function DemoNotesField(props: WritingProps) {
  const [text, setText] = useState('');
  return (
    <NotesFrame>
      <NotesInput {...props} text={text} onChange={setText} />
    </NotesFrame>
  );
}
