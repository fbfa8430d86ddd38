import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarDay } from '@/api/journal/types';
import type { JournalCalendarOverview } from '@/contexts/JournalingContext';
import { clock } from '@/utils/clock';
import { getLastMonday, getLocalDayKey, getNextSunday } from '@/utils/dateFormat';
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

const weekAround = (date: Date) => ({
  startDate: getLocalDayKey(getLastMonday(date)),
  endDate: getLocalDayKey(getNextSunday(date)),
});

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
      const content = await getJournalCalendarOverview.orError(startDate, endDate);
      if (isLate() || load !== latest) return;
      const hasFailed = !!isProjectError(content);
      isDue = hasFailed;
      if (hasFailed && isHeld) return;
      const overview = { updatedAt: clock.date(), startDate, endDate, content: hasFailed ? [] : content };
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
