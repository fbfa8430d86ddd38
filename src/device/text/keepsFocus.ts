import type { ViewProps } from 'react-native';

/** For what is pressed while somebody types: the field keeps the focus. A phone's lists see to that themselves. */
export const keepsFocus: ViewProps = {};
