/** The world's calendar: days are counted from that of the start, in the machine's time zone. */
export function createDays(now: number) {
  const today = new Date(now);
  const at = (offset: number, hour = 0, minute = 0) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + offset, hour, minute).getTime();
  const two = (value: number) => String(value).padStart(2, '0');
  const name = (time: number) => {
    const date = new Date(time);
    return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
  };
  return {
    now,
    at,
    /** yyyy-MM-dd */
    day: (offset: number) => name(at(offset, 12)),
    dayOfTime: name,
    /** How far this week's Monday lies back: 0 on Mondays, -6 on Sundays. */
    monday: -((today.getDay() + 6) % 7),
    /** Never later than now: for what was done today. */
    past: (offset: number, hour: number, minute = 0) => Math.min(at(offset, hour, minute), now - 60_000),
  };
}

export type Days = ReturnType<typeof createDays>;
