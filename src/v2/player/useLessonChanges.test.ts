/*
 * Runs the lesson-changing hook with a real playback store and countdown, while presence, session
 * choice and URL fetching are mocked. Each row sets a platform and a pair of media types, ends the
 * first lesson in the background, then brings the application back. The next lesson must begin
 * exactly once, either at once or after the full countdown.
 */
import { Platform } from 'react-native';
import { act, renderHook } from '@testing-library/react-native';

import type { Lesson, MediaType } from '@/api/lessons/types';
import { watchAppPresence, type AppPresence } from '@/device/appState';
import { useNextSession } from '@/playback/useNextSession';
import { createPlayback } from './playback';
import { useLessonChanges } from './useLessonChanges';

// The presence is fixed to the background, so the end of the lesson takes the unseen way. Each row
// gives the watcher its own implementation.
jest.mock('@/device/appState', () => ({ appPresence: () => 'background', watchAppPresence: jest.fn() }));
jest.mock('@/playback/useNextSession', () => ({ useNextSession: jest.fn() }));
jest.mock('@/playback/useLessonPlaybackResolver', () => ({
  useLessonPlaybackResolver: () => ({ prefetchSignedUrl: () => {} }),
}));

const lesson = (id: string, mediaType: MediaType) => ({ id, mediaType }) as Lesson;

/**
 * On Android 12 and later no new player can begin while the application is in the background. Only two audio lessons in
 * a row share one.
 */
test.each<[string, number, MediaType, MediaType, string]>([
  ['android', 34, 'video', 'audio', 'waits'],
  ['android', 34, 'audio', 'video', 'waits'],
  ['android', 34, 'video', 'video', 'waits'],
  ['android', 34, 'audio', 'audio', 'begins'],
  ['android', 30, 'video', 'audio', 'begins'],
  ['ios', 18, 'video', 'audio', 'begins'],
])('on a locked %s %i, after %s, the next %s %s', (system, version, before, next, what) => {
  // Configurable, because the next row defines the same property again and would otherwise throw.
  Object.defineProperty(Platform, 'OS', { value: system, configurable: true });
  Object.defineProperty(Platform, 'Version', { value: version, configurable: true });
  jest.useFakeTimers();
  // Replaced when the hook starts to watch the presence, so it must be called after rendering.
  let comeBack = () => {};
  jest.mocked(watchAppPresence).mockImplementation((tell: (presence: AppPresence) => void) => {
    comeBack = () => tell('active');
    return () => {};
  });
  const nextLesson = lesson('b', next);
  jest
    .mocked(useNextSession)
    .mockReturnValue({ queue: [], queueIndex: -1, isPath: false, nextLesson, resolving: false });
  const onChangeLesson = jest.fn();
  const playback = createPlayback();
  const given = {
    realLesson: lesson('a', before),
    playedLessonIds: new Set<string>(),
    initialAutoplayPaused: false,
  };
  renderHook(() => useLessonChanges(playback, { ...given, onChangeLesson }));

  act(() => playback.set({ lessonId: 'a', isEnded: true }));
  expect(onChangeLesson).toHaveBeenCalledTimes(what === 'begins' ? 1 : 0);
  // A waiting countdown starts here and needs its whole 10,000 ms. Where the lesson has already
  // changed, `cancel` left the countdown idle, so the return starts nothing and the count stays at
  // 1.
  comeBack();
  act(() => jest.advanceTimersByTime(10_000));
  expect(onChangeLesson).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
