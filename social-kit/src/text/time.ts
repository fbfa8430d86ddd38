import { useClock } from '@/device/clock/useClock';
import { clock } from '@/utils/clock';

const units = [
  { seconds: 31_536_000, one: 'year', many: 'years' },
  { seconds: 86_400, one: 'day', many: 'days' },
  { seconds: 3600, one: 'hour', many: 'hours' },
  { seconds: 60, one: 'min', many: 'mins' },
];

/** How long ago it was: "Just now", "1 min ago", "3 days ago". */
function timeDifference(date: string | number | Date) {
  const seconds = Math.trunc((clock.now() - new Date(date).getTime()) / 1000);
  const unit = units.find((entry) => seconds >= entry.seconds);
  if (!unit) return 'Just now';
  const count = Math.floor(seconds / unit.seconds);
  return `${count} ${count === 1 ? unit.one : unit.many} ago`;
}

/** The same for a text on the screen: it grows older with the clock. */
export const useTimeDifference = (date: string | number | Date) => useClock(() => timeDifference(date));
