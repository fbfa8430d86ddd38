/*
 * Draws an answer as a pressable chip with the role of a radio button. It doesn't keep the choice
 * itself: the parent passes `isSelected` and has to change it in `onPress`, which is also called
 * when the chosen answer is pressed again.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = {
  label: string;
  isSelected: boolean;
  /**
   * Leaves out the full width, so that the parent's layout decides how wide the chip is.
   */
  isSmall?: boolean;
  onPress: () => void;
  backgroundColor?: string;
};

/** One of several answers. */
export function ProjectRadioInput({
  label,
  isSelected,
  isSmall,
  onPress,
  backgroundColor = COLORS.blues.veryDark,
}: Props) {
  // Later styles win, so `selected` has to follow `chip` to colour its transparent border.
  // `choiceKeys` is spread after `role` and `onPress`, and would replace them if it held props of
  // the same names; `style` comes after it and can't be replaced that way.
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      {...choiceKeys}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor },
        !isSmall && styles.wide,
        isSelected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 60,
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    // The border is always there, so that the answer doesn't move when it is chosen.
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: RADIUS.default,
  },
  wide: { width: '100%' },
  selected: { borderColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  label: { ...font.paragraph, color: COLORS.greys.medium },
  selectedLabel: { ...font.paragraphBold, color: COLORS.blues.primary2 },
});
