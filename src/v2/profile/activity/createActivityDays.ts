import { getJournalTabData } from '@/api/journal';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { toActivityDay, type ActivityDay } from './activityDay';
import { calendarDayOf, dayKeyOf } from './days';

const todayKey = () => {
  const { year, month, day } = calendarDayOf(clock.date());
  return dayKeyOf(year, month, day);
};

/** The days that one opening of the screen has read, each once. */
export function createActivityDays() {
  const store = createStore<Record<string, ActivityDay>>({});
  const underWay = new Map<string, Promise<ActivityDay | ProjectError>>();
  /** The journal's state for which today was read: it can change while the screen is open. */
  let todaysRevision: number | undefined;

  async function read(year: number, month: number, day: number) {
    const data = await getJournalTabData.orError(new Date(Date.UTC(year, month, day, 12)).toISOString());
    if (!data) return getProjectErrorForCode();
    return isProjectError(data) ? data : toActivityDay({ year, month, day }, data);
  }

  function readOnce(year: number, month: number, day: number, key: string) {
    const running = underWay.get(key);
    if (running) return running;
    const reading = read(year, month, day).finally(() => underWay.delete(key));
    underWay.set(key, reading);
    return reading;
  }

  /** Shows the new days together, and gives the error of one that could not be read. */
  async function load(year: number, month: number, days: readonly number[], revision: number) {
    const today = todayKey();
    const wanted = days
      .map((day) => ({ day, key: dayKeyOf(year, month, day) }))
      .filter(({ key }) => !store.get()[key] || (key === today && todaysRevision !== revision));
    if (wanted.some(({ key }) => key === today)) todaysRevision = revision;
    const answers = await Promise.all(wanted.map(({ day, key }) => readOnce(year, month, day, key)));
    store.set(
      Object.fromEntries(
        answers.flatMap((answer, index) => (isProjectError(answer) ? [] : [[wanted[index].key, answer]])),
      ),
    );
    return answers.find(isProjectError);
  }

  return { store, load };
}
