/*
 * Draws the position in a lesson as a track with a knob, and turns drags and slider steps into
 * places to seek to. While a drag goes on, its own value replaces the played position in the knob
 * and the times. The seek is reported once, at the end of the drag, and the bar then follows
 * `playerProgress` again.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { PROGRESS_KNOB_DIAMETER } from '@/defines';
import type { AudioProgress } from '@/device/audio/types';
import { asSlider } from '@/device/slider';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { playerTimes } from './playerTimes';

/**
 * The length of one slider step, in seconds.
 */
const KEY_SECONDS = 15;

type Props = {
  playerProgress: AudioProgress;
  onSlidingStarted?: () => void;
  /** Called only when the knob was really moved. */
  onSlidingCompleted?: (seconds: number) => void;
};

/** Where the lesson stands, and the way to another place in it. */
export function PlayerProgressBar({ playerProgress, onSlidingStarted, onSlidingCompleted }: Props) {
  const { position, duration } = playerProgress;
  const [width, setWidth] = useState(0);
  // Undefined means that no drag is going on. A drag to 0 is a real value, which is why `??` is
  // used below and not `||`.
  const [dragged, setDragged] = useState<number>();
  const { shown, elapsed, remaining } = playerTimes(dragged ?? position, duration);
  // A duration of 0 gives 0 and no division by zero. At 150 of 600 seconds the share is 0.25, so
  // the knob stands at 25%.
  const share = duration > 0 ? Math.min(shown / duration, 1) : 0;

  // On a bar 300 wide with a duration of 600, x = 75 gives 150 seconds. A finger beyond either end
  // is held to 0 or 600, and an unmeasured bar gives 0.
  const secondsAt = (x: number) => (width ? Math.min(Math.max(x / width, 0), 1) * duration : 0);
  // The callbacks set React state, so they have to run on the JS thread. The drag begins only
  // after 4 points sideways, so a mere tap doesn't seek.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .enabled(duration > 0)
    .activeOffsetX([-4, 4])
    .onStart(() => onSlidingStarted?.())
    .onUpdate(({ x }) => setDragged(secondsAt(x)))
    .onEnd(({ x }, isComplete) => {
      // A cancelled drag is not complete and seeks nowhere. `onFinalize` runs in either case and
      // lets go of the dragged value.
      if (isComplete) onSlidingCompleted?.(secondsAt(x));
    })
    .onFinalize(() => setDragged(undefined));

  // Steps from the played position and stays within the lesson: back from 10 gives 0, and forward
  // from 595 of 600 gives 600.
  const step = (direction: 1 | -1) =>
    onSlidingCompleted?.(Math.min(Math.max(position + direction * KEY_SECONDS, 0), duration));

  return (
    <View style={styles.bar}>
      <GestureDetector gesture={pan}>
        <View
          {...asSlider(step)}
          aria-label="Position"
          aria-valuemin={0}
          aria-valuemax={Math.round(duration)}
          aria-valuenow={Math.round(shown)}
          aria-valuetext={elapsed}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={styles.touch}
        >
          <View style={styles.track}>
            <View style={[styles.played, { width: `${share * 100}%` }]} />
          </View>
          <View style={[styles.knob, { left: `${share * 100}%` }]} />
        </View>
      </GestureDetector>
      <View style={styles.labels}>
        <Text style={styles.label}>{elapsed}</Text>
        <Text style={[styles.label, styles.atRight]}>{remaining}</Text>
      </View>
    </View>
  );
}

/**
 * The touch area is higher than the visible track. The bar's margin takes off the difference above
 * it, 32 - (28 - 4) / 2 = 20, so the track still lies 32 below what precedes it.
 */
const TOUCH = 28;
const TRACK = 4;

const styles = StyleSheet.create({
  bar: { width: '100%', marginTop: 32 - (TOUCH - TRACK) / 2 },
  touch: { height: TOUCH, justifyContent: 'center' },
  track: { height: TRACK, borderRadius: TRACK / 2, overflow: 'hidden', backgroundColor: COLORS.greyV2 },
  played: { height: TRACK, backgroundColor: COLORS.white },
  knob: {
    position: 'absolute',
    width: PROGRESS_KNOB_DIAMETER + 4,
    height: PROGRESS_KNOB_DIAMETER + 4,
    marginLeft: -(PROGRESS_KNOB_DIAMETER + 4) / 2,
    borderRadius: (PROGRESS_KNOB_DIAMETER + 4) / 2,
    backgroundColor: COLORS.white,
  },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: {
    ...font.small,
    width: 96,
    height: 20,
    letterSpacing: 0.3,
    fontVariant: ['tabular-nums'],
    opacity: 0.8,
    color: COLORS.white,
  },
  atRight: { textAlign: 'right' },
});
