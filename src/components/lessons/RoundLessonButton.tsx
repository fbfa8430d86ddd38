/*
 * Gives the lesson buttons their common round shape, touch area and pressed look, while the icon,
 * the spoken label and the action come from the caller.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ label: string; onPress: () => void; style?: StyleProp<ViewStyle> }>;

/**
 * Widens the touch area of the 32-point button to 56 by 56, since 12 + 32 + 12 = 56.
 */
const AROUND = { top: 12, bottom: 12, left: 12, right: 12 };

export const RoundLessonButton = ({ label, onPress, style, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    hitSlop={AROUND}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  pressed: { opacity: 0.6 },
});
