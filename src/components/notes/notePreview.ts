const LONGEST = 30;

/** The beginning of a note, in one line. */
export function notePreview(text = '') {
  const beginning = text.replace(/\s+/g, ' ').trim().slice(0, LONGEST);
  if (!beginning) return '';
  return beginning.trim() + (text.length > beginning.length ? '...' : '');
}
