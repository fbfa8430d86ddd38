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
/** So many days are kept on the device: the latest month opens at once, and without a connection. */
const MOST_KEPT = 31;

const keyOf = ({ year, month, day }: CalendarDay) => dayKeyOf(year, month, day);
const byKey = (days: readonly ReadDay[]) => Object.fromEntries(days.map((day) => [keyOf(day), day]));

/**
 * The days that the activity screen shows. Each is read once while the screen is open, and until then it is shown as it
 * was kept on the device. What the member writes meanwhile is added at once.
 */
export function createActivityDays(memberId = '') {
  const current = (day: ReadDay): ReadDay => {
    const data = withWritten(journalRecord.store.get(), memberId, noonOf(day), day.data);
    return data === day.data ? day : { ...day, data };
  };

  const known = (lastAnswer(KEPT_AS, []) as ReadDay[] | undefined) ?? [];
  const keep = keepLast(KEPT_AS, []);
  /** Null: the day could not be read. */
  const store = createStore<Record<string, ReadDay | null>>(byKey(known.map(current)));
  const held = () => Object.values(store.get()).flatMap((day) => day ?? []);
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
    follow: () => store.set(byKey(held().map(current))),
    /**
     * Shows each day once those before it in the list are there or have failed, so that none is pushed down by another.
     * Gives the error of one that could not be read.
     */
    async load(year: number, month: number, days: readonly number[]) {
      const missing = days.filter((day) => !isRead.has(dayKeyOf(year, month, day)));
      const answers = new Map<number, ReadDay | ProjectError>();
      let shown = 0;
      async function read(day: number) {
        answers.set(day, await readOnce({ year, month, day }));
        const next: Record<string, ReadDay | null> = {};
        for (let answer; (answer = answers.get(missing[shown])); shown += 1) {
          const key = dayKeyOf(year, month, missing[shown]);
          if (!isProjectError(answer)) isRead.add(key);
          // What is known of a day from last time stays when it can't be read anew.
          next[key] = isProjectError(answer) ? (store.get()[key] ?? null) : answer;
        }
        if (Object.keys(next).length) store.set(next);
      }
      await Promise.all(missing.map(read));
      const newestFirst = held().sort((one, other) => +noonOf(other) - +noonOf(one));
      if (missing.length) keep(newestFirst.slice(0, MOST_KEPT));
      return [...answers.values()].find(isProjectError);
    },
  };
}
