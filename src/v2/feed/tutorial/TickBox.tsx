/*
 * Draws a tick inside a round box as a single dash whose offset is animated. A change of isTicked
 * starts the animation, while the filled or empty look of the box switches at once with the style.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { round } from '@/theme/icons/Drawing';
import { easeOut } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/**
 * Dash and gap are both this long, which must be no less than the path's length of about 17.7. At
 * offset 0 the dash covers the path; at 22 the gap does, and the tick can't be seen.
 */
const LENGTH = 22;

/** A round box whose tick draws itself. */
export function TickBox({ isTicked }: { isTicked: boolean }) {
  const styles = useStyles();
  const size = useV2Theme().bucket === 'compact' ? 14 : 18;
  // It starts at its end value, so a box that is ticked from the beginning shows its tick without
  // drawing it.
  const missing = useSharedValue(isTicked ? 0 : LENGTH);

  useEffect(() => {
    missing.set(
      isTicked
        ? withDelay(50, withTiming(0, { duration: 500, easing: easeOut }))
        : withTiming(LENGTH, { duration: 200, easing: easeOut }),
    );
  }, [missing, isTicked]);

  // The offset is read on the UI thread, so its frames need no drawing by React.
  const drawn = useAnimatedProps(() => ({ strokeDashoffset: missing.get() }));
  return (
    <View style={[styles.box, isTicked && styles.ticked]}>
      <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
        <AnimatedPath
          d="M6 12.5l4 4 8-9"
          stroke="#2E7BE0"
          strokeWidth={2.6}
          strokeDasharray={[LENGTH, LENGTH]}
          animatedProps={drawn}
          {...round}
        />
      </Svg>
    </View>
  );
}

const useStyles = themed(({ bucket }) => {
  const size = bucket === 'compact' ? 25 : 30;
  return {
    box: {
      width: size,
      height: size,
      borderWidth: 1.8,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
      borderColor: 'rgba(255,255,255,0.65)',
    },
    ticked: { borderColor: '#FFFFFF', backgroundColor: '#FFFFFF' },
  };
});
