import { clock } from '@/utils/clock';

const units = [
  { seconds: 31_536_000, one: 'year', many: 'years' },
  { seconds: 86_400, one: 'day', many: 'days' },
  { seconds: 3600, one: 'hour', many: 'hours' },
  { seconds: 60, one: 'min', many: 'mins' },
];

/** How long ago it was: "Just now", "1 min ago", "3 days ago". */
export function timeDifference(date: string | number | Date) {
  const seconds = Math.trunc((clock.now() - new Date(date).getTime()) / 1000);
  const unit = units.find((entry) => seconds >= entry.seconds);
  if (!unit) return 'Just now';
  const count = Math.floor(seconds / unit.seconds);
  return `${count} ${count === 1 ? unit.one : unit.many} ago`;
}

/** Worked out once for each date: a text on the screen doesn't change by itself. */
export const useTimeDifference = timeDifference;
