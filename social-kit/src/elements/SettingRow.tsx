/*
 * Draws one pressable line of a settings page: optional icon, label, optional arrow. It holds no
 * state and leaves what a press does to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { ArrowOutlinedIcon } from './icons';

type Props = {
  label: string;
  onPress: () => void;
  icon?: ReactNode;
  /** It opens a page. */
  hasArrow?: boolean;
  /** Only its label, red and in the middle. */
  isDanger?: boolean;
};

/**
 * `isDanger` changes the label's style alone. An icon or arrow is still drawn if given, so leave
 * both out for a centred label.
 */
export function SettingRow({ label, onPress, icon, hasArrow, isDanger }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {icon}
      <Text style={[styles.label, isDanger && styles.danger]}>{label}</Text>
      {hasArrow && <ArrowOutlinedIcon color={base} width={15} height={15} />}
    </Pressable>
  );
}

/**
 * The label's `flex: 1` takes the spare width, which pushes the arrow to the right end and gives
 * `danger` the room to centre in.
 */
const useStyles = themed((colors) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  pressed: { opacity: 0.6 },
  label: { flex: 1, fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
  danger: { fontFamily: FONTS.semibold, textAlign: 'center', color: colors.alert },
}));
