/*
 * Draws a square button with rounded corners and a back arrow, and leaves the navigation to the
 * caller's `onPress`. Colours come from the theme unless the caller gives its own.
 */
import { Pressable } from 'react-native';

import { BackIcon } from '@/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const BACK_BUTTON_SIZE = 40;

/** `color` and `background` for a ground of its own, as over a video. */
type Props = { onPress: () => void; color?: string; background?: string };

/** The way back of every page. */
export function BackButton({ onPress, color, background }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The styles are merged from left to right, so a given `background` replaces the themed one.
  // With `hitSlop` the touch area is 40 + 2 × 8 = 56 wide and high.
  return (
    <Pressable
      role="button"
      aria-label="Back"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        background !== undefined && { backgroundColor: background },
        pressed && styles.pressed,
      ]}
    >
      <BackIcon size={22} color={color ?? palette.profileBackIcon} />
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  button: {
    width: BACK_BUTTON_SIZE,
    height: BACK_BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: palette.profileBackBg,
  },
  pressed: { opacity: 0.6 },
}));
