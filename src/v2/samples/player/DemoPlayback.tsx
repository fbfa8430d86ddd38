/*
 * Plays the part of a sound: it keeps a line number, a playing flag and a rate, and publishes what
 * follows from them into the given playback. It draws nothing itself. The interval and the
 * published controls change the same line state, so a seek or a skip simply moves the point from
 * which the interval counts on.
 */
import { useEffect, useState } from 'react';

import { V2_PLAYER_RATES, rateAfter } from '@/playback/rates';
import { usePublish, type Playback } from '@/v2/player/playback';
import { clamp } from '@/v2/player/seeking';
import { DEFAULT_TRANSCRIPT, TRANSCRIPT_LINE_INTERVAL_MS } from './demoContent';

const LINE_S = 6;
const FIRST_LINE = 2;
const LAST = DEFAULT_TRANSCRIPT.length - 1;

export const DEMO_LINES = DEFAULT_TRANSCRIPT.map((text, index) => ({ timeMs: index * LINE_S * 1000, text }));

/** Stands for the sound where a card has no lesson: its transcript moves on line by line. */
export function DemoPlayback({ playback }: { playback: Playback }) {
  const [line, setLine] = useState(FIRST_LINE);
  const [isPlaying, setPlaying] = useState(true);
  const [rate, setRate] = useState(V2_PLAYER_RATES[0]);

  useEffect(() => {
    if (!isPlaying) return undefined;
    // The updater form is needed because the effect restarts only with `isPlaying`; a `line` read
    // from here would stay at its old value. After index 13 it begins again at 0.
    const next = () => setLine((before) => (before < LAST ? before + 1 : 0));
    const timer = setInterval(next, TRANSCRIPT_LINE_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isPlaying]);

  usePublish(playback, {
    lessonId: undefined,
    status: 'idle',
    isPlaying,
    isWaiting: false,
    isEnded: false,
    isLoaded: true,
    position: line * LINE_S,
    duration: DEFAULT_TRANSCRIPT.length * LINE_S,
    progress: (line + 1) / DEFAULT_TRANSCRIPT.length,
    buffered: 0,
    rate,
    collection: undefined,
    controls: {
      toggle: () => setPlaying(!isPlaying),
      // A fraction of 0.5 gives index 7. A fraction of 1 gives 14, one past the end, which is why
      // `LAST` is the bound.
      seekTo: (fraction) => setLine(clamp(Math.floor(fraction * DEFAULT_TRANSCRIPT.length), LAST)),
      skip: (direction) => setLine(clamp(line + direction, LAST)),
      restart: () => setLine(0),
      cycleRate: () => setRate(rateAfter(V2_PLAYER_RATES, rate)),
    },
  });
  return null;
}
