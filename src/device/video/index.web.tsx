import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import { watchAppPresence } from '@/device/appState';
import { registerSound } from '@/device/audio/arbiter';
import { withoutAddresses } from '@/device/audio/withoutAddresses';
import { openStored } from '@/device/files';
import type { VideoViewProps } from './types';

/** A web address as it is; a stored file's once the browser has opened it, until the view goes away. */
function usePlayable(uri: string, onFailed: () => void) {
  const isStored = uri.startsWith('file:');
  const [opened, setOpened] = useState<{ uri: string; url: string }>();
  const failed = useEffectEvent(onFailed);
  useEffect(() => {
    if (!isStored) return undefined;
    let isWanted = true;
    let release = () => {};
    void openStored(uri).then(
      (file) => {
        if (!isWanted) return file.release();
        release = file.release;
        setOpened({ uri, url: file.url });
      },
      () => isWanted && failed(),
    );
    return () => {
      isWanted = false;
      release();
    };
  }, [uri, isStored]);
  if (!isStored) return uri;
  return opened?.uri === uri ? opened.url : undefined;
}

function playableUntil({ buffered, currentTime }: HTMLVideoElement) {
  for (let i = 0; i < buffered.length; i += 1)
    if (buffered.start(i) <= currentTime && currentTime <= buffered.end(i)) return buffered.end(i);
  return currentTime;
}

/** An element may still play this much after it has reported that it has to wait. */
const RUN_OUT_S = 0.1;

export function VideoView({
  ref,
  source,
  paused = false,
  muted = false,
  rate = 1,
  loop = false,
  fit = 'contain',
  progressInterval = 1000,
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
  const video = useRef<HTMLVideoElement>(null);
  const sound = useRef<ReturnType<typeof registerSound>>(undefined);
  const reported = useRef(0);
  /** Where the video stood when it had to wait. */
  const waitsAt = useRef(Infinity);
  const hasFrame = useRef(false);
  const hasLoaded = useRef(false);
  const toldError = useRef<MediaError | null>(undefined);
  const url = usePlayable(source.uri, () => onError?.({ errorString: 'The stored file cannot be opened' }));

  const play = useEffectEvent(() => {
    const element = video.current;
    if (!element || paused) return;
    if (!muted) sound.current?.begin();
    element.play().catch((error: DOMException) => {
      // The browser refuses sound before the first tap. `play` also fails when a pause follows before it has begun: the
      // member knows of that one.
      if (error.name === 'NotAllowedError') onPausedChange?.(true);
    });
  });

  useEffect(() => {
    const registered = registerSound(() => {
      // A preview without sound may go on beside a lesson.
      if (video.current && !video.current.muted) video.current.pause();
    });
    sound.current = registered;
    return registered.release;
  }, []);

  useEffect(() => {
    if (paused) video.current?.pause();
    else play();
  }, [paused, muted, url]);

  const showsFrame = () => {
    if (hasFrame.current || video.current?.seeking) return;
    hasFrame.current = true;
    onFirstFrame?.();
  };

  function tellLoaded() {
    const element = video.current;
    if (!element || hasLoaded.current) return;
    hasLoaded.current = true;
    if (source.startPosition) element.currentTime = source.startPosition / 1000;
    onLoad?.({ duration: element.duration, width: element.videoWidth, height: element.videoHeight });
  }
  function tellFailed() {
    const { error } = video.current ?? {};
    // The same error may be found by `catchUp` and reported by its event: it is told once.
    if (error && error === toldError.current) return;
    toldError.current = error;
    onError?.({
      errorCode: error ? String(error.code) : undefined,
      errorString: withoutAddresses(error?.message ?? ''),
    });
  }
  // A video that the browser has in its cache may be loaded before React listens to the element. Its events are lost
  // then, so we look at the element's state.
  const catchUp = useEffectEvent(() => {
    const { readyState = 0, error } = video.current ?? {};
    if (error) tellFailed();
    if (readyState >= HTMLMediaElement.HAVE_METADATA) tellLoaded();
    if (readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) showsFrame();
  });
  useEffect(() => {
    hasLoaded.current = false;
    catchUp();
  }, [url]);

  useEffect(() => {
    if (video.current) video.current.defaultPlaybackRate = video.current.playbackRate = rate;
  }, [rate, url]);

  useEffect(() => {
    if (inBackground) return undefined;
    return watchAppPresence((presence) => (presence === 'background' ? video.current?.pause() : play()));
  }, [inBackground]);

  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  // The browser pauses a video in a hidden tab. That isn't the member's pause, so it isn't reported.
  const tellPaused = (isPaused: boolean) => {
    const { ended, error } = video.current ?? {};
    if (isPaused !== paused && !ended && !error && document.visibilityState === 'visible')
      onPausedChange?.(isPaused);
  };

  return (
    <View style={[styles.frame, style]}>
      {url && (
        <video
          ref={video}
          src={url}
          muted={muted}
          loop={loop}
          playsInline
          preload="auto"
          tabIndex={-1}
          style={{ ...fill, objectFit: fit }}
          onLoadedMetadata={tellLoaded}
          onLoadedData={showsFrame}
          onSeeked={({ currentTarget: element }) => {
            showsFrame();
            onProgress?.({ currentTime: element.currentTime, playableDuration: playableUntil(element) });
          }}
          onTimeUpdate={({ currentTarget: element, timeStamp }) => {
            // After a jump Safari goes on without telling that it no longer waits.
            if (element.currentTime > waitsAt.current + RUN_OUT_S) {
              waitsAt.current = Infinity;
              onBuffer?.({ isBuffering: false });
            }
            // The browser reports about four times a second, never exactly.
            if (element.seeking || timeStamp - reported.current < progressInterval - 125) return;
            reported.current = timeStamp;
            onProgress?.({ currentTime: element.currentTime, playableDuration: playableUntil(element) });
          }}
          onWaiting={({ currentTarget: element }) => {
            waitsAt.current = element.currentTime;
            onBuffer?.({ isBuffering: true });
          }}
          onPlaying={() => onBuffer?.({ isBuffering: false })}
          onCanPlay={() => onBuffer?.({ isBuffering: false })}
          onPause={() => tellPaused(true)}
          onPlay={() => tellPaused(false)}
          onEnded={onEnd}
          onError={tellFailed}
        />
      )}
    </View>
  );
}

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
