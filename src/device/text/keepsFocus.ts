import type { ViewProps } from 'react-native';

/**
 * Properties for what is pressed while somebody types, so that the field keeps the focus. Phones need none: lists have
 * `keyboardShouldPersistTaps` for it.
 */
export const keepsFocus: ViewProps = {};
