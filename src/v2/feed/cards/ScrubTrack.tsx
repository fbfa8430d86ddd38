/*
 * Draws a video's elapsed time, a track with a knob, and its duration. Place and duration come
 * from the `times` store. A drag or a slider step is handed to `onScrub` as a part of the whole,
 * and the knob follows once the store changes. `onScrubEnd` closes each scrub, so both callbacks
 * have to work on the same store for the track to move.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { asSlider } from '@/device/slider';
import { useStore } from '@/utils/createStore';
import { formatTime } from '@/utils/dateFormat';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { VideoTimes } from './useShortVideo';

/** One press of an arrow key. */
const STEP_S = 5;

type Props = { times: VideoTimes; onScrub: (part: number) => void; onScrubEnd: () => void };

/** Where the video stands, between its two times; a finger moves it. */
export function ScrubTrack({ times, onScrub, onScrubEnd }: Props) {
  // Zero until the first layout. Touches are ignored until then, because a division by it would
  // give no usable part.
  const [width, setWidth] = useState(0);
  const duration = useStore(times, (state) => state.duration);
  // While a scrub is on, its target wins over the playing position. `??` also lets a scrub to 0
  // count.
  const seconds = useStore(times, ({ scrubbedTo, at }) => scrubbedTo ?? at);
  // An unknown duration of 0 gives an empty track. A position slightly past the end, such as 61 of
  // 60 seconds, stays at 1.
  const progress = duration > 0 ? Math.min(1, seconds / duration) : 0;

  const toPlace = ({ x }: { x: number }) => {
    if (width) onScrub(x / width);
  };
  // The callbacks are plain functions, hence `runOnJS`. `onBegin` already moves the knob at the
  // touch, and `onFinalize` also runs for a cancelled gesture, so no scrub stays open.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onBegin(toPlace)
    .onUpdate(toPlace)
    .onFinalize(onScrubEnd);

  // A step is a whole scrub of its own: at 30 of 120 seconds, one forward sends 35 / 120, about
  // 0.29.
  const step = (direction: 1 | -1) => {
    onScrub((seconds + direction * STEP_S) / duration);
    onScrubEnd();
  };

  return (
    <>
      <Text style={styles.time}>{formatTime(seconds)}</Text>
      <GestureDetector gesture={pan}>
        <View
          {...asSlider(step)}
          aria-label="Seek"
          aria-valuemin={0}
          aria-valuemax={Math.floor(duration)}
          aria-valuenow={Math.floor(seconds)}
          aria-valuetext={`${formatTime(seconds)} of ${formatTime(duration)}`}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={styles.touched}
        >
          <View style={styles.track}>
            <View style={[styles.fill, { transform: [{ scaleX: progress }] }]} />
          </View>
          <View style={[styles.knob, { transform: [{ translateX: progress * width }] }]} />
        </View>
      </GestureDetector>
      <Text style={styles.time}>{formatTime(duration)}</Text>
    </>
  );
}

/**
 * Shifted left by half of this, the knob has its centre on the end of the fill: at 0.5 of 300
 * wide, it reaches from 143 to 157.
 */
const KNOB = 14;

const styles = StyleSheet.create({
  time: {
    minWidth: 32,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 12.5,
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: '#FFFFFF',
  },
  touched: { flex: 1, height: 36, justifyContent: 'center', cursor: 'pointer' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.32)' },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: COLORS_V2.blue },
  knob: {
    position: 'absolute',
    left: -KNOB / 2,
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: '#FFFFFF',
  },
});
