import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import { Drawing, round } from '@/v2/theme/icons/Drawing';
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
        <Drawing size={21} stroke={palette.avatarIconStroke} strokeWidth={1.9} {...round}>
          <Path d="M15.8 8a3.8 3.8 0 1 1-7.6 0 3.8 3.8 0 0 1 7.6 0ZM4.8 20c.6-3.7 3.5-5.8 7.2-5.800s6.6 2.1 7.2 5.8" />
        </Drawing>
      </Pressable>
    </Animated.View>
  );
}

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
