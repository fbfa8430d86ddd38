import { useEffect, useState, useSyncExternalStore } from 'react';

import { PLAYER_PROGRESS_REFRESH_INTERVAL } from '@/defines';
import { audioEngine } from '@/device/audio';
import { repeatWhilePlaying } from '@/device/audio/heartbeat';

/** The audio engine's state; every change draws the reader again. */
export const useCustomPlaybackState = () =>
  useSyncExternalStore(audioEngine.onState, audioEngine.getState, audioEngine.getState);

/** The audio engine's position, length and buffered end in seconds, read every `interval` milliseconds. */
export function useCustomProgress(interval = PLAYER_PROGRESS_REFRESH_INTERVAL) {
  const [playerProgress, setPlayerProgress] = useState(audioEngine.getProgress);

  const forceUpdate = () =>
    setPlayerProgress((shown) => {
      const next = audioEngine.getProgress();
      const isSame =
        shown.position === next.position &&
        shown.duration === next.duration &&
        shown.buffered === next.buffered;
      return isSame ? shown : next;
    });

  useEffect(() => {
    const releases = [
      repeatWhilePlaying(forceUpdate, interval),
      audioEngine.onTrack(forceUpdate),
      audioEngine.onState(forceUpdate),
    ];
    return () => releases.forEach((release) => release());
  }, [interval]);

  return { playerProgress, latestPlayerProgress: playerProgress, forceUpdate };
}
