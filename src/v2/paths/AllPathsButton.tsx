/*
 * Draws the small "All paths" button, which dims and shrinks slightly while held and leaves it to
 * the caller's `onPress` where to go.
 */
import { Pressable, Text } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

export function AllPathsButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.text}>All paths</Text>
    </Pressable>
  );
}

/**
 * The height of 40 and the `hitSlop` of 4 above and below make a touch area 48 high.
 */
const useStyles = themed(({ palette }) => ({
  button: {
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: palette.pathsAllBtnBg,
  },
  pressed: { opacity: 0.7, transform: [{ scale: 0.96 }] },
  text: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13, color: palette.pathsAllBtnText },
}));
