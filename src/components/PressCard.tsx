import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ onPress?: () => void; style?: StyleProp<ViewStyle> }>;

/**
 * A card that a tap anywhere opens and that holds buttons of its own. No button may lie in another, so for the
 * keyboard and for screen readers its title is the button: `CardTitle`.
 */
export const PressCard = ({ onPress, style, children }: Props) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ pressed: { opacity: 0.8 } });
