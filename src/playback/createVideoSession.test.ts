/*
 * Drives video sessions through their handlers, as a player would, with no view attached, and
 * checks what is reported, what goes to the health store and what state is shown. Each test opens
 * its own session on a lesson of 600 seconds, so no place or flag carries over.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { createVideoSession } from './createVideoSession';

const lesson = { id: 'v', totalLength: 600 } as Lesson;

function open(startAt = 0) {
  // Collects every reported position in order, so an exact match also proves that nothing else was
  // written.
  const written: number[] = [];
  const saveToHealth = jest.fn();
  const session = createVideoSession({
    lesson,
    collection: { id: 'c' } as ContentGroup,
    startAt,
    rates: [1, 2],
    report: (position) => void written.push(position),
    saveToHealth,
    onFailed: () => {},
  });
  return { session, written, saveToHealth, state: session.store.get };
}

const arrive = ({ handlers }: ReturnType<typeof open>['session'], currentTime: number) => {
  handlers.onLoad?.({ duration: 600, width: 16, height: 9 });
  handlers.onProgress?.({ currentTime, playableDuration: currentTime });
};

it('leaves the saved place alone until the video has told where it is', () => {
  const { session, written } = open(250);
  session.handlers.onError?.({ errorString: 'not found' });
  // Before loading, a seek moves only the shown position. The session's own place stays 0, which
  // makes `pause` and `rest` return without writing.
  session.seekTo(15);
  session.pause();
  session.rest();
  expect(written).toEqual([]);
  arrive(session, 16);
  session.rest();
  expect(written).toEqual([16]);
});

it('goes on from where another device has left it, and leaves that place alone', () => {
  const { session, written, state } = open();
  const elsewhere = (progress: number) =>
    ({ linkedContentId: 'v', progress, totalLength: 600 }) as LessonPlaybackState;
  arrive(session, 100);
  // Ignored, because the video is playing: only a paused one follows another device.
  session.follow(elsewhere(200));
  expect(state().position).toBe(100);
  session.pause();
  // Now paused, it takes 300 as both its place and its last written place. The `rest` that follows
  // finds nothing new to write, so 100 stays the only report.
  session.follow(elsewhere(300));
  session.rest();
  session.play();
  expect([state().position, written]).toEqual([300, [100]]);
});

it('is written to the health store once, when it was seen', () => {
  const { session, saveToHealth } = open();
  arrive(session, 300);
  expect(saveToHealth).not.toHaveBeenCalled();
  // Late progress and the end can both ask for the write; a flag in the session lets only the
  // first through.
  for (const seconds of [590, 591]) arrive(session, seconds);
  session.handlers.onEnd?.();
  expect(saveToHealth).toHaveBeenCalledTimes(1);
});

it('stays paused through waiting and jumps, until it is played', () => {
  const { session, state } = open();
  arrive(session, 100);
  session.pause();
  // Seeking and buffering set other fields and leave `paused` as it is.
  session.seekTo(300);
  session.handlers.onBuffer?.({ isBuffering: true });
  session.handlers.onBuffer?.({ isBuffering: false });
  expect(state()).toMatchObject({ paused: true, isBuffering: false, position: 300 });
  // Playing goes back to 0 only after the video has ended, so here it stays at 300.
  session.play();
  expect(state()).toMatchObject({ paused: false, position: 300 });
});
