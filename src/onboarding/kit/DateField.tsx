/*
 * Shows a chosen day, or a placeholder, in a pressable field and lets the user pick another. The
 * component keeps no state of its own: the text comes in as value, a press hands it to
 * chooseDeadline, and a result goes out through onChange. The new day appears only once the parent
 * passes it back as value.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { chooseDeadline } from './chooseDeadline';

type Props = {
  label: string;
  placeholder: string;
  /** As it is shown and stored: "Oct 9, 2027". */
  value: string;
  /**
   * Gets a non-empty string, because an empty result is dropped before this call. There is no way
   * here to clear a day once it is set.
   */
  onChange: (value: string) => void;
};

/** A day from today on. */
export function DateField({ label, placeholder, value, onChange }: Props) {
  async function choose() {
    const chosen = await chooseDeadline(value);
    // When the choice ends without a day, the parent isn't told and the former value stays.
    if (chosen) onChange(chosen);
  }
  // The label replaces the texts inside for a screen reader, so the day has to be part of it:
  // "Deadline" with "Oct 9, 2027" is read as "Deadline Oct 9, 2027", and with an empty value as
  // "Deadline" alone.
  return (
    <Pressable
      role="button"
      aria-label={value ? `${label} ${value}` : label}
      onPress={choose}
      style={({ pressed }) => [styles.field, !!value && styles.filled, pressed && styles.pressed]}
    >
      <Text style={[styles.text, !value && styles.placeholder]}>{value || placeholder}</Text>
      <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" stroke={COLORS.white} strokeWidth={1.7}>
        <Rect x={3} y={4.5} width={16} height={14.5} rx={3.5} />
        <Path d="M3.3 9.2h15.4M7.5 2.5v4M14.5 2.5v4" strokeLinecap="round" />
      </Svg>
    </Pressable>
  );
}

/**
 * The border is 2 wide from the start and merely transparent, so filling the field colours it
 * without moving its contents.
 */
const styles = StyleSheet.create({
  field: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderWidth: 2,
    borderRadius: RADIUS.big,
    borderColor: 'transparent',
    backgroundColor: '#12262F',
  },
  filled: { borderColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  text: { ...font.h4Bold, color: COLORS.white },
  placeholder: { ...font.h4, color: COLORS.greys.light },
});
