import type { timeZone as phone } from './timeZone';

// The library works out whole calendars, which holds up the first screen.
export const timeZone = (() => Intl.DateTimeFormat().resolvedOptions().timeZone) satisfies typeof phone;
