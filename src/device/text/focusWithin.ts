import type { FocusWithin } from './types';

/** On phones only text fields take the focus. */
export const focusWithin: FocusWithin = (report) => ({
  group: {},
  field: { onFocus: () => report(true), onBlur: () => report(false) },
});
