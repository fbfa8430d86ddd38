import { clock } from '@/utils/clock';
import { format, getDifferenceInDays, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { fmtK } from '@/v2/lib/fmtK';
import type { SessionCardModel } from '@/v2/lib/sessionCards';

/** Says of which day an earlier daily session was. */
export function backlogKickerFor(date?: Date) {
  if (!date) return undefined;
  const days = getDifferenceInDays(clock.now(), date);
  if (days <= 0) return undefined;
  if (days === 1) return "YESTERDAY'S KELO SESSION";
  return parseDateToStringWithFormat(date, format.monthDay).toUpperCase();
}

export function kickerOf({ isDailyBacklog, realLesson }: SessionCardModel, isTop: boolean) {
  if (isTop) return "TODAY'S KELO SESSION";
  return isDailyBacklog ? backlogKickerFor(realLesson?.publishedAtDate) : undefined;
}

/** How many members took part in a session so far. */
export function joinedText(count = 0) {
  if (count <= 0) return 'Join the conversation';
  return `${fmtK(count)} ${count === 1 ? 'member' : 'members'} joined this conversation`;
}
