import type { ViewProps } from 'react-native';

import type { Described } from './types';

// Set on the element itself, because react-native-web drops the property `aria-description`.
export const described = ((text = '') => ({
  ref: (element: Element | null) => element?.setAttribute('aria-description', text),
})) as (text?: string) => ViewProps satisfies Described;
