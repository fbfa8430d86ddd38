import { getJournalTabData } from '@/api/journal';
import { withWritten } from '@/api/journal/withWritten';
import { journalRecord } from '@/api/journal/journalRecord';
import type { JournalTabData } from '@/api/journal/types';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { dayKeyOf, momentOf, noonOf, type CalendarDay } from './days';

type ReadDay = CalendarDay & { data: JournalTabData };

/** The days that one opening of the screen has read, each once. What is written meanwhile they know all the same. */
export function createActivityDays(memberId = '') {
  const store = createStore<Record<string, ReadDay>>({});
  const underWay = new Map<string, Promise<JournalTabData | undefined | ProjectError>>();

  const current = (day: ReadDay): ReadDay => {
    const data = withWritten(journalRecord.store.get(), memberId, noonOf(day), day.data);
    return data === day.data ? day : { ...day, data };
  };

  async function readOnce({ year, month, day }: CalendarDay): Promise<ReadDay | ProjectError> {
    const key = dayKeyOf(year, month, day);
    const reading =
      underWay.get(key) ??
      getJournalTabData
        .orError(momentOf({ year, month, day }).toISOString())
        .finally(() => underWay.delete(key));
    underWay.set(key, reading);
    const data = await reading;
    if (!data) return getProjectErrorForCode();
    return isProjectError(data) ? data : current({ year, month, day, data });
  }

  return {
    store,
    follow: () =>
      store.set((days) => Object.fromEntries(Object.entries(days).map(([key, day]) => [key, current(day)]))),
    /** Shows the new days together, and gives the error of one that could not be read. */
    async load(year: number, month: number, days: readonly number[]) {
      const missing = days.filter((day) => !store.get()[dayKeyOf(year, month, day)]);
      const answers = await Promise.all(missing.map((day) => readOnce({ year, month, day })));
      store.set(
        Object.fromEntries(
          answers.flatMap((answer, index) =>
            isProjectError(answer) ? [] : [[dayKeyOf(year, month, missing[index]), answer]],
          ),
        ),
      );
      return answers.find(isProjectError);
    },
  };
}
