/*
 * Drives the player from `createTrackPlayer`, with its real place keeper, against a silent engine
 * and a library held in memory. `setUp` builds a fresh set for a test: the engine's state changes
 * go to `player.onState`, while ticks are called by hand. What comes out is read in three places:
 * the engine and store, the `reports` and `looks` of that set, and `heard`, which collects the
 * emitted events for the whole run and is emptied before each test. Much depends on how far
 * promises have got, so tests wait by `settled` or by single microtasks, depending on the moment
 * they need.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import type { AudioEngine, AudioState, AudioTrack } from '@/device/audio/types';
import { reportPlaybackFailure } from '@/playback/playbackFailure';
import { PLAYBACK_RESTED_EVENT } from '@/playback/playbackStates';
import { clock } from '@/utils/clock';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { createTrackPlayer } from './createTrackPlayer';

// `changeTrack` calls this at every load and ignores the result, so an empty function will do.
jest.mock('@/api/lessons', () => ({ removeLessonFromUpcomingList: jest.fn() }));
jest.mock('@/api/contentGroup', () => ({}));
// Replaced by a mock so that the failure tests can see at which stage a start was reported as
// failed.
jest.mock('@/playback/playbackFailure', () => ({ reportPlaybackFailure: jest.fn() }));

/**
 * In seconds, and used both as a lesson's `totalLength` and as the engine's duration.
 * `getProgress` thus gives the same duration whether the engine holds the lesson or not.
 */
const LENGTH = 600;

/** Plays nothing, but keeps to the engine's contract; `fails` addresses cannot be loaded. */
function silentEngine(onState: () => void, fails: string[] = []) {
  let track: AudioTrack | undefined;
  let state: AudioState = 'none';
  let position = 0;
  // Whether sound should follow once loading is done. A pause during loading leaves the state at
  // 'loading' and just clears this, and `load` then ends in 'paused'.
  let isWanted = false;
  // Tells of real changes only. Pausing twice therefore leads to one report and one rest event,
  // not two.
  const enter = (next: AudioState) => {
    if (next === state) return;
    state = next;
    onState();
  };
  const engine = {
    rate: 1,
    loads: [] as string[],
    // The track stays in the engine, so the player still takes the error as that of its current
    // lesson.
    breakDown: () => enter('error'),
    // Puts a track in without any change of state, for a test that replaces `load` but must see
    // the track removed again.
    hold: (next: AudioTrack) => void (track = next),
    // Moves the place as playing on would, but without telling the player. It learns of it by a
    // tick, a pause or a leave, or at once when the end is reached.
    at: (seconds: number) => {
      position = seconds;
      if (seconds >= LENGTH) enter('ended');
    },
    prepare: () => {},
    load: async (next: AudioTrack, from: { position?: number; rate?: number } = {}) => {
      engine.loads.push(next.id);
      // Set before 'loading' is told, since the player compares this track with its current lesson
      // to decide whether a state concerns it.
      track = next;
      isWanted = true;
      position = from.position ?? 0;
      engine.rate = from.rate ?? engine.rate;
      enter('loading');
      // Gives way once, so that a pause or another load can come in between, as with real loading.
      await null;
      // Compares the objects, not the ids: a second load of the same lesson also replaces the
      // first. The answer is false and not an error, so `loadTrack` doesn't try again.
      if (track !== next) return false;
      if (fails.includes(next.url)) {
        engine.unload();
        throw { code: '4', message: 'gone' };
      }
      enter(isWanted ? 'playing' : 'paused');
      return true;
    },
    play: async () => enter('playing'),
    pause: () => {
      isWanted = false;
      if (state === 'playing') enter('paused');
    },
    seekTo: async (seconds: number) => {
      position = seconds;
      // Leaving the end this way tells the player 'paused', which makes it forget that the lesson
      // has ended.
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

const lesson = (id: string, others: Partial<Lesson> = {}) =>
  ({ id, title: id, totalLength: LENGTH, ...others }) as Lesson;
const saved = (progress: number) => ({ progress, totalLength: LENGTH }) as LessonPlaybackState;
/**
 * Waits for a whole timer turn. Promises that are ready have run by then, and so has the timer by
 * which `begin` silences the former lesson.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

type World = {
  /** Addresses that can't be loaded. */
  fails?: string[];
  /** Those whose address has run out, with the new one. */
  renewed?: Record<string, string>;
  states?: Record<string, LessonPlaybackState>;
};

function setUp({ fails, renewed = {}, states = {} }: World = {}) {
  const reports: string[] = [];
  const looks: (string | undefined)[] = [];
  // `player` is defined further down. That works because the engine tells of no state before
  // something is loaded, and creating the player loads nothing.
  const engine = silentEngine(() => player.onState(), fails);
  /** Lessons whose address is still on its way; each is told by its function. */
  const awaited = new Map<string, () => void>();
  const library = {
    prefetchSignedUrl: () => {},
    resolveCollection: async ({ id }: Lesson) =>
      id === 'lost' ? undefined : ({ id: 'course' } as ContentGroup),
    async resolveContentUrl({ id }: Lesson) {
      // A test sets an entry with an empty function to hold the address back. Here it is replaced
      // by the function that lets it go, so the test must wait until this line has run before it
      // calls the entry.
      if (awaited.has(id)) await new Promise<void>((resolve) => awaited.set(id, resolve));
      if (id === 'broken') throw new Error('broken');
      return { contentUrl: id === 'nowhere' ? undefined : `https://media/${id}`, isDownloaded: false };
    },
    // Old only as long as the held address differs from the new one, so a renewed track isn't
    // renewed again.
    isOld: (held: CurrentlyPlayingTrack) =>
      held.lesson.id in renewed && held.lesson.contentUrl !== renewed[held.lesson.id],
    async renew(held: CurrentlyPlayingTrack) {
      // Takes a timer turn, which leaves time to start another lesson meanwhile.
      await settled();
      return {
        ...held,
        lesson: { ...held.lesson, contentUrl: renewed[held.lesson.id] ?? held.lesson.contentUrl },
      };
    },
    getSaved: (id: string) => states[id],
    onOpened: () => {},
    report: ({ id }: Lesson, position: number) => void reports.push(`${id} ${position}`),
    lookElsewhere: () => void looks.push(player.store.get().current?.lesson.id),
  };
  const player = createTrackPlayer(engine, library);
  const play = async (id: string) => !!(await player.start(lesson(id))).started;
  return { engine, player, reports, looks, play, awaited };
}

const heard: string[] = [];
const releases = [
  SESSION_FINISHED_EVENT.listen(({ lessonId, collectionId }) =>
    heard.push(`end ${lessonId} ${collectionId}`),
  ),
  PLAYBACK_RESTED_EVENT.listen(({ lessonId, position }) => heard.push(`rest ${lessonId} ${position}`)),
];
// Empties the array in place, because the listeners above keep writing to this very one.
beforeEach(() => heard.splice(0));
afterAll(() => releases.forEach((release) => release()));

// With a length of 600, 120 is resumed, while 590 counts as finished and starts at 0. Nothing is
// reported, as merely starting isn't a pause, a seek, an end or a tick.
test.each([
  ['unfinished', saved(120), 120],
  ['finished', saved(590), 0],
  ['new', undefined, 0],
])('a lesson that is %s starts where it should', async (_, state, position) => {
  const { engine, play, reports } = setUp({ states: state && { a: state } });
  expect(await play('a')).toBe(true);
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', position]);
  expect(reports).toEqual([]);
});

describe('a lesson that goes on elsewhere while it is paused here', () => {
  const elsewhere = (progress: number) => ({ ...saved(progress), linkedContentId: 'a' });
  // Each way to go on, with the place expected after the other device has reached 300. The jump
  // adds its 15 seconds to that: 315.
  const ways: [string, (world: ReturnType<typeof setUp>) => unknown, number][] = [
    ['"Play Now"', ({ play }) => play('a'), 300],
    ['"Play"', ({ player }) => player.playerPlay(), 300],
    ['the lock screen', ({ engine }) => engine.play(), 300],
    ['a jump', ({ player }) => player.playerMove('forward'), 315],
  ];
  beforeEach(() => clock.set(Date.UTC(2027, 2, 19)));
  afterAll(clock.reset);

  async function pauseAt(seconds: number, states: World['states'] = {}) {
    const world = setUp({ states });
    await world.play('a');
    world.engine.at(seconds);
    world.player.playerPause();
    // A minute is more than `SHORT_PAUSE_MS`, so going on makes the player look elsewhere.
    clock.set(clock.now() + 60_000);
    return world;
  }

  test.each(ways)('is played from there by %s', async (_, press, position) => {
    const world = await pauseAt(50.7);
    // Another lesson's place must not move this one.
    world.player.follow({ ...elsewhere(200), linkedContentId: 'b' });
    expect(world.engine.getProgress().position).toBe(50.7);
    world.player.follow(elsewhere(300));
    await press(world);
    expect([world.engine.getState(), world.engine.getProgress().position]).toEqual(['playing', position]);
  });

  test.each(ways)('is so by %s when that is known only now', async (_, press, position) => {
    const world = await pauseAt(50);
    expect(world.looks).toEqual([]);
    await press(world);
    expect(world.looks).toEqual(['a']);
    // The other place arrives after playback has resumed. The jump had already led from 50 to 65,
    // and `follow` adds the same 15 seconds to 300. It is still accepted, as no time has passed
    // since the resume.
    world.player.follow(elsewhere(300));
    expect(world.engine.getProgress().position).toBe(position);

    // Now a minute has been heard here, more than `JUST_BEGUN_MS`, so the place at 500 is ignored.
    clock.set(clock.now() + 60_000);
    world.player.follow(elsewhere(500));
    expect(world.engine.getProgress().position).toBe(position);
  });
});

test('pausing and leaving keep the exact place of the right lesson', async () => {
  const { engine, player, play, reports } = setUp({ states: { b: saved(200) } });
  await play('a');
  engine.at(50.7);
  player.playerPause();
  await play('b');
  engine.at(203.4);
  player.destroyPlayer();
  expect(reports).toEqual(['a 50']);
  // The first rest comes from the pause, the second from leaving for the next lesson, the third
  // from destroying the player. Reports carry whole seconds, these events the exact place.
  expect(heard).toEqual(['rest a 50.7', 'rest a 50.7', 'rest b 203.4']);
  expect(player.store.get().current).toBeUndefined();
});

test('a lesson that is loading leaves the place of the one before it alone', async () => {
  const { engine, player, play, reports } = setUp({ states: { b: saved(200) } });
  await play('a');
  engine.at(50);
  const load = jest.spyOn(engine, 'load');
  const starting = play('b');
  // Stops at the moment the engine has the new track while the former lesson is still the current
  // one. `settled` would wait too long. The engine is at 200 by then, which must not be taken for
  // the place of the former lesson.
  while (!load.mock.calls.length) await null;
  player.onTick();
  // The application is put away.
  player.keepPlace();
  await starting;
  expect([heard, reports]).toEqual([['rest a 50'], []]);
});

test('the end is handled once, and playing again starts over', async () => {
  const { engine, player, play, reports } = setUp();
  await play('a');
  engine.at(LENGTH);
  player.onTick();
  expect(reports).toEqual(['a 600']);
  expect(heard).toEqual(['end a course']);
  await player.playerPlay();
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 0]);
});

test('a lesson left within its last second has ended', async () => {
  const { engine, play } = setUp();
  await play('a');
  // 599.5 lies within the last second, from 599 on, so `leave` treats it as the end and emits no
  // rest.
  engine.at(LENGTH - 0.5);
  await play('b');
  expect(heard).toEqual(['end a course']);
});

test('a seek is reported at once and starts playback; a jump over the end does not start anew', async () => {
  const { engine, player, play, reports } = setUp();
  await play('a');
  player.playerPause();
  await player.playerSeekToPosition(300);
  expect(reports).toEqual(['a 0', 'a 300']);
  expect(engine.getState()).toBe('playing');
  engine.at(595);
  const resume = jest.spyOn(engine, 'play');
  await player.playerMove('forward');
  // 595 and 15 make 610, which is cut to 600. `jump` then answers false and playback isn't asked
  // for, since that would start the lesson over.
  expect(engine.getProgress().position).toBe(LENGTH);
  expect(resume).not.toHaveBeenCalled();
});

test('while a lesson is on its way the former one is silent, and it stays so when that fails', async () => {
  const { engine, player, play, awaited } = setUp({ fails: ['https://media/b'] });
  await play('a');
  engine.at(50);
  awaited.set('b', () => {});
  const starting = play('b');
  // Lets the timer in `begin` run while the address is held back. The former lesson is still the
  // loaded one, so it is paused, not unloaded.
  await settled();
  expect(engine.getState()).toBe('paused');
  expect(player.store.get().starting).toMatchObject({ lesson: { id: 'b' }, hasFailed: false });
  awaited.get('b')?.();
  expect(await starting).toBe(false);
  // A failed load is tried once more before the start fails.
  expect(engine.loads).toEqual(['a', 'b', 'b']);
  expect(player.store.get()).toMatchObject({
    current: { lesson: { id: 'a' } },
    starting: { lesson: { id: 'b' }, hasFailed: true },
  });
  // The engine is empty now. The place comes from what was kept at the pause, and the duration
  // from the lesson itself.
  expect(player.getProgress()).toMatchObject({ position: 50, duration: LENGTH });
  expect(await play('nowhere')).toBe(false);
  await player.playerPlay();
  expect([engine.getTrack()?.id, engine.getProgress().position]).toEqual(['a', 50]);
});

test('after a failure, or with an address that is too old, a lesson goes on at its place from a new one', async () => {
  const { engine, player, play } = setUp();
  await play('a');
  engine.at(80);
  // Without this tick the player would still have 0 as the place, as `at` tells it nothing, and
  // would reload from there.
  player.onTick();
  engine.breakDown();
  expect(player.store.get().hasFailed).toBe(true);
  const load = jest.spyOn(engine, 'load');
  await player.playerPlay();
  expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 80]);
  expect(load).toHaveBeenCalledTimes(1);
  expect(player.store.get().hasFailed).toBe(false);

  const later = setUp({ renewed: { b: 'https://media/new' } });
  await later.play('b');
  later.engine.at(50);
  later.player.playerPause();
  await later.player.playerPlay();
  expect(later.engine.getTrack()?.url).toBe('https://media/new');
  expect(later.engine.getProgress().position).toBe(50);
});

test('a lesson that can not go on says so, and can be tried again', async () => {
  const { engine, player, play } = setUp({
    fails: ['https://media/gone'],
    renewed: { a: 'https://media/gone' },
  });
  await play('a');
  engine.at(50);
  player.playerPause();
  await player.playerPlay();
  // The lesson stays the current one although both loads failed, so the next press can open it
  // again.
  expect(player.store.get()).toMatchObject({ hasFailed: true, current: { lesson: { id: 'a' } } });
});

test('a new address that comes late does not bring the former lesson back', async () => {
  const { engine, player, play } = setUp({ renewed: { a: 'https://media/new' } });
  await play('a');
  player.playerPause();
  const renewing = player.playerPlay();
  // Starting this one closes the attempt that waits for the new address, and that attempt then
  // stops before it touches the store or the engine.
  expect(await play('b')).toBe(true);
  await renewing;
  await settled();
  expect([engine.getTrack()?.id, player.store.get().current?.lesson.id]).toEqual(['b', 'b']);
});

test('of lessons opened in quick succession only the last one sounds', async () => {
  const { engine, player, play, awaited } = setUp();
  expect(await Promise.all([play('a'), play('b')])).toEqual([false, true]);
  // The file of one is loading when the next is asked for, whose address takes its time.
  awaited.set('d', () => {});
  const load = jest.spyOn(engine, 'load');
  const answers = [play('c')];
  while (!load.mock.calls.length) await null;
  answers.push(play('d'));
  // The screen of the one before is gone only now.
  player.giveUp('c');
  await settled();
  // The engine held a track that had not become the current lesson, so it is unloaded rather than
  // paused.
  expect(engine.getState()).toBe('none');
  awaited.get('d')?.();
  expect(await Promise.all(answers)).toEqual([false, true]);
  expect([engine.getTrack()?.id, player.store.get().current?.lesson.id]).toEqual(['d', 'd']);
});

test('a lesson that was paused on its way makes no sound by itself', async () => {
  const { engine, player, play, awaited } = setUp();
  awaited.set('a', () => {});
  const starting = play('a');
  await settled();
  player.playerPause();
  expect(player.store.get().starting?.isPaused).toBe(true);
  // Loading begins only here and would lead to sound. `changeTrack` sees `isPaused` and pauses
  // right after asking for the load.
  awaited.get('a')?.();
  expect(await starting).toBe(true);
  expect([player.store.get().current?.lesson.id, engine.getState()]).toEqual(['a', 'paused']);
  await player.playerPlay();
  expect(engine.getState()).toBe('playing');
});

test('a start that takes longer than twenty seconds has failed, and never sounds', async () => {
  // Must come before the start, so that its time limit runs on the fake timers.
  jest.useFakeTimers();
  const { engine, player } = setUp();
  engine.load = async (next) => {
    // The load never settles, but the track is in the engine, as if sound might still arrive. The
    // failed start has to take it out.
    engine.hold(next);
    return new Promise(() => {});
  };
  const starting = player.start(lesson('a'));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await starting).toEqual({ failedAt: 'timeout' });
  expect(reportPlaybackFailure).toHaveBeenLastCalledWith('timeout', { kind: 'audio', lessonId: 'a' });
  expect(engine.getTrack()).toBeUndefined();
  jest.useRealTimers();
});

test.each<[string, Partial<Lesson>]>([
  ['collection', { id: 'lost' }],
  ['url', { id: 'nowhere' }],
  ['load', { id: 'b' }],
  ['unknown', { id: 'broken' }],
])('a start that fails at "%s" is reported once', async (stage, { id = '' }) => {
  const { player } = setUp({ fails: ['https://media/b'] });
  // The mock is shared by the whole run and still holds the calls of earlier tests.
  jest.mocked(reportPlaybackFailure).mockClear();
  expect(await player.start(lesson(id))).toEqual({ failedAt: stage });
  expect(jest.mocked(reportPlaybackFailure).mock.calls.map(([reported]) => reported)).toEqual([stage]);
});

test('a video ends what was heard once it was found', async () => {
  const { engine, player, play } = setUp();
  await play('a');
  engine.at(50);
  const { started } = await player.start(lesson('v', { mediaType: 'video' }));
  expect(started?.content.contentUrl).toBe('https://media/v');
  // Audio is let go once the video has been found, after its place was kept.
  expect([engine.getState(), player.store.get().current]).toEqual(['none', undefined]);
  expect(heard).toEqual(['rest a 50']);
});

test('the speed goes round, and back to normal with the next lesson', async () => {
  const { engine, player, play } = setUp();
  await play('a');
  player.playerChangeRate(2);
  player.playerChangeRate();
  // 2 is the last speed, so the next one is the first again, 0.5.
  expect([engine.rate, player.store.get().rate]).toEqual([0.5, 0.5]);
  await play('b');
  expect([engine.rate, player.store.get().rate]).toEqual([1, 1]);
});
