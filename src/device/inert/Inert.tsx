import { StyleSheet, View } from 'react-native';

import type { InertComponent, InertProps } from './types';

/** While `when` holds, nothing in it takes touches, the focus or a screen reader's attention: it is covered. */
export const Inert = ({ when, style, ...view }: InertProps) => (
  <View {...view} aria-hidden={when} style={[style, when && styles.inert]} />
);

Inert satisfies InertComponent;

const styles = StyleSheet.create({ inert: { pointerEvents: 'none' } });
