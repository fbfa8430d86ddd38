import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoSource = {
  /** A web address or a stored file's path. */
  uri: string;
  /** In milliseconds. */
  startPosition?: number;
  /** For the lock screen. */
  metadata?: { title?: string; artist?: string; description?: string; imageUri?: string };
};

/** In milliseconds: how much is fetched ahead, and how much must be there to start and to go on after a stall. */
export type BufferConfig = {
  minBufferMs: number;
  maxBufferMs: number;
  bufferForPlaybackMs: number;
  bufferForPlaybackAfterRebufferMs: number;
};

/** Holds no signed address. */
export type VideoFailure = { errorCode?: string; errorString: string };

export type VideoHandle = {
  /** `tolerance` in milliseconds: how far beside the place a quicker seek may land. */
  seek: (seconds: number, tolerance?: number) => void;
};

/** Times in seconds. */
export type VideoHandlers = {
  onLoad?: (video: { duration: number; width: number; height: number }) => void;
  /** `playableDuration` is the moment up to which it can be played without waiting. */
  onProgress?: (progress: { currentTime: number; playableDuration: number }) => void;
  onBuffer?: (event: { isBuffering: boolean }) => void;
  onEnd?: () => void;
  onError?: (failure: VideoFailure) => void;
  /**
   * It stopped or went on although `paused` says otherwise: another sound began, a lock-screen button was pressed,
   * or a browser refused sound before the first tap. Take the value over, or its button shows the wrong state.
   */
  onPausedChange?: (paused: boolean) => void;
};

export type VideoViewProps = VideoHandlers & {
  ref?: Ref<VideoHandle>;
  source: VideoSource;
  paused?: boolean;
  muted?: boolean;
  rate?: number;
  loop?: boolean;
  fit?: 'contain' | 'cover';
  /** Time between two reports of progress, in milliseconds. */
  progressInterval?: number;
  bufferConfig?: BufferConfig;
  /** Goes on while the application is left, with controls on the lock screen. */
  inBackground?: boolean;
  /** The first picture can be seen: time to take the thumbnail away. */
  onFirstFrame?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The address of a picture from the beginning of a video; nothing when none can be taken. */
export type VideoStill = (uri: string) => Promise<string | undefined>;

export type ControlledVideoComponent = ComponentType<{ uri: string; onError: () => void }>;
