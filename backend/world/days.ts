/** Calendar days as people live them: written yyyy-MM-dd, in a time zone. */
const writers = new Map<string, Intl.DateTimeFormat>();

export function validTimeZone(name: unknown) {
  if (typeof name !== 'string' || !name) return 'UTC';
  if (writers.has(name)) return name;
  try {
    writers.set(name, new Intl.DateTimeFormat('en-CA', { timeZone: name, dateStyle: 'short' }));
    return name;
  } catch {
    return 'UTC';
  }
}

export function dayOf(time: number, timeZone: string) {
  const zone = validTimeZone(timeZone);
  const writer =
    writers.get(zone) ?? new Intl.DateTimeFormat('en-CA', { timeZone: zone, dateStyle: 'short' });
  writers.set(zone, writer);
  return writer.format(time);
}

/** Days are counted on noon in UTC, where no clock is ever changed. */
const noon = (day: string) => new Date(`${day}T12:00:00Z`);

export function addDays(day: string, count: number) {
  const date = noon(day);
  date.setUTCDate(date.getUTCDate() + count);
  return date.toISOString().slice(0, 10);
}

export const daysBetween = (from: string, to: string) =>
  Math.round((noon(to).getTime() - noon(from).getTime()) / 86_400_000);

/** The Monday of the day's week. */
export const mondayOf = (day: string) => addDays(day, -((noon(day).getUTCDay() + 6) % 7));

const months = ['JAN', 'FEB', 'MAR', 'APR', 'MAY', 'JUN', 'JUL', 'AUG', 'SEP', 'OCT', 'NOV', 'DEC'];

/** The form in which the journal names its days: 07-JUN-2025. */
export function journalDay(day: string) {
  const [year, month, date] = day.split('-');
  return `${date}-${months[Number(month) - 1]}-${year}`;
}

export function dayOfJournal(name: string) {
  const [date, month, year] = name.split('-');
  return `${year}-${String(months.indexOf(month) + 1).padStart(2, '0')}-${date}`;
}
