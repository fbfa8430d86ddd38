import { getJournalTabData } from '@/api/journal';
import { withWritten } from '@/api/journal/withWritten';
import { journalRecord } from '@/api/journal/journalRecord';
import type { JournalTabData } from '@/api/journal/types';
import { keepLast, lastAnswer } from '@/api/lastAnswers';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { dayKeyOf, momentOf, noonOf, type CalendarDay } from './days';

type ReadDay = CalendarDay & { data: JournalTabData };

const KEPT_AS = 'activity-days';
/** A month of them opens at once, and without a connection. */
const MOST_KEPT = 31;

const keyOf = ({ year, month, day }: CalendarDay) => dayKeyOf(year, month, day);
const byKey = (days: readonly ReadDay[]) => Object.fromEntries(days.map((day) => [keyOf(day), day]));

/**
 * The days that the screen has read: each once while it is open, and before that as they were last time. What is
 * written meanwhile they know all the same.
 */
export function createActivityDays(memberId = '') {
  const current = (day: ReadDay): ReadDay => {
    const data = withWritten(journalRecord.store.get(), memberId, noonOf(day), day.data);
    return data === day.data ? day : { ...day, data };
  };

  const known = (lastAnswer(KEPT_AS, []) as ReadDay[] | undefined) ?? [];
  const keep = keepLast(KEPT_AS, []);
  const store = createStore<Record<string, ReadDay>>(byKey(known.map(current)));
  const isRead = new Set<string>();
  const underWay = new Map<string, Promise<JournalTabData | undefined | ProjectError>>();

  async function readOnce(date: CalendarDay): Promise<ReadDay | ProjectError> {
    const key = keyOf(date);
    const reading =
      underWay.get(key) ??
      getJournalTabData.orError(momentOf(date).toISOString()).finally(() => underWay.delete(key));
    underWay.set(key, reading);
    const data = await reading;
    if (!data) return getProjectErrorForCode();
    return isProjectError(data) ? data : current({ ...date, data });
  }

  return {
    store,
    follow: () => store.set((days) => byKey(Object.values(days).map(current))),
    /** Shows the new days together, and gives the error of one that could not be read. */
    async load(year: number, month: number, days: readonly number[]) {
      const missing = days.filter((day) => !isRead.has(dayKeyOf(year, month, day)));
      const answers = await Promise.all(missing.map((day) => readOnce({ year, month, day })));
      const found = answers.flatMap((answer) => (isProjectError(answer) ? [] : answer));
      if (found.length) {
        found.forEach((day) => isRead.add(keyOf(day)));
        store.set(byKey(found));
        const newestFirst = Object.values(store.get()).sort((one, other) => +noonOf(other) - +noonOf(one));
        keep(newestFirst.slice(0, MOST_KEPT));
      }
      return answers.find(isProjectError);
    },
  };
}
