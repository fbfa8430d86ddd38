/*
 * Pins a small back button to the top left corner of its parent and hands each press to `onPress`.
 */
import { Pressable, View } from 'react-native';

import { BackIcon } from '@/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

export function FaceBackButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <View style={styles.place}>
      <Pressable role="button" aria-label="Back" hitSlop={8} onPress={onPress} style={styles.button}>
        <BackIcon size={18} color={palette.faceBackBtnColor} />
      </Pressable>
    </View>
  );
}

/**
 * The square is 34 wide, and the hit slop of 8 on each side lets it take presses over 50. `zIndex`
 * keeps it above siblings without one.
 */
const useStyles = themed(({ palette }) => ({
  place: { position: 'absolute', top: 20, left: 20, zIndex: 1 },
  button: {
    width: 34,
    height: 34,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.faceBackBtnBg,
  },
}));
