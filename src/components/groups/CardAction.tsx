/*
 * A small pressable button that leaves its content, spoken label and extra style to the caller.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { described } from '@/device/text/described';
import { COLORS } from '@/theme/colors';

/**
 * While `isBusy`, the button takes no press and is announced as busy. It looks the same unless the
 * caller changes its children or style.
 */
type Props = PropsWithChildren<{
  onPress: () => void;
  label: string;
  /** Whose card it stands on. */
  title?: string | null;
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** One of the small buttons at the foot of a mentor's card. */
export const CardAction = ({ onPress, label, title, isBusy, style, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    {...described(title ?? undefined)}
    aria-busy={isBusy}
    disabled={isBusy}
    hitSlop={6}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

/**
 * The hit slop of 6 on each side makes the height of 34 count as 46 for a touch. The caller's
 * style comes after `button` and can replace its colour or add a width.
 */
const styles = StyleSheet.create({
  button: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 6,
    backgroundColor: COLORS.blueGrey2,
  },
  pressed: { opacity: 0.7 },
});
