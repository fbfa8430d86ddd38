/*
 * Drives an expo-video player from props: effects copy the settings onto it, `follow` chooses
 * between playing and pausing, and the player's events go back out through the callbacks. `follow`
 * runs on mount, after a change of `paused`, `muted` or `rate`, and when the application's
 * presence changes. The effect events read the newest props, so listeners can stay attached for as
 * long as the player is the same.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { VideoView as NativeView, useVideoPlayer, type VideoPlayer } from 'expo-video';

import { watchAppPresence } from '@/device/appState';
import { registerSound } from '@/device/audio/arbiter';
import { withoutAddresses } from '@/device/audio/withoutAddresses';
import { mayKeep } from './mayKeep';
import type { BufferConfig, VideoViewProps } from './types';

const apply = (player: VideoPlayer, settings: Partial<VideoPlayer>) => Object.assign(player, settings);

/**
 * The config counts in milliseconds and the player in seconds: a `maxBufferMs` of 30000 becomes
 * 30.
 */
function applyBuffer(player: VideoPlayer, config: BufferConfig) {
  player.bufferOptions = {
    preferredForwardBufferDuration: config.maxBufferMs / 1000,
    minBufferForPlayback: config.bufferForPlaybackMs / 1000,
  };
}

/**
 * `seconds` is in seconds but `tolerance` in milliseconds: 500 lets the player land up to half a
 * second to either side, and 0 asks for the exact place.
 */
function seek(player: VideoPlayer, seconds: number, tolerance = 0) {
  // Comes first, because setting `currentTime` is what starts the seek.
  player.seekTolerance = { toleranceBefore: tolerance / 1000, toleranceAfter: tolerance / 1000 };
  player.currentTime = seconds;
}

export function VideoView({
  ref,
  source,
  paused = false,
  muted = false,
  rate = 1,
  loop = false,
  fit = 'contain',
  progressInterval = 1000,
  bufferConfig,
  inBackground = false,
  style,
  onLoad,
  onProgress,
  onBuffer,
  onEnd,
  onError,
  onFirstFrame,
  onPausedChange,
}: VideoViewProps) {
  const { title, artist, imageUri } = source.metadata ?? {};
  const metadata = { title, artist, artwork: imageUri };
  const player = useVideoPlayer({ uri: source.uri, metadata, useCaching: mayKeep(source.uri) });
  const sound = useRef<ReturnType<typeof registerSound>>(undefined);
  /** True while the application is in the background, unless the video may play on there. */
  const isLeft = useRef(false);

  /** Starts or pauses the video, as `paused` and the rest now ask for. */
  const follow = useEffectEvent(() => {
    if (paused || isLeft.current) {
      player.pause();
      return;
    }
    // A muted video claims no sound, so other audio may go on beside it. `muted` is among the
    // dependencies of the effect that calls this, so turning the sound on claims it then.
    if (!muted) sound.current?.begin();
    // Set only when the video may play: on iOS a new rate alone starts it.
    apply(player, { playbackRate: rate });
    player.play();
  });
  // The counterpart for a muted video: it isn't in the way of other sound and keeps playing.
  const stopForOthers = useEffectEvent(() => {
    if (!muted) player.pause();
  });

  // Stands before the effect that first calls `follow`. Effects run in their order, so
  // `sound.current` is already set when the video starts.
  useEffect(() => {
    const registered = registerSound(() => stopForOthers());
    sound.current = registered;
    return registered.release;
  }, []);

  useEffect(() => {
    apply(player, {
      muted,
      loop,
      timeUpdateEventInterval: progressInterval / 1000,
      // Without the first line Android raises voices with the speed; without the second iOS stops other music, even for
      // a video without sound.
      preservesPitch: true,
      audioMixingMode: 'auto',
    });
  }, [player, muted, loop, progressInterval]);

  useEffect(() => {
    apply(player, { staysActiveInBackground: inBackground, showNowPlayingNotification: inBackground });
    if (inBackground) return undefined;
    // The ref is written before `follow` reads it. Coming back doesn't start a video whose
    // `paused` is true.
    return watchAppPresence((presence) => {
      isLeft.current = presence === 'background';
      follow();
    });
  }, [player, inBackground]);

  useEffect(() => {
    if (bufferConfig) applyBuffer(player, bufferConfig);
  }, [player, bufferConfig]);

  const loaded = useEffectEvent((duration: number) => {
    // `startPosition` is in milliseconds: 90000 seeks to 90 seconds. 0 or none leaves the video at
    // its beginning.
    if (source.startPosition) seek(player, source.startPosition / 1000);
    // Takes the size of the current track, else of the first available one, else reports 0 by 0.
    const { width = 0, height = 0 } = player.videoTrack?.size ?? player.availableVideoTracks[0]?.size ?? {};
    onLoad?.({ duration, width, height });
  });
  // The playable end is never reported behind the current place: at 12 seconds with a buffered
  // position of 0, it is 12.
  const moved = useEffectEvent((currentTime: number, playableDuration: number) =>
    onProgress?.({ currentTime, playableDuration: Math.max(currentTime, playableDuration) }),
  );
  const status = useEffectEvent((name: string, message?: string) => {
    if (name === 'error') onError?.({ errorString: withoutAddresses(message ?? '') });
    else onBuffer?.({ isBuffering: name === 'loading' });
  });
  const ended = useEffectEvent(() => onEnd?.());
  // `isPlaying === paused` means that the player does the opposite of what the prop asks, as when
  // the arbiter has paused it. The parent is told, so that its `paused` can follow. Stops in the
  // background, at the end or while loading are left out, since nobody chose those.
  const playing = useEffectEvent((isPlaying: boolean) => {
    // The last quarter of a second counts as the end: with a duration of 60, everything from 59.75
    // on. An unknown duration of 0 never does.
    const atEnd = player.duration > 0 && player.currentTime >= player.duration - 0.25;
    if (isPlaying === paused && !isLeft.current && !atEnd && player.status === 'readyToPlay')
      onPausedChange?.(!isPlaying);
  });

  // Another player gets listeners of its own, and the cleanup takes them off the one before.
  useEffect(() => {
    const subscriptions = [
      player.addListener('sourceLoad', ({ duration }) => loaded(duration)),
      player.addListener('timeUpdate', ({ currentTime, bufferedPosition }) =>
        moved(currentTime, bufferedPosition),
      ),
      player.addListener('statusChange', ({ status: name, error }) => status(name, error?.message)),
      player.addListener('playToEnd', () => ended()),
      player.addListener('playingChange', ({ isPlaying }) => playing(isPlaying)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  useEffect(() => follow(), [player, paused, muted, rate]);

  // Without a `tolerance` from the caller, `seek` falls back to 0, the exact place.
  useImperativeHandle(ref, () => ({ seek: (seconds, tolerance) => seek(player, seconds, tolerance) }), [
    player,
  ]);

  return (
    <NativeView
      player={player}
      style={style}
      contentFit={fit}
      nativeControls={false}
      onFirstFrameRender={onFirstFrame}
      useExoShutter={false}
    />
  );
}
