import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/**
 * All that lies around a window's panel. It stands before the panel. A press there may close the window; keys and screen
 * readers have other ways.
 */
export type BackdropComponent = (props: {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}) => ReactElement;
