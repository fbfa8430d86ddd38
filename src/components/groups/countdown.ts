const MINUTE = 60_000;

/** What is left until a moment, as the countdown shows it. Nothing once it has come. */
export function timeLeft(target: number, now: number) {
  const left = target - now;
  if (left <= 0) return undefined;
  const minutes = Math.floor(left / MINUTE);
  return {
    days: Math.floor(minutes / 1440),
    hours: Math.floor(minutes / 60) % 24,
    minutes: minutes % 60,
  };
}

/** Until the next whole minute of the device's clock. */
export const untilNextMinute = (now: number) => MINUTE - (now % MINUTE);
