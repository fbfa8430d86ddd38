import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { BackIcon } from '@/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const BACK_BUTTON_SIZE = 40;

type Props = { onPress: () => void; style?: StyleProp<ViewStyle> };

/** Round, as in a page's bar. */
export function BackButton({ onPress, style }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <Pressable
      role="button"
      aria-label="Back"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    >
      <BackIcon size={22} color={palette.profileBackIcon} />
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  button: {
    width: BACK_BUTTON_SIZE,
    height: BACK_BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BACK_BUTTON_SIZE / 2,
    backgroundColor: palette.profileBackBg,
  },
  pressed: { opacity: 0.6 },
}));
