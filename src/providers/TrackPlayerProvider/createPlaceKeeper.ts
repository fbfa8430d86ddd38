import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import type { AudioEngine, AudioProgress } from '@/device/audio/types';
import { PLAYBACK_RESTED_EVENT } from '@/playback/playbackStates';
import { getPercentageFromProgress, shouldSendPlaybackStateUpdate } from '@/playback/rules';
import type { Store } from '@/utils/createStore';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

export type Report = (lesson: Lesson, position: number, duration: number, collection?: ContentGroup) => void;

/** How far the loaded lesson is: what is told of it, and when it has ended. */
export function createPlaceKeeper(
  engine: AudioEngine,
  store: Store<{ current?: CurrentlyPlayingTrack; hasFailed: boolean }>,
  report: Report,
) {
  let endedLesson: string | undefined;
  let lastSent = 0;
  /** Where the lesson goes on when the engine has lost it. */
  let place = 0;

  const current = () => store.get().current;
  /** While a track is being exchanged, the engine's numbers are not the current lesson's. */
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

  /** The exact place is written whenever nothing will report it soon. */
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
      endedLesson = undefined;
      lastSent = 0;
      place = position;
    },

    /** Another lesson is about to be loaded. */
    leave() {
      const { position, duration } = getProgress();
      if (isHeld() && duration > 0 && position >= duration - 1) didReachEnd();
      else keep();
    },

    moveTo,

    /** The member chose the place: it is told at once. */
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
      if (state !== 'paused') return;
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
