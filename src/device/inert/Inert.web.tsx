import { View } from 'react-native';

import type { InertComponent, InertProps } from '@/device/inert/types';

/** While `when` holds, nothing in it takes clicks, the focus or a screen reader's attention: it is covered. */
export const Inert = ({ when, ...view }: InertProps) => (
  // The page element knows the word; the toolkit doesn't hand it on.
  <View
    {...view}
    aria-hidden={when}
    ref={(element: unknown) => void (element as HTMLElement | null)?.toggleAttribute('inert', when)}
  />
);

Inert satisfies InertComponent;
