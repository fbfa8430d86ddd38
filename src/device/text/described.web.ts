import type { ViewProps } from 'react-native';

import type { Described } from './types';

// The toolkit passes on no such attribute.
export const described = ((text = '') => ({
  ref: (element: Element | null) => element?.setAttribute('aria-description', text),
})) as (text?: string) => ViewProps satisfies Described;
