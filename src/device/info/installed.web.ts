import type { installed as phone } from './installed';

/** Nothing: a browser runs what was built. */
export const installed: typeof phone = {};
