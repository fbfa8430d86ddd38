import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { createShellPlayer } from './createShellPlayer';

const mockResolve = jest.fn();
jest.mock('@/api/contentGroup', () => ({ getContentGroupById: jest.fn(async () => undefined) }));
jest.mock('@/playback/lessonCollections', () => ({ hintLessonCollection: jest.fn() }));
jest.mock('@/playback/playContext', () => ({
  resolvePlayContext: (...args: unknown[]) => mockResolve(...args),
}));

const lesson = (id: string) => ({ id, title: `Lesson ${id}` }) as Lesson;
const context = (id: string) => ({ contentGroup: { id } as ContentGroup }) as PlayContext;
const [a, b, c] = ['a', 'b', 'c'].map(lesson);

function opened() {
  const toasts: string[] = [];
  const player = createShellPlayer((text) => toasts.push(text));
  player.playSessionByTitle(a.title, undefined, a, context('course'));
  return { player, toasts, now: () => player.store.get() };
}

test('going back returns to each lesson with what it was played within', () => {
  const { player, now } = opened();
  player.changeLesson(b, { clearContext: true, contentGroup: context('daily').contentGroup });
  player.changeLesson(c);
  player.changeLesson(b, { back: true });
  expect(now()).toMatchObject({ realLesson: b, playContext: context('daily') });
  player.changeLesson(a, { back: true });
  expect(now()).toMatchObject({ realLesson: a, playContext: context('course'), history: [] });
  expect([...now().playedLessonIds].sort()).toEqual(['a', 'b', 'c']);
});

test('the mini player goes on and the player opens where it stands', () => {
  const { player, now } = opened();
  player.changeLesson(b);
  player.close({ autoplayPaused: true });
  expect(now().card).toBeUndefined();
  expect(player.getMiniPlayerSession(b)).toMatchObject({ autoplayPaused: true, context: context('course') });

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
  player.changeLesson(c);
  answer(context('slow'));
  await Promise.resolve();
  expect(now().playContext).toBeUndefined();
});

test('a lesson opened from the mini player finds the course that it plays within', async () => {
  const { player, now } = opened();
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

test('a press opens the lesson for its sound first, then for the eye', async () => {
  const { player, now } = opened();
  expect([now().realLesson, player.drawn.get().realLesson]).toEqual([a, undefined]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(player.drawn.get()).toEqual(now());
});
