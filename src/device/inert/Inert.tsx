import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Covered } from './Covered';
import type { InertComponent, InertProps } from './types';

/** While `when` holds, nothing in it takes touches, the focus or a screen reader's attention: it is covered. */
export const Inert = ({ when, style, ...view }: InertProps) => (
  <Covered value={use(Covered) || when}>
    <View {...view} aria-hidden={when} style={[style, when && styles.inert]} />
  </Covered>
);

Inert satisfies InertComponent;

const styles = StyleSheet.create({ inert: { pointerEvents: 'none' } });
