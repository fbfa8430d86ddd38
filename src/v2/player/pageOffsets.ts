/** Where the column of pages comes to rest. */

export type PageLayout = { top: number; height: number };

/** The pages stand a little below the window's edge. */
const GAP = 12;

/**
 * `pages` in their order, those below the player's controls. The last one gets no stops inside. What floats over the
 * column's upper edge is its `cover`: pages rest below it.
 */
export function snapOffsets(pages: readonly PageLayout[], viewport: number, content: number, cover = 0) {
  const screen = viewport - cover;
  const drawn = pages.filter(({ height }) => height > 0);
  const offsets = [0];
  drawn.forEach(({ top, height }, index) => {
    const start = Math.max(0, Math.round(top - GAP - cover));
    offsets.push(start);
    if (index === drawn.length - 1 || screen <= 0) return;
    for (let stop = start + screen; stop < top + height - viewport; stop += screen)
      offsets.push(Math.round(stop));
  });
  const last = content > 0 && viewport > 0 ? Math.max(0, content - viewport) : Infinity;
  return [...new Set(offsets.map((offset) => Math.min(offset, last)))];
}

/** Where a page begins, as far as the column can be scrolled. */
export const offsetOf = (page: PageLayout, viewport: number, content: number, cover: number) =>
  snapOffsets([page], viewport, content, cover).at(-1) ?? 0;
