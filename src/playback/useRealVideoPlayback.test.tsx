/*
 * Runs the video hook with its real session inside fake contexts, and plays the part of the native
 * view by calling the handlers that the hook returns. The fake `start` answers with a found
 * lesson, whose saved place each test may set beforehand. Places written to the profile gather in
 * `written`, and analytics events in `sendEvent`. The tests cover the starting place, the writes,
 * the end, a failure and audio lessons.
 */
import { type PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { AnalyticsContext, analyticsDefaults } from '@/contexts/AnalyticsContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { TrackPlayerContext, trackPlayerDefaults, type StartOutcome } from '@/contexts/TrackPlayerContext';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { reportPlaybackFailure } from './playbackFailure';
import { useRealVideoPlayback } from './useRealVideoPlayback';

// The rest of the module stays real, because the failure test relies on its cleaning of the
// address.
jest.mock('./playbackFailure', () => ({
  ...jest.requireActual('./playbackFailure'),
  reportPlaybackFailure: jest.fn(),
}));
jest.mock('@/device/network', () => ({
  getConnection: async () => ({ kind: 'unknown' }),
  watchConnection: () => () => {},
}));

/**
 * Without the video type the hook would treat the lesson as absent and stay idle.
 */
const lesson = { id: 'v', title: 'V', totalLength: 600, mediaType: 'video' } as Lesson;
const course = { id: 'course' } as ContentGroup;
/**
 * Read when `start` is called, so a test must set it before `open`.
 */
let saved: Partial<LessonPlaybackState> | undefined;
const written: number[] = [];
const sendEvent = jest.fn(async () => {});

const start = async (): Promise<StartOutcome> => ({
  started: {
    content: { ...lesson, contentUrl: 'https://media/v.mp4?sig=1' },
    contentGroup: course,
    isDownloaded: false,
    saved: saved as LessonPlaybackState | undefined,
  },
});

const wrapper = ({ children }: PropsWithChildren) => (
  <TrackPlayerContext value={{ ...trackPlayerDefaults, start }}>
    <AnalyticsContext value={{ ...analyticsDefaults, sendEvent }}>
      <ProfileContext
        value={{
          ...profileDefaults,
          // Keeps the position alone, since the tests compare places and their order.
          updatePlaybackState: async (_, position) => void written.push(position),
        }}
      >
        {children}
      </ProfileContext>
    </AnalyticsContext>
  </TrackPlayerContext>
);

async function open(opened = lesson) {
  const view = renderHook(() => useRealVideoPlayback(opened, course), { wrapper });
  // Lets the answer of `start` arrive and the hook render with its session. Without it the tests
  // would still see the resolving state and have no handlers to call.
  await act(async () => {});
  return view;
}

beforeEach(() => {
  saved = undefined;
  // Emptied in place, as the wrapper goes on pushing to this same array.
  written.splice(0);
  jest.clearAllMocks();
});

// The saved place is in seconds and the source wants milliseconds, so 120 becomes 120 000. A place
// ten seconds before the end of 600 starts from the beginning.
test.each([
  [120, 120_000],
  [590, 0],
])('a video left at %d s of 600 s starts at %d ms', async (progress, startPosition) => {
  saved = { progress, totalLength: 600 };
  const { result } = await open();
  expect(result.current).toMatchObject({
    status: 'playing',
    isPlaying: true,
    videoSource: { startPosition },
  });
});

test('its place is written at intervals, at a seek, and when it is left', async () => {
  const { result, unmount } = await open();
  act(() => result.current.videoHandlers.onProgress?.({ currentTime: 35.5, playableDuration: 60 }));
  act(() => result.current.videoHandlers.onProgress?.({ currentTime: 36.2, playableDuration: 60 }));
  act(() => result.current.seekTo(70));
  act(() => result.current.videoHandlers.onProgress?.({ currentTime: 75.6, playableDuration: 90 }));
  unmount();
  // Places are whole seconds, rounded down: 36.2 gives 36 and 75.6 gives 75. The report at 35.5
  // writes nothing, and the seek writes 70 without waiting for a report.
  expect(written).toEqual([36, 70, 75]);
});

test('the end is written, and announced once until it is played again', async () => {
  const ends = jest.fn();
  const release = SESSION_FINISHED_EVENT.listen(ends);
  const { result } = await open();
  act(() => result.current.videoHandlers.onEnd?.());
  // A second end without a play in between must not announce the lesson again.
  act(() => result.current.videoHandlers.onEnd?.());
  expect(ends.mock.calls).toEqual([[{ lessonId: 'v', collectionId: 'course' }]]);
  expect(result.current).toMatchObject({ isEnded: true, isPlaying: false, position: 600 });
  expect(written.at(-1)).toBe(600);
  // Playing after the end goes back to 0 and arms the announcement again, which the second count
  // below proves.
  act(() => result.current.play());
  expect(result.current).toMatchObject({ isEnded: false, isPlaying: true, position: 0 });
  act(() => result.current.videoHandlers.onEnd?.());
  expect(ends).toHaveBeenCalledTimes(2);
  release();
});

test('a broken stream is told to analytics without what signs its address', async () => {
  const { result } = await open();
  // No error code is given, so the event carries the fallback code. The address loses its query,
  // `?sig=1`.
  act(() => result.current.videoHandlers.onError?.({ errorString: '' }));
  expect(result.current.status).toBe('error');
  expect(sendEvent).toHaveBeenCalledWith(
    expect.objectContaining({
      name: 'video_play_error',
      error_code: 'kelo_unknown_error_code',
      content_url: 'https://media/v.mp4',
    }),
  );
  expect(reportPlaybackFailure).toHaveBeenCalledTimes(1);
});

test('an audio lesson is left alone', async () => {
  // The type differs from that of the wrapper's lesson, and the hook decides on this one before it
  // calls `start`.
  const { result } = await open({ ...lesson, mediaType: 'audio' });
  expect(result.current).toMatchObject({ status: 'idle', videoSource: undefined });
});
