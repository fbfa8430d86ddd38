/*
 * Draws one path's name as a tab that turns white with black text when selected; the choice itself
 * is kept by the parent.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = { name: string; isSelected: boolean; onPress: () => void };

export const LearningPathSelectionPill = ({ name, isSelected, onPress }: Props) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    hitSlop={{ top: 8, bottom: 8 }}
    onPress={onPress}
    style={[styles.pill, isSelected && styles.selected]}
  >
    <Text style={[styles.name, isSelected && styles.selectedName]}>{name}</Text>
  </Pressable>
);

/**
 * `selected` and `selectedName` come second in their style arrays, so their colours override those
 * of `pill` and `name`.
 */
const styles = StyleSheet.create({
  pill: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: RADIUS.veryBig,
    backgroundColor: COLORS.greys.veryDark,
  },
  selected: { backgroundColor: COLORS.white },
  name: { ...font.smallBold, color: COLORS.white },
  selectedName: { color: COLORS.black },
});
