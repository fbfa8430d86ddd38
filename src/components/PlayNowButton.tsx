/*
 * Draws a button with a play icon and a label, and leaves to the caller what a press does.
 */
import { Pressable, StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/theme/colors';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { font } from '@/theme/text';

/**
 * `style` comes after the button's own style and wins over it: the daily card's radius of 24
 * replaces the 8 set here. The pressed opacity is applied last.
 */
type Props = { label?: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** The blue button of the large cards. */
export const PlayNowButton = ({ label = 'Play now', onPress, style }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    <PlayIcon size={20} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: COLORS.blues.primary,
  },
  label: { ...font.button.default, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
