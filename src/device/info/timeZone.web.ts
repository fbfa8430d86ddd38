import type { timeZone as phone } from './timeZone';

// The library works out whole calendars, which holds up the first screen. So does `Intl`, when it is asked first.
export const timeZone = (() =>
  globalThis.Temporal?.Now.timeZoneId() ??
  Intl.DateTimeFormat().resolvedOptions().timeZone) satisfies typeof phone;
