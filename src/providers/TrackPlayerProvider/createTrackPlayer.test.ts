import type { LessonPlaybackState } from '@/api/profile/types';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import type { AudioEngine, AudioState, AudioTrack } from '@/device/audio/types';
import { PLAYBACK_RESTED_EVENT } from '@/playback/playbackStates';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { createTrackPlayer } from './createTrackPlayer';

jest.mock('@/api/lessons', () => ({ removeLessonFromUpcomingList: jest.fn() }));

const LENGTH = 600;

/** Plays nothing, but keeps to the engine's contract; `fails` addresses cannot be loaded. */
function silentEngine(onState: () => void, fails: string[] = []) {
  let track: AudioTrack | undefined;
  let state: AudioState = 'none';
  let position = 0;
  const enter = (next: AudioState) => {
    if (next === state) return;
    state = next;
    onState();
  };
  const engine = {
    rate: 1,
    setUps: 0,
    breakDown: () => enter('error'),
    at: (seconds: number) => {
      position = seconds;
      if (seconds >= LENGTH) enter('ended');
    },
    setUp: async () => {
      engine.setUps += 1;
      return true;
    },
    prepare: () => {},
    load: async (next: AudioTrack, from: { position?: number; rate?: number } = {}) => {
      track = next;
      position = from.position ?? 0;
      engine.rate = from.rate ?? engine.rate;
      enter('loading');
      await null;
      if (track !== next) return false;
      if (fails.includes(next.url)) {
        engine.unload();
        throw { code: '4', message: 'gone' };
      }
      enter('playing');
      return true;
    },
    play: async () => enter('playing'),
    pause: () => enter('paused'),
    seekTo: async (seconds: number) => {
      position = seconds;
      if (state === 'ended') enter('paused');
    },
    setRate: (rate: number) => void (engine.rate = rate),
    unload: () => {
      track = undefined;
      position = 0;
      enter('none');
    },
    getTrack: () => track,
    getState: () => state,
    getProgress: () => ({ position, duration: track ? LENGTH : 0, buffered: 0 }),
    onState: () => () => {},
    onTrack: () => () => {},
    onFailure: () => () => {},
  } satisfies AudioEngine & Record<string, unknown>;
  return engine;
}

const track = (id: string, contentUrl = `https://media/${id}`) =>
  ({ lesson: { id, title: id, contentUrl }, collection: { id: 'course' } }) as CurrentlyPlayingTrack;
const saved = (progress: number) => ({ progress, totalLength: LENGTH }) as LessonPlaybackState;

function setUp(fails?: string[], renewed: Record<string, string> = {}) {
  const reports: string[] = [];
  const engine = silentEngine(() => player.onState(), fails);
  const addresses = {
    isOld: ({ lesson }: CurrentlyPlayingTrack) =>
      lesson.id in renewed && lesson.contentUrl !== renewed[lesson.id],
    renew: async (held: CurrentlyPlayingTrack) => track(held.lesson.id, renewed[held.lesson.id]),
  };
  const player = createTrackPlayer(engine, addresses, ({ id }, position) =>
    reports.push(`${id} ${position}`),
  );
  return { engine, player, reports };
}

const heard: string[] = [];
const releases = [
  SESSION_FINISHED_EVENT.listen(({ lessonId, collectionId }) =>
    heard.push(`end ${lessonId} ${collectionId}`),
  ),
  PLAYBACK_RESTED_EVENT.listen(({ lessonId, position }) => heard.push(`rest ${lessonId} ${position}`)),
];
beforeEach(() => heard.splice(0));
afterAll(() => releases.forEach((release) => release()));

test.each([
  ['unfinished', saved(120), 120],
  ['finished', saved(590), 0],
  ['new', undefined, 0],
])('a lesson that is %s starts where it should', async (_, state, position) => {
  const { engine, player, reports } = setUp();
  expect(await player.changeCurrentTrackAndPlay(track('a'), state)).toBe(true);
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', position]);
  expect(reports).toEqual([]);
});

test('pausing and leaving keep the exact place of the right lesson', async () => {
  const { engine, player, reports } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(50.7);
  player.playerPause();
  await player.changeCurrentTrackAndPlay(track('b'), saved(200));
  engine.at(203.4);
  player.destroyPlayer();
  expect(reports).toEqual(['a 50']);
  expect(heard).toEqual(['rest a 50.7', 'rest a 50.7', 'rest b 203.4']);
  expect(player.store.get().current).toBeUndefined();
});

test('the end is handled once, and playing again starts over', async () => {
  const { engine, player, reports } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(LENGTH);
  player.onTick();
  expect(reports).toEqual(['a 600']);
  expect(heard).toEqual(['end a course']);
  await player.playerPlay();
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 0]);
});

test('a lesson left within its last second has ended', async () => {
  const { engine, player } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(LENGTH - 0.5);
  await player.changeCurrentTrackAndPlay(track('b'));
  expect(heard).toEqual(['end a course']);
});

test('a seek is reported at once and starts playback; a jump over the end does not start anew', async () => {
  const { engine, player, reports } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  player.playerPause();
  await player.playerSeekToPosition(300);
  expect(reports).toEqual(['a 0', 'a 300']);
  expect(engine.getState()).toBe('playing');
  engine.at(595);
  const play = jest.spyOn(engine, 'play');
  await player.playerMove('forward');
  expect(engine.getProgress().position).toBe(LENGTH);
  expect(play).not.toHaveBeenCalled();
});

test('a track that cannot be loaded is tried twice; then the former one goes on where it was', async () => {
  const { engine, player } = setUp(['https://media/b']);
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(50);
  const before = engine.setUps;
  expect(await player.changeCurrentTrackAndPlay(track('b'))).toBe(false);
  expect(await player.changeCurrentTrackAndPlay(track('c', ''))).toBe(false);
  expect(engine.setUps).toBe(before + 2);
  expect(player.store.get().current?.lesson.id).toBe('a');
  await player.playerPlay();
  expect([engine.getTrack()?.id, engine.getProgress().position]).toEqual(['a', 50]);
});

test('after a failure, or with an address that is too old, a lesson goes on at its place from a new one', async () => {
  const { engine, player } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(80);
  player.onTick();
  engine.breakDown();
  expect(player.store.get().hasFailed).toBe(true);
  const load = jest.spyOn(engine, 'load');
  await player.playerPlay();
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 80]);
  expect(load).toHaveBeenCalledTimes(1);
  expect(player.store.get().hasFailed).toBe(false);

  const later = setUp([], { b: 'https://media/new' });
  await later.player.changeCurrentTrackAndPlay(track('b'));
  later.engine.at(50);
  later.player.playerPause();
  await later.player.playerPlay();
  expect(later.engine.getTrack()?.url).toBe('https://media/new');
  expect(later.engine.getProgress().position).toBe(50);
});

test('a lesson that can not go on says so, and can be tried again', async () => {
  const { engine, player } = setUp(['https://media/gone'], { a: 'https://media/gone' });
  await player.changeCurrentTrackAndPlay(track('a'));
  engine.at(50);
  player.playerPause();
  await player.playerPlay();
  expect(player.store.get()).toMatchObject({ hasFailed: true, current: { lesson: { id: 'a' } } });
});

test('of two lessons opened in quick succession the later one plays', async () => {
  const { engine, player } = setUp();
  const answers = [
    player.changeCurrentTrackAndPlay(track('a')),
    player.changeCurrentTrackAndPlay(track('b')),
  ];
  expect(await Promise.all(answers)).toEqual([false, true]);
  expect(engine.getTrack()?.id).toBe('b');
});

test('the speed goes round, and back to normal with the next lesson', async () => {
  const { engine, player } = setUp();
  await player.changeCurrentTrackAndPlay(track('a'));
  player.playerChangeRate(2);
  player.playerChangeRate();
  expect([engine.rate, player.store.get().rate]).toEqual([0.5, 0.5]);
  await player.changeCurrentTrackAndPlay(track('b'));
  expect([engine.rate, player.store.get().rate]).toEqual([1, 1]);
});
