/*
 * Narrows the application's one audio player down to a single lesson. The engine's position,
 * length and state count only while that lesson is the loaded track; otherwise the hook reports
 * position 0 and the lesson's own length. From these values and any pending start it derives the
 * status and whether the lesson has ended, and the controls pass on to the shared player. Reaching
 * the end also writes the lesson to the health store.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { HealthContext } from '@/contexts/HealthContext';
import { TrackPlayerContext, type CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import { useCustomPlaybackState, useCustomProgress } from './audioEngineHooks';
import { rateAfter, V2_PLAYER_RATES } from './rates';
import type { RealPlayback } from './types';

/** Playback that stands still this near to the end, this long, has ended. */
const NEAR_END_S = 1.5;
const NEAR_END_HELD_MS = 2500;
const AT_END_S = 0.5;

/** Loads written to the health store, so that several players of one load write it once. */
const savedToHealth = new WeakSet<CurrentlyPlayingTrack>();

/** How far an audio lesson is in the application's one audio session. */
export function useRealPlayback(
  lesson?: Lesson,
  givenCollection?: ContentGroup,
): RealPlayback & { isLoading: boolean } {
  const player = use(TrackPlayerContext);
  const { saveDataToHealth } = use(HealthContext);
  const engineState = useCustomPlaybackState();
  const { playerProgress } = useCustomProgress();

  const track = player.currentlyPlaying;
  const isAudio = !!lesson && lesson.mediaType !== 'video';
  const isCurrent = !!lesson && track?.lesson.id === lesson.id;
  // Two missing ids compare as equal here, but `starting` is then undefined as well.
  const isStarting = player.starting?.lesson.id === lesson?.id;
  const starting = isStarting ? player.starting : undefined;

  const position = isCurrent ? playerProgress.position : 0;
  const duration = isCurrent ? playerProgress.duration : (lesson?.totalLength ?? 0);

  const isNearEnd = isCurrent && duration > 0 && position >= duration - NEAR_END_S;
  const [heldAt, setHeldAt] = useState<number>();
  // Each new position restarts the timer, so it fires only when the position stood still. With 600
  // s, a position of 598.7 held for 2.5 s is stored and counts as the end. If playback moves on,
  // the stored value no longer matches and the end is withdrawn without a reset.
  useEffect(() => {
    if (!isNearEnd) return undefined;
    const timer = setTimeout(() => setHeldAt(position), NEAR_END_HELD_MS);
    return () => clearTimeout(timer);
  }, [isNearEnd, position]);
  // A pause in the last half second, such as at 599.6 of 600 s, is an end at once, without the
  // wait above.
  const isAtEnd = duration > 0 && position >= duration - AT_END_S && engineState === 'paused';
  const isEnded = isCurrent && (engineState === 'ended' || (isNearEnd && heldAt === position) || isAtEnd);

  // An effect event reads the latest lesson and track, so the effect below runs on a change of
  // `isEnded` and not on every new track object.
  const saveToHealth = useEffectEvent(() => {
    if (!lesson || !track || savedToHealth.has(track)) return;
    // Marked before the write begins, so that another player of the same track that ends in the
    // same pass finds it already there.
    savedToHealth.add(track);
    void saveDataToHealth(lesson.id, lesson.title, lesson.totalLength);
  });
  useEffect(() => {
    if (isEnded) saveToHealth();
  }, [isEnded]);

  // A pending start of this lesson outranks the loaded track, so an old failure of the player does
  // not show during a new attempt. A start that was paused meanwhile counts as playing, not as
  // resolving.
  function statusNow(): RealPlayback['status'] {
    if (!isAudio) return 'idle';
    if (starting ? starting.hasFailed : isCurrent && player.hasFailed) return 'error';
    if (starting && !starting.isPaused) return 'resolving';
    return starting || isCurrent ? 'playing' : 'idle';
  }
  const status = statusNow();
  const collection = starting?.collection ?? (isCurrent ? track?.collection : givenCollection);

  return {
    status,
    isEnded,
    isLoaded: isCurrent,
    isPlaying: isCurrent && engineState === 'playing',
    isLoading:
      status === 'resolving' || (isCurrent && (engineState === 'buffering' || engineState === 'loading')),
    position,
    duration,
    play: () => {
      // A start that is still pending is not begun a second time; the press goes to `playerPlay`
      // instead. After a failed start, the press tries again.
      if (isAudio && !isCurrent && (!starting || starting.hasFailed)) void player.start(lesson, collection);
      else player.playerPlay();
    },
    pause: player.playerPause,
    seekTo: player.playerSeekToPosition,
    jump: player.playerJump,
    collection,
    rate: player.playerRate,
    cycleRate: () => player.playerChangeRate(rateAfter(V2_PLAYER_RATES, player.playerRate)),
  };
}
