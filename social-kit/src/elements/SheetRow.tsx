/*
 * Draws one pressable line of a menu, with an optional icon before its label. A dangerous entry
 * has icon and label in the alert colour, and both the pressed and the disabled state dim the
 * whole row.
 */
import { Pressable, Text } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { KitIcon } from './KitIcon';
import type { IconName } from './svgIcons';

type Props = { label: string; icon?: IconName; isDanger?: boolean; disabled?: boolean; onPress: () => void };

/** One entry of a sheet that is a menu. */
export function SheetRow({ label, icon, isDanger = false, disabled, onPress }: Props) {
  const styles = useStyles();
  // The icon takes its colour as a prop, so it is read from the theme here; the label gets its
  // colour through the styles.
  const { base, alert } = useKitTheme();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (pressed || disabled) && styles.dimmed]}
    >
      {icon && <KitIcon name={icon} color={isDanger ? alert : base} width={20} height={20} />}
      <Text style={[styles.label, isDanger && styles.danger]}>{label}</Text>
    </Pressable>
  );
}

/**
 * The height is a minimum and the label may shrink, so a long label wraps and makes the row
 * taller.
 */
const useStyles = themed((colors) => ({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  dimmed: { opacity: 0.5 },
  label: { flexShrink: 1, fontFamily: FONTS.semibold, fontSize: 16, color: colors.base },
  danger: { color: colors.alert },
}));
