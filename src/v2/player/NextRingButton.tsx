/*
 * Draws the player's Next button and lets it show the countdown to the next lesson. Two flags read
 * from the countdown's store steer it: one brings the ring and the accent colour, and both
 * together make it beat. A paused countdown therefore keeps its ring but stands still.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { useStore } from '@/utils/createStore';
import { NextIcon } from './playerIcons';
import { RoundButton } from './RoundButton';
import type { UpNextCountdown } from './upNextCountdown';
import { useCountdownFill } from './useCountdownFill';

/**
 * Shared by button and ring, so that the ring runs along the button's edge. With a `hitSlop` of 8
 * on each side the touch area is 60 wide.
 */
const SIZE = 44;
const ACCENT = '#2EA6F0';

type Props = {
  countdown: UpNextCountdown;
  backgroundColor: string;
  iconColor: string;
  disabled: boolean;
  onPress: () => void;
};

/**
 * A component of its own, so that `useCountdownFill` runs only while the ring is drawn and its
 * updates redraw the ring, not the button.
 */
function Ring({ countdown }: { countdown: UpNextCountdown }) {
  return <ProgressRing size={SIZE} strokeWidth={3} progress={useCountdownFill(countdown)} color={ACCENT} />;
}

/** The Next button. While the countdown runs a ring grows around it, and it beats. */
export function NextRingButton({ countdown, backgroundColor, iconColor, disabled, onPress }: Props) {
  // A disabled button shows neither ring nor beat, even if the store is armed.
  const isArmed = useStore(countdown.store, ({ armed }) => armed) && !disabled;
  const isRunning = useStore(countdown.store, ({ enabled, userPaused }) => enabled && !userPaused);
  return (
    <Animated.View style={isArmed && isRunning && beating}>
      <RoundButton
        label="Next"
        size={SIZE}
        hitSlop={8}
        background={backgroundColor}
        disabled={disabled}
        onPress={onPress}
      >
        {isArmed && (
          <View style={StyleSheet.absoluteFill}>
            <Ring countdown={countdown} />
          </View>
        )}
        <NextIcon size={26} color={isArmed ? ACCENT : iconColor} />
      </RoundButton>
    </Animated.View>
  );
}

// Not in `StyleSheet.create`: that of react-native-web doesn't know Reanimated's animations.
const beating = moving({
  animationName: {
    from: { transform: [{ scale: 1 }] },
    to: { transform: [{ scale: 1.09 }] },
  },
  animationDuration: 650,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
});
