/*
 * Draws a switch that keeps no state of its own: a press only calls `onToggle`, and colour and
 * thumb change once the owner renders again with the other `on`.
 */
import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { curves } from '@/v2/theme/motion';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const OFF = { dark: 'rgba(255,255,255,0.18)', light: 'rgba(14,26,40,0.18)' };

type Props = { label: string; on: boolean; onToggle: () => void };

export function ToggleSwitch({ label, on, onToggle }: Props) {
  const { scheme } = useV2Theme();
  return (
    <Pressable role="switch" aria-label={label} aria-checked={on} hitSlop={8} onPress={onToggle}>
      <Animated.View style={[styles.track, { backgroundColor: on ? '#2EA6F0' : OFF[scheme] }]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateX: on ? 18 : 0 }] }]} />
      </Animated.View>
    </Pressable>
  );
}

const soon = { transitionDuration: 200, transitionTimingFunction: curves.easeOut } as const;

/**
 * The thumb's way follows from these sizes: 46 less 3 of padding at both sides and less its own 22
 * leaves 18, the `translateX` for on. Whoever changes one of them has to change that number too.
 */
const styles = {
  track: {
    width: 46,
    height: 28,
    padding: 3,
    borderRadius: 20,
    transitionProperty: 'backgroundColor',
    ...soon,
  },
  thumb: {
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
    ...moving({ transitionProperty: 'transform', ...soon }),
  },
} as const;
