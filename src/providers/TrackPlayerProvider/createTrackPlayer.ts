import type { ContentGroup } from '@/api/contentGroup/types';
import { removeLessonFromUpcomingList } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import { PLAYER_GO_BACKWARD_INTERVAL_S, PLAYER_GO_FORWARD_INTERVAL_S } from '@/defines';
import type { AudioEngine } from '@/device/audio/types';
import { parseAudioTrackFromContent } from '@/playback/audioTrack';
import { PLAYBACK_RESTED_EVENT } from '@/playback/playbackStates';
import { playerRateValues, rateAfter } from '@/playback/rates';
import {
  getPercentageFromProgress,
  isContentFinished,
  placeToStart,
  shouldSendPlaybackStateUpdate,
} from '@/playback/rules';
import { createStore } from '@/utils/createStore';
import { getProjectErrorFromRawError, isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

/** The addresses of sounds serve for a while only. */
type Addresses = {
  isOld: (track: CurrentlyPlayingTrack) => boolean;
  renew: (track: CurrentlyPlayingTrack) => Promise<CurrentlyPlayingTrack>;
};

type Report = (lesson: Lesson, position: number, duration: number, collection?: ContentGroup) => void;

/** The application's one audio session: what is loaded, how far it got, and when it has ended. */
export function createTrackPlayer(engine: AudioEngine, addresses: Addresses, report: Report) {
  const store = createStore<{ current?: CurrentlyPlayingTrack; rate: number; hasFailed: boolean }>({
    rate: 1,
    hasFailed: false,
  });
  let isSetUp = false;
  let endedLesson: string | undefined;
  let lastSent = 0;
  /** Where the lesson goes on when the engine has lost it. */
  let place = 0;

  const current = () => store.get().current;
  /** While a track is being exchanged, the engine's numbers are not the current lesson's. */
  const isHeld = () => !!current() && engine.getTrack()?.id === current()?.lesson.id;

  function reportAt(position: number) {
    const track = current();
    if (!track) return;
    lastSent = place = Math.floor(position);
    report(track.lesson, lastSent, engine.getProgress().duration, track.collection);
  }

  /** The exact place is written whenever nothing will report it soon. */
  function keepPlace() {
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

  function onState() {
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
    keepPlace();
  }

  /** Called at a steady pace while the provider is shown. */
  function onTick() {
    const { position, duration } = engine.getProgress();
    if (!isHeld() || !(position > 0 && duration > 0)) return;
    place = position;
    if (shouldSendPlaybackStateUpdate(position, lastSent, duration).shouldUpdate) reportAt(position);
    if (getPercentageFromProgress(position, duration) >= 100) didReachEnd();
  }

  async function setUp() {
    isSetUp = await engine.setUp();
  }

  async function makeSurePlayerExists() {
    if (!isSetUp) await setUp();
  }

  /** True once loaded; false when another track overtook it. */
  async function changeTrack(track: CurrentlyPlayingTrack, position: number) {
    const parsed = parseAudioTrackFromContent(track);
    const isPlayable = !isProjectError(parsed);
    const loading =
      isPlayable && engine.load(parsed, { position, rate: track === current() ? store.get().rate : 1 });
    // After the sound, which waits for nothing.
    void removeLessonFromUpcomingList(track.lesson.id);
    if (!isPlayable) {
      engine.unload();
      return parsed;
    }
    try {
      return await loading;
    } catch (failure) {
      return getProjectErrorFromRawError(failure);
    }
  }

  async function loadTrack(track: CurrentlyPlayingTrack, position: number) {
    const first = await changeTrack(track, position);
    if (!isProjectError(first)) return first;
    log('[PLAYER]', 'Error on change track, setting the player up again:', first.getUserMessage());
    await setUp();
    const second = await changeTrack(track, position);
    if (!isProjectError(second)) return second;
    log('[PLAYER]', 'Error on change track:', second.getUserMessage());
    return false;
  }

  async function playLoadedTrack() {
    const track = current();
    const { hasFailed } = store.get();
    if (track && (hasFailed || !isHeld() || addresses.isOld(track))) {
      store.set({ hasFailed: false });
      const renewed = hasFailed || addresses.isOld(track) ? await addresses.renew(track) : track;
      if (track !== current()) return;
      store.set({ current: renewed });
      const isLoaded = await loadTrack(renewed, place);
      if (renewed !== current()) return;
      if (!isLoaded) store.set({ hasFailed: true });
      return;
    }
    await engine.play();
  }

  function setCurrentlyPlaying(track?: CurrentlyPlayingTrack) {
    endedLesson = undefined;
    lastSent = place = 0;
    store.set({ current: track, rate: 1, hasFailed: false });
    engine.setRate(1);
  }

  async function changeCurrentTrackAndPlay(track?: CurrentlyPlayingTrack, saved?: LessonPlaybackState) {
    if (track && track.lesson.id !== current()?.lesson.id) {
      const { position, duration } = engine.getProgress();
      if (isHeld() && duration > 0 && position >= duration - 1) didReachEnd();
      else keepPlace();
      if (!(await loadTrack(track, placeToStart(saved)))) return false;
      setCurrentlyPlaying(track);
    } else if (engine.getState() !== 'playing') {
      if (saved && isContentFinished(saved.progress, saved.totalLength)) void engine.seekTo(0);
      await playLoadedTrack();
    }
    return true;
  }

  async function playerPlay() {
    if (endedLesson) {
      place = 0;
      void engine.seekTo(0);
    }
    await playLoadedTrack();
  }

  async function playerSeekToPosition(seconds: number) {
    endedLesson = undefined;
    reportAt(seconds);
    const arrived = engine.seekTo(seconds);
    if (engine.getState() !== 'playing') await playLoadedTrack();
    await arrived;
  }

  async function playerMove(direction: 'forward' | 'backward') {
    const { position, duration } = engine.getProgress();
    const seconds = direction === 'forward' ? PLAYER_GO_FORWARD_INTERVAL_S : -PLAYER_GO_BACKWARD_INTERVAL_S;
    const target = Math.max(0, position + seconds);
    const isPastEnd = duration > 0 && target >= duration;
    void engine.seekTo(isPastEnd ? duration : target);
    // Playing from the end would start the lesson over.
    if (!isPastEnd) await playLoadedTrack();
  }

  function playerChangeRate(wanted?: number) {
    const { rate: shown } = store.get();
    if (!playerRateValues.includes(shown)) return;
    const rate = wanted ?? rateAfter(playerRateValues, shown);
    store.set({ rate });
    engine.setRate(rate);
  }

  function destroyPlayer() {
    keepPlace();
    isSetUp = false;
    setCurrentlyPlaying(undefined);
    engine.unload();
  }

  return {
    store,
    onState,
    onTick,
    keepPlace,
    playerPlay,
    playerPause: engine.pause,
    playerMove,
    playerChangeRate,
    playerSeekToPosition,
    destroyPlayer,
    changeCurrentTrackAndPlay,
    makeSurePlayerExists,
  };
}
