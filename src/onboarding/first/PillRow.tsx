/*
 * Draws one answer as a radio row, with optional content on either side of a one-line label. The
 * row keeps no state: the parent passes `isChosen` and changes it in `onPress`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

/**
 * `label` is both the visible text and the accessible name, so a label cut off on screen is still
 * read out whole.
 */
type Props = { label: string; isChosen: boolean; onPress: () => void; left?: ReactNode; right?: ReactNode };

/** One of several answers. */
export const PillRow = ({ label, isChosen, onPress, left, right }: Props) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    aria-label={label}
    onPress={onPress}
    {...choiceKeys}
    style={({ pressed }) => [styles.row, isChosen && styles.chosenRow, pressed && styles.pressed]}
  >
    {left}
    <Text numberOfLines={1} style={[styles.label, isChosen && styles.chosenLabel]}>
      {label}
    </Text>
    {right}
  </Pressable>
);

/**
 * Has to stand above `styles`, which reads it while the module loads, for the height and the
 * matching radius.
 */
const HEIGHT = 54;

const styles = StyleSheet.create({
  row: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 24,
    marginBottom: 12,
    paddingHorizontal: 24,
    borderRadius: RADIUS.forHeight(HEIGHT),
    backgroundColor: COLORS.white,
  },
  chosenRow: { backgroundColor: COLORS.blue },
  pressed: { opacity: 0.8 },
  label: { ...AppStylesCSS.font.paragraphBold, flex: 1, color: COLORS.black },
  chosenLabel: { color: COLORS.white },
});
