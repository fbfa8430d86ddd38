/*
 * Draws one pressable line of the settings: an icon, a label and a chevron. The caller hands in
 * the palette and an icon that already has its colour.
 */
import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { Palette } from '@/v2/theme/palettes';

type Props = { icon: ReactNode; label: string; palette: Palette; onPress: () => void };

export function SettingsRow({ icon, label, palette, onPress }: Props) {
  // The explicit name keeps the chevron from being read out with the label.
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { borderBottomColor: palette.settingsRowBorder },
        pressed && styles.pressed,
      ]}
    >
      {icon}
      <Text style={[styles.label, { color: palette.settingsRowText }]}>{label}</Text>
      <Text style={[styles.chevron, { color: palette.settingsRowChev }]}>›</Text>
    </Pressable>
  );
}

/**
 * These hold no theme values, so they can stand outside the component. The colours are laid over
 * them from `palette`. `as const` keeps words such as 'row' literal, as the style types need.
 */
const styles = {
  row: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingVertical: 12,
    borderBottomWidth: 1,
  },
  pressed: { opacity: 0.6 },
  label: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 15.5 },
  chevron: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 22 },
} as const;
