import { Pressable, StyleSheet } from 'react-native';

import type { BackdropComponent } from './types';

export const Backdrop: BackdropComponent = ({ onPress, style }) => (
  <Pressable aria-hidden onPress={onPress} style={[StyleSheet.absoluteFill, style]} />
);
