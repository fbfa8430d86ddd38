/**
 * Where a rail rests so that each card stands in the middle of the page; the first ones stop at the start, the last
 * ones at the end. The last card may have a width of its own.
 */
export function centerSnapOffsets(
  count: number,
  cardWidth: number,
  gap: number,
  sidePadding: number,
  pageWidth: number,
  lastWidth = cardWidth,
) {
  const step = cardWidth + gap;
  const farthest = Math.max(0, 2 * sidePadding + (count - 1) * step + lastWidth - pageWidth);
  return Array.from({ length: count }, (_, index) => {
    const width = index === count - 1 ? lastWidth : cardWidth;
    const centred = sidePadding + index * step - (pageWidth - width) / 2;
    return Math.round(Math.min(Math.max(centred, 0), farthest));
  });
}

/** The item whose resting place is the nearest. Of several at the end of the way it is the last one. */
export function nearestStop(stops: readonly number[], offset: number) {
  let nearest = 0;
  stops.forEach((stop, index) => {
    const closer = Math.abs(stops[nearest] - offset) - Math.abs(stop - offset);
    if (closer > 0 || (closer === 0 && offset > 0)) nearest = index;
  });
  return nearest;
}
