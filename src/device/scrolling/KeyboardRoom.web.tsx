import { StyleSheet, View, type ViewProps } from 'react-native';

import type { KeyboardRoom as Phone } from './KeyboardRoom';

// Browsers shrink or move the page themselves.
export const KeyboardRoom = (({ style, ...view }: ViewProps) => (
  <View style={[styles.page, style]} {...view} />
)) satisfies typeof Phone;

const styles = StyleSheet.create({ page: { flex: 1 } });
