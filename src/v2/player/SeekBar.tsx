/*
 * Draws how far playback has come and lets the member move it. Normally the bar follows `progress`
 * from the store; during a drag `scrubbedTo` takes its place, and the player hears nothing yet.
 * Letting go, or a tap, calls `seek`, which sends the jump and holds the knob for `HOLD_MS`, so
 * that it doesn't spring back before playback follows. After that `scrub()` without a value hands
 * the bar back to the store.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { asSlider } from '@/device/slider';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { parseTimeFromNumber } from '@/utils/dateFormat';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useChromeLook } from './chromeLook';
import type { Playback } from './playback';
import { fractionAt, shownTimes } from './seeking';

/** After a jump the knob waits this long for the sound to follow. */
const HOLD_MS = 700;

type Props = {
  playback: Playback;
  isVideo: boolean;
  /** A finger is on the bar, or the knob still waits. */
  onScrubbing: (isScrubbing: boolean) => void;
};

/** Where the lesson stands, moved by a drag, a tap, the arrow keys or a screen reader. */
export function SeekBar({ playback, isVideo, onScrubbing }: Props) {
  const styles = useStyles();
  const look = useChromeLook(isVideo);
  // Needed to turn a touch position into a fraction, and 0 until the first layout.
  const [barWidth, setBarWidth] = useState(0);
  // A fraction of the duration. Undefined means that the bar follows playback, whereas 0 is a real
  // place, the start; hence the `??` and the comparison with undefined below.
  const [scrubbedTo, setScrubbedTo] = useState<number>();
  const [isDragging, setDragging] = useState(false);
  const hold = useRef<ReturnType<typeof setTimeout>>(undefined);

  const duration = useStore(playback, (state) => state.duration);
  const seconds = useStore(playback, (state) => Math.floor(state.position));
  const progress = useStore(playback, (state) => state.progress);
  const buffered = useStore(playback, (state) => state.buffered);
  const hasFailed = useStore(playback, (state) => state.status === 'error');
  // Being loaded isn't enough: without a duration a fraction points to no moment, so both gestures
  // stay off.
  const isEnabled = useStore(playback, (state) => state.isLoaded) && duration > 0;

  const { elapsed, total, remaining } = shownTimes(seconds, duration, scrubbedTo);
  // A fraction of 0.25 becomes `25%`, which is both the width of the fill and the left position of
  // the knob, so the two can't drift apart.
  const filled = `${(scrubbedTo ?? progress) * 100}%` as const;

  const tellScrubbing = useStable(onScrubbing);
  // Each change of `scrubbedTo` goes through here. The timer is cleared first, because one left
  // from an earlier jump would take the knob away from a new drag.
  const scrub = useStable((fraction?: number) => {
    clearTimeout(hold.current);
    setScrubbedTo(fraction);
    tellScrubbing(fraction !== undefined);
  });
  // The timer is set last, since `scrub` clears it. In the other order it would be cancelled at
  // once and the knob would stay held.
  const seek = useStable((x: number) => {
    const fraction = fractionAt(x, barWidth);
    scrub(fraction);
    playback.get().controls.seekTo(fraction);
    hold.current = setTimeout(() => scrub(), HOLD_MS);
  });
  const drag = useStable((x: number) => scrub(fractionAt(x, barWidth)));
  // After unmounting the timer must not fire, and the caller has to hear that scrubbing is over,
  // or it would go on waiting for a finger that is gone.
  useEffect(
    () => () => {
      clearTimeout(hold.current);
      tellScrubbing(false);
    },
    [tellScrubbing],
  );

  // Starts after 8 points sideways. If it is cut off after that, the knob returns to playback
  // without a jump; `onFinalize` runs in either case and shrinks the knob again.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .enabled(isEnabled)
    .activeOffsetX([-8, 8])
    // A movement up or down is left to the page, which scrolls.
    .failOffsetY([-12, 12])
    .onStart(({ x }) => {
      setDragging(true);
      drag(x);
    })
    .onUpdate(({ x }) => drag(x))
    .onEnd(({ x }, isComplete) => (isComplete ? seek(x) : scrub()))
    .onFinalize(() => setDragging(false));
  // Jumps without a drag. `Gesture.Race` lets only one of the two gestures win, so a finished drag
  // isn't counted as a tap too.
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(isEnabled)
    .maxDistance(10)
    .onEnd(({ x }, isComplete) => {
      if (isComplete) seek(x);
    });

  // The keys and the screen reader move in the player's own steps and bypass `scrub`, so the knob
  // isn't held afterwards.
  const skip = (direction: 1 | -1) => playback.get().controls.skip(direction);

  return (
    <View>
      <GestureDetector gesture={Gesture.Race(pan, tap)} touchAction="pan-y">
        <View
          {...asSlider(skip)}
          aria-label="Seek"
          aria-disabled={!isEnabled}
          aria-valuemin={0}
          aria-valuemax={total}
          aria-valuenow={elapsed}
          aria-valuetext={`${parseTimeFromNumber(elapsed)} of ${parseTimeFromNumber(total)}`}
          onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
          style={styles.strip}
        >
          <View style={[styles.track, { backgroundColor: look.track }]}>
            {isVideo && <View style={[styles.part, styles.buffered, { width: `${buffered * 100}%` }]} />}
            <View style={[styles.part, styles.fill, { width: filled }]} />
          </View>
          <View style={[styles.knob, { left: filled }, isDragging && styles.held]} />
        </View>
      </GestureDetector>
      <View style={styles.times}>
        <Text style={[styles.time, { color: look.times }]}>{parseTimeFromNumber(elapsed)}</Text>
        {hasFailed && <Text style={[styles.hint, { color: look.times }]}>Press play to try again</Text>}
        <Text style={[styles.time, { color: look.times }]}>{`-${parseTimeFromNumber(remaining)}`}</Text>
      </View>
    </View>
  );
}

/**
 * The strip that takes touches is higher than the bar, which leaves (32 - 5) / 2 = 13.5 empty
 * below it. The times therefore get a margin of 9 - 13.5 = -4.5 and stand 9 below the bar itself.
 * The knob measures 13 + 6 = 19: a top of (32 - 19) / 2 = 6.5 centres it on the bar, and a left
 * margin of -9.5 puts its middle at the end of the fill.
 */
const STRIP = 32;
const BAR = 5;
const KNOB = 13;

const useStyles = themed(() => ({
  strip: {
    height: STRIP,
    justifyContent: 'center',
    borderRadius: 8,
    outlineColor: '#1FA2F0',
    // Keeps the focus ring off the times below.
    outlineOffset: -5,
    cursor: 'pointer',
  },
  track: { height: BAR, borderRadius: BAR / 2, overflow: 'hidden' },
  part: { position: 'absolute', left: 0, top: 0, bottom: 0, borderRadius: BAR / 2 },
  buffered: { backgroundColor: 'rgba(255,255,255,0.3)' },
  fill: { backgroundColor: '#1FA2F0' },
  knob: {
    position: 'absolute',
    top: (STRIP - KNOB - 6) / 2,
    width: KNOB + 6,
    height: KNOB + 6,
    marginLeft: -(KNOB + 6) / 2,
    borderWidth: 3,
    borderRadius: (KNOB + 6) / 2,
    borderColor: '#1FA2F0',
    backgroundColor: '#FFFFFF',
  },
  held: { transform: [{ scale: 1.25 }] },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 9 - (STRIP - BAR) / 2 },
  time: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 12.5,
    fontVariant: ['tabular-nums'],
  },
  hint: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5 },
}));
