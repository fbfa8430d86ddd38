import { createContext } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { later, nothing } from './defaults';

/** What the shared audio player has loaded: a lesson, whose `contentUrl` plays, and the collection it came from. */
export type CurrentlyPlayingTrack = { lesson: Lesson; collection?: ContentGroup; isDownloaded?: boolean };

export type TrackPlayerContextValue = {
  currentlyPlaying?: CurrentlyPlayingTrack;
  playerRate: number;
  /** What is loaded could not be played on. Play starts it anew, at its place. */
  hasFailed: boolean;
  playerPlay: () => void;
  playerPause: () => void;
  playerMove: (direction: 'forward' | 'backward') => void;
  playerChangeRate: (rate?: number) => void;
  playerSeekToPosition: (position: number) => void;
  destroyPlayer: () => void;
  changeCurrentTrackAndPlay: (
    track?: CurrentlyPlayingTrack,
    playbackState?: LessonPlaybackState,
  ) => Promise<boolean>;
  makeSurePlayerExists: () => Promise<void>;
};

export const trackPlayerDefaults: TrackPlayerContextValue = {
  currentlyPlaying: undefined,
  playerRate: 1,
  hasFailed: false,
  playerPlay: nothing,
  playerPause: nothing,
  playerMove: nothing,
  playerChangeRate: nothing,
  playerSeekToPosition: nothing,
  destroyPlayer: nothing,
  changeCurrentTrackAndPlay: async () => false,
  makeSurePlayerExists: later,
};

export const TrackPlayerContext = createContext(trackPlayerDefaults);
