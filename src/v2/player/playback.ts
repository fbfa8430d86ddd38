import { useLayoutEffect } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { RealPlayback } from '@/playback/types';
import { createStore, type Store } from '@/utils/createStore';
import { clamp, SKIP_S } from './seeking';

/** What the player's buttons do, whatever plays. */
export type Controls = {
  toggle: () => void;
  /** To a place on the seek bar, from 0 to 1. */
  seekTo: (fraction: number) => void;
  skip: (direction: 1 | -1) => void;
  restart: () => void;
  cycleRate: () => void;
};

/**
 * What plays, as its engine last reported it: several times a second. Every piece of the screen selects what it
 * shows, so that the others stand still.
 */
export type PlaybackState = {
  lessonId?: string;
  status: RealPlayback['status'];
  isPlaying: boolean;
  /** It was started and can't be heard or seen yet. */
  isWaiting: boolean;
  isEnded: boolean;
  /** It can be moved, and changed in its speed. */
  isLoaded: boolean;
  /** Seconds. */
  position: number;
  duration: number;
  /** How much of the seek bar is filled, and how much could be played without waiting: from 0 to 1. */
  progress: number;
  buffered: number;
  rate: number;
  collection?: ContentGroup;
  controls: Controls;
};

export type Playback = Store<PlaybackState>;

const nothing = () => {};

export const createPlayback = (): Playback =>
  createStore<PlaybackState>({
    status: 'idle',
    isPlaying: false,
    isWaiting: false,
    isEnded: false,
    isLoaded: false,
    position: 0,
    duration: 0,
    progress: 0,
    buffered: 0,
    rate: 1,
    controls: { toggle: nothing, seekTo: nothing, skip: nothing, restart: nothing, cycleRate: nothing },
  });

/** The state of a lesson's engine. */
export function stateOf(
  lessonId: string,
  engine: RealPlayback & { isWaiting: boolean },
): Omit<PlaybackState, 'buffered'> {
  const { status, isPlaying, isWaiting, isEnded, isLoaded, position, duration, rate, collection } = engine;
  const canSeek = isLoaded && duration > 0;
  return {
    lessonId,
    status,
    isPlaying,
    isWaiting,
    isEnded,
    isLoaded,
    position,
    duration,
    progress: duration > 0 ? clamp(position / duration, 1) : 0,
    rate,
    collection,
    controls: {
      toggle() {
        if (status === 'resolving') return;
        if (isPlaying || isWaiting) engine.pause();
        else engine.play();
      },
      seekTo: (fraction) => canSeek && engine.seekTo(clamp(fraction, 1) * duration),
      skip: (direction) => canSeek && engine.jump(direction * SKIP_S),
      restart: () => isLoaded && engine.seekTo(0),
      cycleRate: () => isLoaded && engine.cycleRate(),
    },
  };
}

/** Hands an engine's state to the screen before it is painted. */
export function usePublish(playback: Playback, state: PlaybackState) {
  useLayoutEffect(() => playback.set(state));
}
