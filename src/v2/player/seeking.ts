/** The arithmetic of the seek bar. Times in seconds, places on the bar from 0 to 1. */

/** How far the back and forward buttons jump. */
export const SKIP_S = 10;

export const clamp = (value: number, max: number) => Math.min(max, Math.max(0, value || 0));

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** 07 seconds are "00:07", two hours "120:00". */
export function formatTime(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds) || 0);
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`;
}

export const formatRate = (rate: number) => `${rate}x`;

/** The place under a finger; the bar's start while its width is unknown. */
export const fractionAt = (x: number, barWidth: number) => (barWidth > 0 ? clamp(x / barWidth, 1) : 0);

/** The two times under the bar. While somebody drags, they tell where the finger is. */
export function shownTimes(position: number, duration: number, scrubbedTo?: number) {
  const total = Math.floor(clamp(duration, Infinity));
  const elapsed = Math.floor(scrubbedTo === undefined ? clamp(position, Infinity) : scrubbedTo * duration);
  return { elapsed, total, remaining: Math.max(0, total - elapsed) };
}
