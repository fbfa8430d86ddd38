/*
 * Builds the texts for counts and ages, the latter measured against the shared `clock`.
 */
import { clock } from '@/utils/clock';
import { counted } from '@/utils/counted';

export const formatPollMemberCountLabel = (count: number, verb = 'answered') =>
  `${count.toLocaleString()} member${count === 1 ? '' : 's'} ${verb}`;

const UNITS = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['day', 86_400],
  ['hour', 3600],
  ['minute', 60],
] as const;

/** "3 days ago". */
export function timeAgo(moment: number) {
  // A moment that lies ahead of the clock counts as 0 seconds ago.
  const seconds = Math.max(0, Math.round((clock.now() - moment) / 1000));
  // `UNITS` runs from long to short, so the first match is the largest unit that fits: 5400
  // seconds match the hour, and 1.5 is rounded to 2. Below 60 seconds nothing matches, and the
  // seconds themselves are counted.
  const [unit, length] = UNITS.find(([, each]) => seconds >= each) ?? ['second', 1];
  return `${counted(Math.round(seconds / length), unit)} ago`;
}
