import type { FocusWithin } from './types';

/** Nothing but a field takes the focus on a phone. */
export const focusWithin: FocusWithin = (report) => ({
  group: {},
  field: { onFocus: () => report(true), onBlur: () => report(false) },
});
