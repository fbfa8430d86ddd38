/** The arithmetic of the seek bar. Times in seconds, places on the bar from 0 to 1. */

/** How far the back and forward buttons jump. */
export const SKIP_S = 10;

export const clamp = (value: number, max: number) => Math.min(max, Math.max(0, value || 0));

export const formatRate = (rate: number) => `${rate}x`;

/** The place under a finger; the bar's start while its width is unknown. */
export const fractionAt = (x: number, barWidth: number) => (barWidth > 0 ? clamp(x / barWidth, 1) : 0);

/** The two times under the bar. While somebody drags, they tell where the finger is. */
export function shownTimes(position: number, duration: number, scrubbedTo?: number) {
  const total = Math.floor(clamp(duration, Infinity));
  const elapsed = Math.floor(scrubbedTo === undefined ? clamp(position, Infinity) : scrubbedTo * duration);
  return { elapsed, total, remaining: Math.max(0, total - elapsed) };
}
