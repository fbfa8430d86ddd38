/*
 * Draws a ring filled to the finished share of a path, with the rounded percentage inside it, and
 * swells it when asked. Share and colour are worked out from `done` and `total` on each render.
 * The swelling runs apart from that, on a shared value that a change of `pulseKey` sets going.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DONE, MASTERED } from './looks';

const SIZE = 58;
const PULSE = { duration: 900, easing: Easing.linear };

type Props = {
  done: number;
  total: number;
  /** Each new value above 0 makes the ring swell once. */
  pulseKey?: number;
  size?: number;
};

export function PathProgressRing({ done, total, pulseKey = 0, size = SIZE }: Props) {
  const { palette } = useV2Theme();
  const pulse = useSharedValue(0);
  // A path without lessons counts as 0; dividing 0 by 0 would put "NaN%" in the ring.
  const share = total > 0 ? done / total : 0;
  // Taken from the counts and not from the rounded label: 299 of 300 reads 100% but keeps the
  // unfinished colour.
  const isComplete = total > 0 && done >= total;

  useEffect(() => {
    if (pulseKey <= 0) return;
    // The value rests at 1 after an earlier pulse, and a run from 1 to 1 would show nothing.
    pulse.set(0);
    pulse.set(withTiming(1, PULSE));
  }, [pulseKey, pulse]);
  // The peak comes at 0.35 of the run, about 315 of 900 ms. Both ends have scale 1, so going back
  // to 0 causes no jump.
  const swollen = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(pulse.get(), [0, 0.35, 1], [1, 1.12, 1]) }],
  }));

  return (
    <Animated.View
      style={[{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }, swollen]}
    >
      <ProgressRing
        size={size * 0.93}
        strokeWidth={size * 0.09}
        progress={share}
        color={isComplete ? MASTERED : DONE}
        trackColor={palette.pathsRingTrack}
      >
        <Text
          allowFontScaling={false}
          style={{
            fontFamily: FONT_FAMILY_V2.bold,
            fontSize: (13 * size) / SIZE,
            letterSpacing: -0.3,
            color: isComplete ? MASTERED : palette.pathsRingLabel,
          }}
        >
          {`${Math.round(share * 100)}%`}
        </Text>
      </ProgressRing>
    </Animated.View>
  );
}
