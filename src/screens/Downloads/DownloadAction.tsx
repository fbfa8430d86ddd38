/*
 * Lays out an icon and a label as one button, dimmed while it is pressed.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { icon: ReactNode; label: string; onPress: () => void };

/**
 * Widens the touch area beyond what is drawn. With the minimum height of 40 below, 4 above and 4
 * beneath make it at least 48 high.
 */
const AROUND = { top: 4, bottom: 4, left: 12, right: 24 };

/** An icon with what it does. */
export const DownloadAction = ({ icon, label, onPress }: Props) => (
  <Pressable
    role="button"
    hitSlop={AROUND}
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
  >
    {icon}
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 12, minHeight: 40 },
  label: { ...font.paragraphMedium, color: COLORS.white },
  pressed: { opacity: 0.6 },
});
