import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarOverview } from '@/contexts/JournalingContext';
import { clock } from '@/utils/clock';
import {
  format,
  getLastMonday,
  getLocalDayKey,
  getNextSunday,
  parseEverythingToDate,
} from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { getUpdatedCalendarOverviewWithNewData, type Marks } from './merge';

const isDay = (text: string) =>
  !Number.isNaN(parseEverythingToDate(text, format.nonReadableYearMonthDay)?.getTime() ?? NaN);

const weekAround = (date: Date) => ({
  startDate: getLocalDayKey(getLastMonday(date)),
  endDate: getLocalDayKey(getNextSunday(date)),
});

async function fetchOverview(startDate: string, endDate: string) {
  const content = await getJournalCalendarOverview.orError(startDate, endDate);
  const hasFailed = !content || !!isProjectError(content);
  return {
    hasFailed,
    overview: { updatedAt: clock.date(), startDate, endDate, content: hasFailed ? [] : content },
  };
}

/** Gives nothing when either text is no day. Without them it is the week around `date`. */
export async function fetchMarks(date: Date, startDate?: string, endDate?: string) {
  const week = weekAround(date);
  const [start, end] = [startDate ?? week.startDate, endDate ?? week.endDate];
  return isDay(start) && isDay(end) ? (await fetchOverview(start, end)).overview : undefined;
}

type Needs = { get: () => JournalCalendarOverview | undefined; set: (next: JournalCalendarOverview) => void };

/** What was written on each day of the shown week. */
export function createWeekMarks({ get, set }: Needs) {
  let isDue = false;
  let latest = 0;
  /** Marked since the last answer, which may not have known of it. */
  let marked: [day: string, marks: Marks][] = [];
  return {
    /** The held marks may be wrong: the next load asks for them again. */
    setDue(value: boolean) {
      isDue = value;
      marked = [];
    },
    async load(date: Date, isLate: () => boolean) {
      const { startDate, endDate } = weekAround(date);
      const held = get();
      const isHeld = held?.startDate === startDate && held.endDate === endDate;
      if (isHeld && !isDue) return;
      const load = (latest += 1);
      const { hasFailed, overview } = await fetchOverview(startDate, endDate);
      if (isLate() || load !== latest) return;
      isDue = hasFailed;
      if (hasFailed && isHeld) return;
      set(marked.reduce((week, change) => getUpdatedCalendarOverviewWithNewData(week, ...change), overview));
      if (!hasFailed) marked = [];
    },
    mark(date: Date, marks: Marks) {
      const day = getLocalDayKey(date);
      marked.push([day, marks]);
      const held = get();
      if (held) set(getUpdatedCalendarOverviewWithNewData(held, day, marks));
    },
  };
}
