/** What plays, and what the lock screen shows of it. `url` is a web address or a stored file's path. */
export type AudioTrack = { id: string; url: string; title: string; artist: string; artwork: string };

/** After "error" the track is still held: `play` opens it again where it stood. */
export type AudioState = 'none' | 'loading' | 'buffering' | 'playing' | 'paused' | 'ended' | 'error';

/** In seconds. */
export type AudioProgress = { position: number; duration: number; buffered: number };

/** Holds no signed address: `url` and `message` come without their queries. */
export type AudioFailure = { code: string; message: string; trackId?: string; url?: string };

/** The application's one audio player: one track at a time, also in the background. */
export type AudioEngine = {
  /** Fetches the first seconds of what may be played next, where that saves time. A held track is left alone. */
  prepare: (track: Pick<AudioTrack, 'id' | 'url'>, position: number) => void;
  /**
   * Puts a track in place of the held one and starts it as soon as it can play, unless it is paused before.
   * False when another track took its place meanwhile. Throws an `AudioFailure`, and then nothing is held.
   */
  load: (track: AudioTrack, from?: { position?: number; rate?: number }) => Promise<boolean>;
  /** A browser that refuses sound before the first tap leaves it paused. */
  play: () => Promise<void>;
  pause: () => void;
  seekTo: (seconds: number) => Promise<void>;
  /** Stays for later tracks, and voices keep their pitch. */
  setRate: (rate: number) => void;
  /** Stops and lets the track go. */
  unload: () => void;
  getTrack: () => AudioTrack | undefined;
  getState: () => AudioState;
  getProgress: () => AudioProgress;
  onState: (listener: (state: AudioState) => void) => () => void;
  onTrack: (listener: (track: AudioTrack | undefined) => void) => () => void;
  /** What went wrong while a track played; failures of `load` go to its caller. */
  onFailure: (listener: (failure: AudioFailure) => void) => () => void;
};
