import { use, useEffect, useEffectEvent, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { HealthContext } from '@/contexts/HealthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TrackPlayerContext, type CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import { useCustomPlaybackState, useCustomProgress } from './audioEngineHooks';
import { followPressedStart } from './pressedStart';
import { rateAfter, V2_PLAYER_RATES } from './rates';
import { startAudio, type TellStart } from './startAudio';
import type { RealPlayback } from './types';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** Playback that stands still this near to the end, this long, has ended. */
const NEAR_END_S = 1.5;
const NEAR_END_HELD_MS = 2500;
const AT_END_S = 0.5;

type Answer = { key: string; status: RealPlayback['status']; collection?: ContentGroup };

/** Loads written to the health store, so that several players of one load write it once. */
const savedToHealth = new WeakSet<CurrentlyPlayingTrack>();

/** Plays an audio lesson in the application's one audio session, or takes over the lesson that it plays already. */
export function useRealPlayback(
  lesson?: Lesson,
  givenCollection?: ContentGroup,
): RealPlayback & { isLoading: boolean } {
  const player = use(TrackPlayerContext);
  const profile = use(ProfileContext);
  const { saveDataToHealth } = use(HealthContext);
  const resolver = useLessonPlaybackResolver();
  const engineState = useCustomPlaybackState();
  const { playerProgress } = useCustomProgress();
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer>();

  const track = player.currentlyPlaying;
  const isCurrent = !!lesson && track?.lesson.id === lesson.id;
  const isAudio = !!lesson && lesson.mediaType !== 'video';
  const key = isAudio ? `${lesson.id}/${attempt}` : undefined;
  // A lesson that plays already is taken over as it is.
  if (key && isCurrent && answer?.key !== key) setAnswer({ key, status: 'playing' });

  const begin = useEffectEvent((startKey: string) => {
    if (!lesson) return undefined;
    const tell: TellStart = (status, collection) =>
      setAnswer((before) => ({
        key: startKey,
        status,
        // Found once, it stays, also when the start fails.
        collection: collection ?? (before?.key === startKey ? before.collection : undefined),
      }));
    const followed = followPressedStart(lesson.id, tell);
    if (followed || isCurrent) return followed;
    return startAudio(lesson, givenCollection, { ...player, ...profile, ...resolver }, tell);
  });
  useEffect(() => (key ? begin(key) : undefined), [key]);

  const position = isCurrent ? playerProgress.position : 0;
  const duration = isCurrent ? playerProgress.duration : (lesson?.totalLength ?? 0);

  const isNearEnd = isCurrent && duration > 0 && position >= duration - NEAR_END_S;
  const [heldAt, setHeldAt] = useState<number>();
  useEffect(() => {
    if (!isNearEnd) return undefined;
    const timer = setTimeout(() => setHeldAt(position), NEAR_END_HELD_MS);
    return () => clearTimeout(timer);
  }, [isNearEnd, position]);
  const isAtEnd = duration > 0 && position >= duration - AT_END_S && engineState === 'paused';
  const isEnded = isCurrent && (engineState === 'ended' || (isNearEnd && heldAt === position) || isAtEnd);

  const saveToHealth = useEffectEvent(() => {
    if (!lesson || !track || savedToHealth.has(track)) return;
    savedToHealth.add(track);
    void saveDataToHealth(lesson.id, lesson.title, lesson.totalLength);
  });
  useEffect(() => {
    if (isEnded) saveToHealth();
  }, [isEnded]);

  const held = answer?.key === key ? answer : undefined;
  const started = held?.status ?? 'resolving';
  const hasBroken = started === 'playing' && isCurrent && player.hasFailed;
  const status = !isAudio ? 'idle' : hasBroken ? 'error' : started;

  return {
    status,
    isEnded,
    isPlaying: isCurrent && engineState === 'playing',
    isLoading:
      status === 'resolving' || (isCurrent && (engineState === 'buffering' || engineState === 'loading')),
    position,
    duration,
    play: () => {
      if (!isAudio || isCurrent || status === 'resolving') player.playerPlay();
      else setAttempt((count) => count + 1);
    },
    pause: player.playerPause,
    seekTo: player.playerSeekToPosition,
    collection: held?.collection ?? (isCurrent ? track?.collection : givenCollection),
    rate: player.playerRate,
    cycleRate: () => player.playerChangeRate(rateAfter(V2_PLAYER_RATES, player.playerRate)),
  };
}
