import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';

/** Consecutive quarters have consecutive indexes. */
export function quarterIndex(time: number) {
  const date = new Date(time);
  return date.getFullYear() * 4 + Math.floor(date.getMonth() / 3);
}

/** "Q1 2026" */
export const quarterLabel = (index: number) => `Q${(index % 4) + 1} ${Math.floor(index / 4)}`;
export const diagQuarterLabel = (time: number) => quarterLabel(quarterIndex(time));

/** The first moment of the next quarter: from then on the member is due again. */
export function nextCheckInAt(time: number) {
  const next = quarterIndex(time) + 1;
  return new Date(Math.floor(next / 4), (next % 4) * 3, 1).getTime();
}

/** "5 Mar 2026" */
export const formatDiagDate = (time: number) => parseDateToStringWithFormat(time, format.dayMonthYear);
