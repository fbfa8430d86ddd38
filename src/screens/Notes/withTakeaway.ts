/** A note with a takeaway on a line of its own, and room to write below it. One that the note has already isn't added. */
export function withTakeaway(note: string, takeaway = '') {
  const added = takeaway.trim();
  if (!added || note.includes(added)) return note;
  return note.trim() ? `${note.trimEnd()}\n${added}\n` : added;
}
