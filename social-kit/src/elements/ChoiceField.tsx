/*
 * Draws a button in the shape of a text field. It keeps no choice itself: the parent opens the
 * choices in `onPress` and hands the result back as `value`.
 */
import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = {
  /** What was chosen. */
  value?: string;
  /**
   * Stands in a quieter color while `value` is missing or an empty string.
   */
  placeholder: string;
  /** Says where the choices open. */
  arrow: ReactNode;
  onPress: () => void;
};

/** A field of a form that is filled by choosing. */
export function ChoiceField({ value, placeholder, arrow, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      aria-haspopup="dialog"
      onPress={onPress}
      style={({ pressed }) => [styles.field, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={[styles.text, !value && styles.empty]}>
        {value || placeholder}
      </Text>
      {arrow}
    </Pressable>
  );
}

/**
 * `flexShrink` lets a long value be cut off on its one line, so that it doesn't push the arrow out
 * of the field.
 */
const useStyles = themed((colors) => ({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.line,
  },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1, fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
  empty: { color: colors.baseShade2 },
}));
