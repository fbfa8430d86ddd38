import type { ViewProps } from 'react-native';

import type { Described } from './types';

// react-native-web drops this attribute, so the element gets it directly.
export const described = ((text = '') => ({
  ref: (element: Element | null) => element?.setAttribute('aria-description', text),
})) as (text?: string) => ViewProps satisfies Described;
