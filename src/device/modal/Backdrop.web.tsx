import { StyleSheet, View, type ViewProps } from 'react-native';

import type { BackdropComponent } from './types';

// No `Pressable`: when a window opens, react-native-web gives the focus to the first element that can have it. On a
// backdrop a screen reader would say nothing.
export const Backdrop: BackdropComponent = ({ onPress, style }) => (
  <View aria-hidden {...({ onClick: onPress } as ViewProps)} style={[StyleSheet.absoluteFill, style]} />
);
