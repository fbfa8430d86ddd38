export const ROW_HEIGHT = 44;
/** Between a box and its list. */
const GAP = 6;
const BORDERS = 2;

/** Downwards wherever the list fits, or where there is more room. */
export function opensUpwards(optionCount: number, roomAbove: number, spaceBelow: number) {
  const roomBelow = spaceBelow - GAP;
  return roomBelow < optionCount * ROW_HEIGHT + BORDERS && roomAbove > roomBelow;
}
