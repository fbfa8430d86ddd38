import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarDay } from '@/api/journal/types';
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

type Marks = Partial<Omit<JournalCalendarDay, 'date'>>;

/** Sets a day's marks. The day is added if the overview doesn't hold it yet. */
function marked(overview: JournalCalendarOverview, date: string, marks: Marks): JournalCalendarOverview {
  const known = overview.content.find((day) => day.date === date);
  const day = { hasJournal: false, hasReflection: false, hasNote: false, ...known, date, ...marks };
  return {
    ...overview,
    content: known
      ? overview.content.map((each) => (each === known ? day : each))
      : [...overview.content, day],
  };
}

const isDay = (text: string) =>
  !Number.isNaN(parseEverythingToDate(text, format.nonReadableYearMonthDay)?.getTime() ?? NaN);

const weekAround = (date: Date) => ({
  startDate: getLocalDayKey(getLastMonday(date)),
  endDate: getLocalDayKey(getNextSunday(date)),
});

async function fetchOverview(startDate: string, endDate: string) {
  const content = await getJournalCalendarOverview.orError(startDate, endDate);
  const hasFailed = !!isProjectError(content);
  return {
    hasFailed,
    overview: { updatedAt: clock.date(), startDate, endDate, content: hasFailed ? [] : content },
  };
}

/**
 * Gives nothing when the days could not be read, or when either text is no day. Without them it is the week around
 * `date`.
 */
export async function fetchMarks(date: Date, startDate?: string, endDate?: string) {
  const week = weekAround(date);
  const [start, end] = [startDate ?? week.startDate, endDate ?? week.endDate];
  if (!isDay(start) || !isDay(end)) return undefined;
  const { hasFailed, overview } = await fetchOverview(start, end);
  return hasFailed ? undefined : overview;
}

type Needs = { get: () => JournalCalendarOverview | undefined; set: (next: JournalCalendarOverview) => void };

/** What was written on each day of the shown week. */
export function createWeekMarks({ get, set }: Needs) {
  let isDue = false;
  let latest = 0;
  /** Days that were marked here since the last request: its answer may not know of them. */
  let changes: [day: string, marks: Marks][] = [];
  return {
    /** The held marks may be wrong: the next load asks for them again. */
    setDue(value: boolean) {
      isDue = value;
      changes = [];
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
      set(changes.reduce((week, change) => marked(week, ...change), overview));
      if (!hasFailed) changes = [];
    },
    mark(date: Date, marks: Marks) {
      const day = getLocalDayKey(date);
      changes.push([day, marks]);
      const held = get();
      if (held) set(marked(held, day, marks));
    },
  };
}
