/*
 * Draws the kit's standard button, filled or outlined, with an optional icon before the label. It
 * keeps no state: the caller sets `isBusy` while its work runs, and that swaps the icon for a
 * spinner, dims the button and blocks further presses. The label stays in place meanwhile.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, type StyleProp, type ViewStyle } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = {
  label: string;
  onPress: () => void;
  /** Before the label. */
  icon?: ReactNode;
  /** A line around it in the place of the filled ground. */
  isOutlined?: boolean;
  disabled?: boolean;
  /** What it was pressed for is on its way. */
  isBusy?: boolean;
  /**
   * Comes last in the style array, so it wins over the button's own look, the dimming included.
   */
  style?: StyleProp<ViewStyle>;
};

export function KitButton({ label, onPress, icon, isOutlined, disabled, isBusy, style }: Props) {
  const styles = useStyles();
  const { base } = useKitTheme();
  // Busy implies off. The same flag drives both `disabled` and the dimming, so a button that takes
  // no press also looks that way.
  const isOff = !!disabled || !!isBusy;
  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      disabled={isOff}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isOutlined && styles.outlined,
        (pressed || isOff) && styles.dimmed,
        style,
      ]}
    >
      {isBusy ? <ActivityIndicator size="small" color={isOutlined ? base : '#FFFFFF'} /> : icon}
      <Text style={[styles.label, isOutlined && styles.outlinedLabel]}>{label}</Text>
    </Pressable>
  );
}

/**
 * The filled button has a border too, in the colour of its ground, so both looks take up the same
 * room.
 */
const useStyles = themed((colors) => ({
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.primary,
    backgroundColor: colors.primary,
  },
  outlined: { borderColor: colors.baseShade3, backgroundColor: 'transparent' },
  dimmed: { opacity: 0.6 },
  label: { fontFamily: FONTS.semibold, fontSize: 15, color: '#FFFFFF' },
  outlinedLabel: { color: colors.base },
}));
