/**
 * How many lines stay when a text is cut to `most`. An empty last line is left out, since the "…" would stand there
 * alone. Undefined when the whole text fits. `counts` are the lines that each paragraph takes.
 */
export function keptLines(paragraphs: readonly string[], counts: readonly number[], most: number) {
  let before = 0;
  let lastWritten = 1;
  for (const [index, paragraph] of paragraphs.entries()) {
    const after = before + counts[index];
    if (after > most) return before < most ? most : lastWritten;
    if (paragraph.trim()) lastWritten = after;
    before = after;
  }
  return undefined;
}
