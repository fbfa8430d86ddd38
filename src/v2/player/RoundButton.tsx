import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { asChosen } from '@/utils/asChosen';

type Props = PropsWithChildren<
  Pick<PressableProps, 'onPress' | 'disabled' | 'hitSlop' | 'aria-busy'> & {
    label: string;
    size: number;
    background?: string;
    /** Of a rounded square, beside the way back. */
    corner?: number;
    /** For buttons that stay pressed. */
    selected?: boolean;
  }
>;

/** Every round button of the player. It gives way a little under the finger. */
export function RoundButton({
  label,
  size,
  background,
  corner,
  selected,
  disabled,
  children,
  ...press
}: Props) {
  return (
    <Pressable
      {...press}
      role="button"
      aria-label={label}
      {...asChosen(selected)}
      aria-disabled={!!disabled}
      disabled={disabled}
      style={({ pressed }) => [
        styles.button,
        { width: size, height: size, borderRadius: corner ?? size / 2, backgroundColor: background },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7, transform: [{ scale: 0.94 }] },
  disabled: { opacity: 0.4 },
});
