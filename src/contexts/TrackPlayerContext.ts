import { createContext } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { AudioProgress } from '@/device/audio/types';
import { nothing } from './defaults';

/** What the shared audio player has loaded: a lesson, whose `contentUrl` plays, and the collection it came from. */
export type CurrentlyPlayingTrack = { lesson: Lesson; collection?: ContentGroup; isDownloaded?: boolean };

/** The lesson that was asked for last, until it is loaded. */
export type StartingLesson = {
  lesson: Lesson;
  /** What it plays within, once that is known. */
  collection?: ContentGroup;
  /** It is on its way, and won't sound by itself. */
  isPaused: boolean;
  hasFailed: boolean;
};

export type StartedLesson = {
  /** The lesson with the address that plays it. */
  content: Lesson;
  contentGroup: ContentGroup;
  isDownloaded: boolean;
  /** How far the member was before. */
  saved?: LessonPlaybackState;
};

export type PlaybackFailureStage = 'timeout' | 'collection' | 'url' | 'load' | 'unknown' | 'stream';

/** Holds neither of the two when another lesson was asked for meanwhile. */
export type StartOutcome = { started?: StartedLesson; failedAt?: PlaybackFailureStage };

/** The application's one audio session. Its functions never change. */
export type TrackPlayerContextValue = {
  currentlyPlaying?: CurrentlyPlayingTrack;
  starting?: StartingLesson;
  playerRate: number;
  /** What is loaded could not be played on. Play starts it anew, at its place. */
  hasFailed: boolean;
  /**
   * Plays a lesson, and ends whatever was starting or heard. What is loaded already goes on, or begins anew when it was
   * heard to its end. A video is only found: it begins in the view that its screen draws.
   */
  start: (lesson: Lesson, collection?: ContentGroup) => Promise<StartOutcome>;
  /** Ends the start of this lesson, on its way or failed. */
  giveUp: (lessonId: string) => void;
  /** What is starting, if anything is, or else what is loaded. */
  playerPlay: () => void;
  playerPause: () => void;
  /** Ahead, or below zero back. */
  playerJump: (seconds: number) => void;
  /** By the step of the older players. */
  playerMove: (direction: 'forward' | 'backward') => void;
  playerChangeRate: (rate?: number) => void;
  playerSeekToPosition: (position: number) => void;
  /** Of what is loaded, also while the device's player holds another lesson or none. */
  getProgress: () => AudioProgress;
  destroyPlayer: () => void;
};

export const trackPlayerDefaults: TrackPlayerContextValue = {
  currentlyPlaying: undefined,
  starting: undefined,
  playerRate: 1,
  hasFailed: false,
  start: async () => ({}),
  giveUp: nothing,
  playerPlay: nothing,
  playerPause: nothing,
  playerJump: nothing,
  playerMove: nothing,
  playerChangeRate: nothing,
  playerSeekToPosition: nothing,
  getProgress: () => ({ position: 0, duration: 0, buffered: 0 }),
  destroyPlayer: nothing,
};

export const TrackPlayerContext = createContext(trackPlayerDefaults);
