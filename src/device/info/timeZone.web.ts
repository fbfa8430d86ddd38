import type { timeZone as phone } from './timeZone';

// Not by expo-localization: it works out whole calendars, which holds up the first screen. The first use of `Intl` does
// so too, so newer browsers are asked through `Temporal`.
export const timeZone = (() =>
  globalThis.Temporal?.Now.timeZoneId() ??
  Intl.DateTimeFormat().resolvedOptions().timeZone) satisfies typeof phone;
