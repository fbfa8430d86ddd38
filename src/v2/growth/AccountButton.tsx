/*
 * Draws the round account button of the header and hands `pulseKey` to `usePulse`, whose style
 * goes on the wrapper, so the circle and its icon move as one.
 */
import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

import { UserIcon } from '@/theme/icons/ProfileIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { usePulse } from './usePulse';

type Props = { pulseKey: unknown; onPress: () => void };

export function AccountButton({ pulseKey, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const pulse = usePulse(pulseKey, 1.3, 220, 280);
  return (
    <Animated.View style={pulse}>
      <Pressable role="button" aria-label="Account" hitSlop={6} onPress={onPress} style={styles.circle}>
        <UserIcon color={palette.avatarIconStroke} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * The radius is half of 38, which makes the circle. With a `hitSlop` of 6 on each side, 50 by 50
 * can be pressed.
 */
const useStyles = themed(({ palette }) => ({
  circle: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: palette.avatarBg,
  },
}));
