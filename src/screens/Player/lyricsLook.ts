/** A line by its distance from the one that is being spoken. */
const LOOKS = [
  { opacity: 1, fontSize: 16 },
  { opacity: 0.45, fontSize: 13 },
  { opacity: 0.2, fontSize: 11 },
  { opacity: 0.08, fontSize: 11 },
] as const;

export const lyricsLook = (distance: number) => LOOKS[Math.min(distance, LOOKS.length - 1)];

/** Before the first line nothing is spoken: it is the next one. */
export const distanceFrom = (active: number, index: number) =>
  active < 0 ? index + 1 : Math.abs(index - active);
