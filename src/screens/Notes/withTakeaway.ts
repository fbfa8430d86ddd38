/** A note with a takeaway on a line of its own, unless the note has it already. */
export function withTakeaway(note: string, takeaway = '') {
  const added = takeaway.trim();
  if (!added || note.includes(added)) return note;
  return note.trim() ? `${note.trimEnd()}\n${added}` : added;
}
