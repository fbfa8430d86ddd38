import type { FocusEvent } from 'react';
import type { ViewProps } from 'react-native';

import type { FocusWithin } from './types';

/** With the keyboard a member can move from the field to the buttons beside it: both count. */
export const focusWithin: FocusWithin = (report) => ({
  group: {
    onFocus: () => report(true),
    onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
      if (!currentTarget.contains(relatedTarget)) report(false);
    },
  } as unknown as ViewProps,
  field: {},
});
