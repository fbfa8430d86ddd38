import type { ContentGroup } from '@/api/contentGroup/types';

/** What both redesigned players give their screen. Times in seconds. */
export type RealPlayback = {
  /** "playing": the lesson was started. Whether it is heard at this moment is `isPlaying`. */
  status: 'idle' | 'resolving' | 'playing' | 'error';
  isEnded: boolean;
  /** This lesson can be moved and changed in its speed: it is the one that is loaded. */
  isLoaded: boolean;
  isPlaying: boolean;
  position: number;
  duration: number;
  play: () => void;
  pause: () => void;
  seekTo: (seconds: number) => void;
  /** Ahead, or below zero back: from where it is at this moment, which the screen may not show yet. */
  jump: (seconds: number) => void;
  /** What the lesson plays within, once that is known. */
  collection?: ContentGroup;
  rate: number;
  cycleRate: () => void;
};
