/*
 * Draws a pressable icon or text button with a spoken label, either bare or on a round disc.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet } from 'react-native';

type Props = PropsWithChildren<{
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** On a faint disc of its own. */
  isRound?: boolean;
}>;

/**
 * Widens the area that reacts beyond what is seen: a plain button of 36 by 44 takes presses within
 * 44 by 68.
 */
const AROUND = { top: 12, bottom: 12, left: 4, right: 4 };

/**
 * Later styles win, so the order matters: the shape first, then the states that change its
 * opacity.
 */
export const PlayerButton = ({ label, onPress, disabled, isRound, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    hitSlop={AROUND}
    onPress={onPress}
    style={({ pressed }) => [
      isRound ? styles.round : styles.plain,
      disabled && styles.disabled,
      pressed && styles.pressed,
    ]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  plain: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  round: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  disabled: { opacity: 0.3 },
  pressed: { opacity: 0.6 },
});
