import type { ContentGroup } from '@/api/contentGroup/types';
import { removeLessonFromUpcomingList } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type {
  CurrentlyPlayingTrack,
  StartedLesson,
  StartingLesson,
  StartOutcome,
} from '@/contexts/TrackPlayerContext';
import { PLAYER_GO_BACKWARD_INTERVAL_S, PLAYER_GO_FORWARD_INTERVAL_S } from '@/defines';
import type { AudioEngine } from '@/device/audio/types';
import { parseAudioTrackFromContent } from '@/playback/audioTrack';
import { collectionOf } from '@/playback/lessonCollections';
import { createAttempt, kindOf, openLesson, type Attempt } from '@/playback/openLesson';
import { playerRateValues, rateAfter } from '@/playback/rates';
import { isContentFinished, placeToStart } from '@/playback/rules';
import type { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { createStore } from '@/utils/createStore';
import { getProjectErrorFromRawError, isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { createPlaceKeeper, type Report } from './createPlaceKeeper';

export type PlayerState = {
  current?: CurrentlyPlayingTrack;
  starting?: StartingLesson;
  rate: number;
  hasFailed: boolean;
};

/** What the player asks about lessons. */
type Library = ReturnType<typeof useLessonPlaybackResolver> & {
  /** Signed addresses expire. */
  isOld: (track: CurrentlyPlayingTrack) => boolean;
  renew: (track: CurrentlyPlayingTrack) => Promise<CurrentlyPlayingTrack>;
  getSaved: (lessonId: string) => LessonPlaybackState | undefined;
  /** Called when a lesson begins to play: the profile notes it as played. */
  onOpened: (lesson: Lesson, collection: ContentGroup) => void;
  report: Report;
  /** Reads where the member's other devices are. */
  lookElsewhere: () => void;
};

/** The application's one audio session: which lesson is starting, which one is loaded, and how far that is. */
export function createTrackPlayer(engine: AudioEngine, library: Library) {
  const store = createStore<PlayerState>({ rate: 1, hasFailed: false });
  const places = createPlaceKeeper(engine, store, library.report, library.lookElsewhere);
  const { isHeld } = places;
  /** The start that was asked for last. Only this one may make a sound. */
  let attempt: Attempt | undefined;

  const current = () => store.get().current;
  const isStarting = () => !!attempt?.isOpen();
  const isInEngine = ({ id }: Lesson) => engine.getTrack()?.id === id;

  const changeStart = (changes: Partial<StartingLesson>) =>
    store.setSoon(({ starting }) => ({ starting: starting && { ...starting, ...changes } }));

  function setCurrentlyPlaying(track?: CurrentlyPlayingTrack, position = 0) {
    places.begin(position);
    store.set({ current: track, starting: undefined, rate: 1, hasFailed: false });
    engine.setRate(1);
  }

  function letGo() {
    setCurrentlyPlaying(undefined);
    engine.unload();
  }

  /** True once the track is loaded, false when another one took its place. */
  async function changeTrack(track: CurrentlyPlayingTrack, position: number) {
    const parsed = parseAudioTrackFromContent(track);
    const isPlayable = !isProjectError(parsed);
    const loading =
      isPlayable && engine.load(parsed, { position, rate: track === current() ? store.get().rate : 1 });
    if (store.get().starting?.isPaused) engine.pause();
    // Comes after `load`, so that the sound doesn't wait for it.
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

  async function loadTrack(track: CurrentlyPlayingTrack, position: number, own: Attempt) {
    const first = await changeTrack(track, position);
    if (!isProjectError(first)) return first && own.isOpen();
    log('[PLAYER]', 'Error on change track, trying once more:', first.getUserMessage());
    if (!own.isOpen()) return false;
    const second = await changeTrack(track, position);
    if (!isProjectError(second)) return second && own.isOpen();
    log('[PLAYER]', 'Error on change track:', second.getUserMessage());
    return false;
  }

  /** Silences the former lesson while another one is on its way. */
  function makeWayFor(lesson: Lesson) {
    if (!engine.getTrack() || isInEngine(lesson)) return;
    if (isHeld()) engine.pause();
    else engine.unload();
  }

  /** Every start comes through here. It ends the one before. */
  async function begin(
    lesson: Lesson,
    collection: ContentGroup | undefined,
    run: (own: Attempt) => Promise<StartedLesson | undefined>,
  ) {
    attempt?.giveUp();
    const own = (attempt = createAttempt(lesson));
    store.setSoon({ starting: { lesson, collection, isPaused: false, hasFailed: false } });
    // Only if it takes a moment: a sound that can begin at once replaces the former one without a pause.
    setTimeout(() => own.isOpen() && makeWayFor(lesson));
    void run(own).then(
      (started) => started && own.succeed(started),
      (error) => own.fail('unknown', { message: (error as Error | undefined)?.message ?? String(error) }),
    );
    const outcome = await own.outcome;
    if (outcome.failedAt) {
      // The sound may still arrive after the failure, and must not begin then.
      if (isInEngine(lesson)) engine.unload();
      if (current()?.lesson.id === lesson.id) store.set({ starting: undefined, hasFailed: true });
      else changeStart({ hasFailed: true });
    }
    return outcome;
  }

  const startedOf = ({ lesson, collection, isDownloaded }: CurrentlyPlayingTrack): StartedLesson => ({
    content: lesson,
    contentGroup: collection ?? collectionOf(lesson),
    isDownloaded: !!isDownloaded,
    saved: library.getSaved(lesson.id),
  });

  /** Loads the current lesson once more, at its place. */
  const reopen = (track: CurrentlyPlayingTrack) =>
    begin(track.lesson, track.collection, async (own) => {
      const isBroken = store.get().hasFailed;
      store.set({ hasFailed: false });
      const renewed = isBroken || library.isOld(track) ? await library.renew(track) : track;
      if (!own.isOpen()) return undefined;
      store.set({ current: renewed });
      if (!(await loadTrack(renewed, places.get(), own)))
        return own.fail('load', { isDownloaded: track.isDownloaded, url: renewed.lesson.contentUrl });
      store.set({ starting: undefined });
      return startedOf(renewed);
    });

  /** Plays what is loaded. If it had to be loaded again for that, this gives the outcome. */
  async function playLoadedTrack() {
    const track = current();
    if (isStarting()) return undefined;
    if (track && (store.get().hasFailed || !isHeld() || library.isOld(track))) return reopen(track);
    await engine.play();
    return undefined;
  }

  async function goOn(track: CurrentlyPlayingTrack, collection = track.collection): Promise<StartOutcome> {
    attempt?.giveUp();
    store.set({ starting: undefined });
    const started = startedOf({ ...track, collection });
    if (isHeld() && engine.getState() === 'playing') return { started };
    const { saved } = started;
    if (isContentFinished(saved?.progress, saved?.totalLength)) void places.moveTo(0);
    return (await playLoadedTrack()) ?? { started };
  }

  async function start(lesson: Lesson, given?: ContentGroup): Promise<StartOutcome> {
    const loaded = current();
    if (loaded?.lesson.id === lesson.id) return goOn(loaded, given);
    return begin(lesson, given, async (own) => {
      const isVideo = kindOf(lesson) === 'video';
      const track = await openLesson(lesson, given, library, own, (collection) =>
        changeStart({ collection }),
      );
      if (!track || !own.isOpen()) return undefined;
      const started = startedOf(track);
      const position = placeToStart(started.saved);
      places.leave();
      // The sound is asked for first, without an `await` before it: what follows changes the profile, and with it the
      // screens are drawn again.
      const loading = isVideo ? letGo() : loadTrack(track, position, own);
      library.onOpened(lesson, track.collection);
      if (isVideo) return started;
      if (!(await loading))
        return own.fail('load', { isDownloaded: track.isDownloaded, url: track.lesson.contentUrl });
      setCurrentlyPlaying(track, position);
      // The profile may have been read while the lesson was loading, and tell of another device's place.
      const reached = placeToStart(library.getSaved(lesson.id));
      if (reached !== position) void places.moveTo(reached);
      return started;
    });
  }

  function giveUp(lessonId: string) {
    const { starting } = store.get();
    if (starting?.lesson.id !== lessonId) return;
    attempt?.giveUp();
    store.set({ starting: undefined });
    if (isInEngine(starting.lesson)) engine.unload();
  }

  async function playerPlay() {
    const { starting } = store.get();
    if (starting && isStarting()) {
      changeStart({ isPaused: false });
      if (isInEngine(starting.lesson)) await engine.play();
      return;
    }
    if (places.hasEnded()) void places.moveTo(0);
    await playLoadedTrack();
  }

  function playerPause() {
    if (isStarting()) changeStart({ isPaused: true });
    engine.pause();
  }

  async function playerSeekToPosition(seconds: number) {
    const arrived = places.seekTo(seconds);
    if (!isHeld() || engine.getState() !== 'playing') await playLoadedTrack();
    await arrived;
  }

  async function playerJump(seconds: number) {
    // At its end the lesson would start over.
    if (places.jump(seconds)) await playLoadedTrack();
  }

  const playerMove = (direction: 'forward' | 'backward') =>
    playerJump(direction === 'forward' ? PLAYER_GO_FORWARD_INTERVAL_S : -PLAYER_GO_BACKWARD_INTERVAL_S);

  function playerChangeRate(wanted?: number) {
    const { rate: shown } = store.get();
    if (!playerRateValues.includes(shown)) return;
    const rate = wanted ?? rateAfter(playerRateValues, shown);
    store.set({ rate });
    engine.setRate(rate);
  }

  function destroyPlayer() {
    attempt?.giveUp();
    places.keep();
    letGo();
  }

  return {
    store,
    onState: places.onState,
    onTick: places.onTick,
    keepPlace: places.keep,
    follow: places.follow,
    getProgress: places.getProgress,
    start,
    giveUp,
    playerPlay,
    playerPause,
    playerJump,
    playerMove,
    playerChangeRate,
    playerSeekToPosition,
    destroyPlayer,
  };
}
