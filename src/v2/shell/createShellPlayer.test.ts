/*
 * Tests the player's session logic with the sound, the group reading and the context reading
 * mocked. Each test starts from `opened`, where lesson a plays within 'course', then drives the
 * player and reads its store. Where a context must come late, the test holds the promise's
 * `resolve` and answers when it suits.
 */
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { StartOutcome } from '@/contexts/TrackPlayerContext';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { createShellPlayer } from './createShellPlayer';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with `mock`. The arrow function below reads this one when called, by which time it
 * is set.
 */
const mockResolve = jest.fn();
jest.mock('@/api/contentGroup', () => ({ getContentGroupById: jest.fn(async () => undefined) }));
jest.mock('@/playback/lessonCollections', () => ({ hintLessonCollection: jest.fn() }));
jest.mock('@/playback/playContext', () => ({
  resolvePlayContext: (...args: unknown[]) => mockResolve(...args),
}));

/**
 * An outcome without `failedAt` means that the sound started, so no toast is due.
 */
const start = jest.fn(async (): Promise<StartOutcome> => ({}));
const playerPause = jest.fn();
const lesson = (id: string) => ({ id, title: `Lesson ${id}` }) as Lesson;
const context = (id: string) => ({ contentGroup: { id } as ContentGroup }) as PlayContext;
const [a, b, c] = ['a', 'b', 'c'].map(lesson);

function opened() {
  const toasts: string[] = [];
  const player = createShellPlayer((text) => toasts.push(text), { start, playerPause });
  player.playSessionByTitle(a.title, undefined, a, context('course'));
  return { player, toasts, now: () => player.store.get() };
}

test('going back returns to each lesson with what it was played within', () => {
  const { player, now } = opened();
  // `clearContext` with a group replaces the context by one that holds just that group. The next
  // change, to c, has no options and so keeps 'daily'.
  player.changeLesson(b, { clearContext: true, contentGroup: context('daily').contentGroup });
  player.changeLesson(c);
  // Going back restores the context from the last history entry if that entry is for this lesson,
  // and drops the entry.
  player.changeLesson(b, { back: true });
  expect(now()).toMatchObject({ realLesson: b, playContext: context('daily') });
  player.changeLesson(a, { back: true });
  expect(now()).toMatchObject({ realLesson: a, playContext: context('course'), history: [] });
  // a and b were left on the way forward, and c on the way back, which counts as played too.
  expect([...now().playedLessonIds].sort()).toEqual(['a', 'b', 'c']);
});

test('the mini player goes on and the player opens where it stands', () => {
  const { player, now } = opened();
  player.changeLesson(b);
  player.close({ autoplayPaused: true });
  expect(now().card).toBeUndefined();
  // The closed session is found by lesson id; for another lesson the answer would be marked
  // `isForeign`.
  expect(player.getMiniPlayerSession(b)).toMatchObject({ autoplayPaused: true, context: context('course') });

  // Advancing adds b to the closed history, which already holds a. Reopening at c then restores
  // both, so going back works as if the player had been open all along.
  player.advanceMiniPlayer(b, { realLesson: c, fromFeed: true });
  player.reopen({ lesson: c }, true);
  expect(now()).toMatchObject({ realLesson: c, fromFeed: true, initialAutoplayPaused: true });
  expect(now().history.map((entry) => entry.lesson.id)).toEqual(['a', 'b']);
});

test('a context that comes late stays away from the next lesson', async () => {
  const { player, now } = opened();
  let answer: (found: PlayContext) => void = () => {};
  mockResolve.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  player.playRealLesson('slow', b.id, b);
  // Changing the lesson clears `contextRead`, so the answer for b no longer matches the current
  // read and is dropped. The context stays undefined because b had none to hand on.
  player.changeLesson(c);
  answer(context('slow'));
  // `setImmediate` fires after the waiting promise callbacks, so the late answer has been dealt
  // with before the check.
  await new Promise(setImmediate);
  expect(now().playContext).toBeUndefined();
});

test('a lesson opened from the mini player finds the course that it plays within', async () => {
  const { player, now } = opened();
  // The card has no group id, so the session is closed without a context. On reopening, the
  // collection's id is what the context is read by.
  player.playSessionCard({ title: 'B', realLesson: b } as SessionCardModel);
  player.close();
  mockResolve.mockResolvedValueOnce(context('course'));
  player.reopen({ lesson: b, collection: context('course').contentGroup }, false);
  await new Promise(setImmediate);
  expect(now().playContext).toEqual(context('course'));
});

test('an unknown title without a lesson only says so', () => {
  const { player, toasts, now } = opened();
  player.playSessionByTitle('Nowhere to be found');
  expect(toasts).toEqual(['This session is unavailable right now']);
  expect(now().realLesson).toBe(a);
});

test('a lesson closed while its context was read has a next one when it is opened from a course', async () => {
  const { player, now } = opened();
  let answer: (found: PlayContext) => void = () => {};
  mockResolve.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  player.playRealLesson('feed', b.id, b);
  // Closing forgets the running read. Were it kept, the lesson would still seem to wait for its
  // context, and the answer for 'feed' could replace 'course'.
  player.close();
  player.playSessionByTitle(b.title, undefined, b, context('course'));
  expect(now().contextRead).toBeUndefined();
  answer(context('feed'));
  await new Promise(setImmediate);
  expect(now().playContext).toEqual(context('course'));
});

test('the press asks for the sound before anything is drawn', async () => {
  const { player } = opened();
  const calls: string[] = [];
  start.mockImplementationOnce(async () => {
    calls.push('sound');
    return {};
  });
  player.store.subscribe(() => calls.push('drawn'));
  player.playSessionByTitle(b.title, undefined, b);
  // The sound is asked for within the press itself, while the store tells its subscribers later;
  // hence the wait before the second check.
  expect(calls).toEqual(['sound']);
  await new Promise((resolve) => setTimeout(resolve));
  expect(calls).toEqual(['sound', 'drawn']);
});

test('a lesson that fails after its player was closed is not lost in silence', async () => {
  const { player, toasts } = opened();
  start.mockResolvedValue({ failedAt: 'url' });
  player.playSessionByTitle(b.title, undefined, b);
  // The failure arrives while the player is open, and an open player reports it itself, so no
  // toast is expected.
  await new Promise(setImmediate);
  expect(toasts).toEqual([]);
  player.playSessionByTitle(c.title, undefined, c);
  // Closed before the outcome of `start` is handled: no card is set by then, and the toast is the
  // only place left to tell of the failure.
  player.close();
  await new Promise(setImmediate);
  expect(toasts).toEqual(["Couldn't play this lesson. Please try again."]);
});
