import { Pressable } from 'react-native';

import { BackIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

export function FaceBackButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <Pressable role="button" aria-label="Back" hitSlop={8} onPress={onPress} style={styles.button}>
      <BackIcon size={18} color={palette.faceBackBtnColor} />
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  button: {
    position: 'absolute',
    top: 20,
    left: 20,
    zIndex: 1,
    width: 34,
    height: 34,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.faceBackBtnBg,
  },
}));
