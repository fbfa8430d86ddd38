import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import type { AudioEngine, AudioProgress } from '@/device/audio/types';
import { PLAYBACK_RESTED_EVENT } from '@/playback/playbackStates';
import { getPercentageFromProgress, placeToStart, shouldSendPlaybackStateUpdate } from '@/playback/rules';
import { clock } from '@/utils/clock';
import type { Store } from '@/utils/createStore';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

export type Report = (lesson: Lesson, position: number, duration: number, collection?: ContentGroup) => void;

/** After a shorter pause we don't look where other devices are: nobody plays on elsewhere and comes back so soon. */
const SHORT_PAUSE_MS = 15_000;
/** After so long the member is listening here, and isn't taken to another device's place any more. */
const JUST_BEGUN_MS = 10_000;

/** How far the loaded lesson is: what is told of it, and when it has ended. */
export function createPlaceKeeper(
  engine: AudioEngine,
  store: Store<{ current?: CurrentlyPlayingTrack; hasFailed: boolean }>,
  report: Report,
  /** Reads the profile again, which may tell `follow` of another device's place. */
  lookElsewhere: () => void,
) {
  let endedLesson: string | undefined;
  let lastSent = 0;
  /** The lesson's place, for when the engine doesn't hold it any more. */
  let place = 0;
  let pausedAt: number | undefined;
  let begunAt = 0;
  /** By how many seconds the member has jumped since the last pause. */
  let jumped = 0;

  const current = () => store.get().current;
  /** False while another track is being loaded: the engine's numbers are that one's. */
  const isHeld = () => !!current() && engine.getTrack()?.id === current()?.lesson.id;

  function getProgress(): AudioProgress {
    const { position, duration, buffered } = isHeld()
      ? engine.getProgress()
      : { position: place, duration: 0, buffered: place };
    return { position, duration: duration || (current()?.lesson.totalLength ?? 0), buffered };
  }

  function reportAt(position: number) {
    const track = current();
    if (!track) return;
    lastSent = place = Math.floor(position);
    report(track.lesson, lastSent, getProgress().duration, track.collection);
  }

  /** Writes the exact place when the lesson is paused or left, since no later report will do so. */
  function keep() {
    const track = current();
    if (!track || !isHeld()) return;
    place = engine.getProgress().position;
    PLAYBACK_RESTED_EVENT.emit({ lessonId: track.lesson.id, position: place });
  }

  function didReachEnd() {
    const track = current();
    if (!track || endedLesson) return;
    endedLesson = track.lesson.id;
    reportAt(engine.getProgress().position);
    SESSION_FINISHED_EVENT.emit({ lessonId: track.lesson.id, collectionId: track.collection?.id });
  }

  async function moveTo(seconds: number) {
    place = seconds;
    if (isHeld()) await engine.seekTo(seconds);
  }

  return {
    isHeld,
    getProgress,
    keep,
    get: () => place,
    hasEnded: () => !!endedLesson,

    /** Another lesson is the current one from now on. */
    begin(position: number) {
      endedLesson = pausedAt = undefined;
      begunAt = clock.now();
      lastSent = jumped = 0;
      place = position;
    },

    /** Another lesson is about to be loaded. */
    leave() {
      const { position, duration } = getProgress();
      if (isHeld() && duration > 0 && position >= duration - 1) didReachEnd();
      else keep();
    },

    moveTo,

    /** False when the jump leads past the end, and nothing is left to play. */
    jump(seconds: number) {
      const { position, duration } = getProgress();
      const target = Math.max(0, position + seconds);
      const isPastEnd = duration > 0 && target >= duration;
      jumped += seconds;
      void moveTo(isPastEnd ? duration : target);
      return !isPastEnd;
    },

    /**
     * Another device has gone on with this lesson. If it isn't heard here, or has only just begun, it moves to that
     * place.
     */
    follow(saved: LessonPlaybackState) {
      if (saved.linkedContentId !== current()?.lesson.id || endedLesson) return;
      const isHeard = isHeld() && ['playing', 'buffering'].includes(engine.getState());
      if (isHeard && clock.now() - begunAt > JUST_BEGUN_MS) return;
      void moveTo(Math.max(0, placeToStart(saved) + jumped));
    },

    /** The member chose the place, so it is reported at once. */
    seekTo(seconds: number) {
      endedLesson = undefined;
      reportAt(seconds);
      return moveTo(seconds);
    },

    onState() {
      if (!isHeld()) return;
      const state = engine.getState();
      if (state === 'error') store.set({ hasFailed: true });
      if (state === 'ended') {
        didReachEnd();
        return;
      }
      endedLesson = undefined;
      if (state === 'playing' && pausedAt) {
        begunAt = clock.now();
        if (begunAt - pausedAt > SHORT_PAUSE_MS) lookElsewhere();
        pausedAt = undefined;
      }
      if (state !== 'paused') return;
      pausedAt = clock.now();
      jumped = 0;
      reportAt(engine.getProgress().position);
      keep();
    },

    /** Called at a steady pace while the provider is shown. */
    onTick() {
      const { position, duration } = engine.getProgress();
      if (!isHeld() || !(position > 0 && duration > 0)) return;
      place = position;
      if (shouldSendPlaybackStateUpdate(position, lastSent, duration).shouldUpdate) reportAt(position);
      if (getPercentageFromProgress(position, duration) >= 100) didReachEnd();
    },
  };
}
