import { PLAYER_PROGRESS_INITIAL_VALUE, PROGRESS_END_EPSILON_SECONDS } from '@/defines';
import { parseTimeFromNumber } from '@/utils/dateFormat';

/** What the bar shows of a position. Shortly before its end a lesson counts as over. */
export function playerTimes(position: number, duration: number) {
  const isAtEnd = duration > 0 && Math.abs(duration - position) <= PROGRESS_END_EPSILON_SECONDS;
  const shown = isAtEnd ? duration : position;
  const remaining = Math.abs(duration - shown);
  return {
    shown,
    elapsed: parseTimeFromNumber(shown),
    remaining: `-${remaining ? parseTimeFromNumber(remaining) : PLAYER_PROGRESS_INITIAL_VALUE}`,
  };
}
