/*
 * Lets components follow the audio engine, its state as an external store and its progress as a
 * snapshot in React state. The snapshot is refreshed by a timer, by engine events and by the
 * returned `forceUpdate`.
 */
import { use, useEffect, useState, useSyncExternalStore } from 'react';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { PLAYER_PROGRESS_REFRESH_INTERVAL } from '@/defines';
import { audioEngine } from '@/device/audio';
import { repeatWhilePlaying } from '@/device/audio/heartbeat';
import { useStable } from '@/hooks/useStable';

/** The audio engine's state; every change draws the reader again. */
export const useCustomPlaybackState = () =>
  useSyncExternalStore(audioEngine.onState, audioEngine.getState, audioEngine.getState);

/** The loaded lesson's position, length and buffered end in seconds, read every `interval` milliseconds. */
export function useCustomProgress(interval = PLAYER_PROGRESS_REFRESH_INTERVAL) {
  const { currentlyPlaying, getProgress } = use(TrackPlayerContext);
  const [playerProgress, setPlayerProgress] = useState(getProgress);
  const [track, setTrack] = useState(currentlyPlaying);
  // Done while rendering, not in an effect, so that a new track isn't first drawn with the old
  // one's position. Setting `track` as well ends the repetition, since the next render finds both
  // equal.
  if (track !== currentlyPlaying) {
    setTrack(currentlyPlaying);
    setPlayerProgress(getProgress());
  }

  const forceUpdate = useStable(() =>
    setPlayerProgress((shown) => {
      const next = getProgress();
      const isSame =
        shown.position === next.position &&
        shown.duration === next.duration &&
        shown.buffered === next.buffered;
      // Keeping the old object lets React skip a redraw when none of the three numbers has moved.
      return isSame ? shown : next;
    }),
  );

  useEffect(() => {
    // The two events show a new track or state without waiting for the next interval.
    const releases = [
      repeatWhilePlaying(forceUpdate, interval),
      audioEngine.onTrack(forceUpdate),
      audioEngine.onState(forceUpdate),
    ];
    return () => releases.forEach((release) => release());
  }, [interval, forceUpdate]);

  return { playerProgress, forceUpdate };
}
