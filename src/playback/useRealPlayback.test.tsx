import { useState, type PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { HealthContext, healthDefaults } from '@/contexts/HealthContext';
import { SignedUrlContext, signedUrlDefaults } from '@/contexts/SignedUrlContext';
import {
  TrackPlayerContext,
  trackPlayerDefaults,
  type CurrentlyPlayingTrack,
} from '@/contexts/TrackPlayerContext';
import { audioEngine } from '@/device/audio';
import { deviceEvent } from '@/utils/deviceEvent';
import { reportPlaybackFailure } from './playbackFailure';
import { useAudioStart } from './useAudioStart';
import { useRealPlayback } from './useRealPlayback';

jest.mock('./playbackFailure', () => ({ reportPlaybackFailure: jest.fn() }));
jest.mock('@/api/lessons', () => ({}));
jest.mock('@/api/contentGroup', () => ({ getAllCollectionsForLessonId: async () => [] }));
jest.mock('@/api/dailySessionPlays', () => ({ recordDailySessionPlay: jest.fn() }));
jest.mock('@/device/audio', () => ({ audioEngine: { getState: jest.fn(), getProgress: jest.fn() } }));

const changed = deviceEvent('engine');
const engine = Object.assign(jest.mocked(audioEngine), { onState: changed.listen, onTrack: changed.listen });
const lesson = { id: 'a', title: 'A', totalLength: 40, mediaType: 'audio' } as Lesson;
const course = { id: 'course' } as ContentGroup;

/** The engine as a test wants it to stand. */
function stand(state: ReturnType<typeof engine.getState>, position = 0) {
  engine.getState.mockReturnValue(state);
  const progress = { position, duration: 40, buffered: 40 };
  engine.getProgress.mockReturnValue(progress);
  changed.emit();
}

let loads = jest.fn(async () => true);
const saveDataToHealth = jest.fn(async () => {});
const destroyPlayer = jest.fn();
const urls = { audioUrl: 'https://media/a?sig=1' } as { audioUrl?: string };

function World({ children, playing }: PropsWithChildren<{ playing?: CurrentlyPlayingTrack }>) {
  const [currentlyPlaying, setCurrentlyPlaying] = useState(playing);
  const player = {
    ...trackPlayerDefaults,
    currentlyPlaying,
    destroyPlayer,
    changeCurrentTrackAndPlay: async (track?: CurrentlyPlayingTrack) => {
      const isLoaded = await loads();
      if (isLoaded) setCurrentlyPlaying(track);
      return isLoaded;
    },
  };
  return (
    <SignedUrlContext value={{ ...signedUrlDefaults, getSignedUrlsObjectForId: () => urls }}>
      <HealthContext value={{ ...healthDefaults, saveDataToHealth }}>
        <TrackPlayerContext value={player}>{children}</TrackPlayerContext>
      </HealthContext>
    </SignedUrlContext>
  );
}

const open = async (collection?: ContentGroup, playing?: CurrentlyPlayingTrack) => {
  const view = renderHook(() => useRealPlayback(lesson, collection), {
    wrapper: ({ children }: PropsWithChildren) => <World playing={playing}>{children}</World>,
  });
  await act(async () => {});
  return view.result;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  loads = jest.fn(async () => true);
  urls.audioUrl = 'https://media/a?sig=1';
  stand('none');
});
afterEach(() => jest.useRealTimers());

test('a lesson starts, plays, and ends once for the health store', async () => {
  const player = await open(course);
  expect(player.current).toMatchObject({ status: 'playing', collection: course });
  act(() => stand('playing', 20));
  expect(player.current).toMatchObject({ isPlaying: true, position: 20, isEnded: false });
  act(() => stand('ended', 40));
  act(() => stand('playing', 5));
  act(() => stand('ended', 40));
  expect(player.current.isEnded).toBe(true);
  expect(saveDataToHealth).toHaveBeenCalledTimes(1);
});

test('a lesson that plays already is taken over without a request', async () => {
  stand('playing', 12);
  const player = await open(course, { lesson });
  expect(player.current).toMatchObject({ status: 'playing', isPlaying: true, position: 12 });
  expect(loads).not.toHaveBeenCalled();
});

test.each([
  ['playing', true, 1],
  ['error', false, 2],
])('a start that the press began is taken over once: %s', async (status, isLoaded, loadsAfterwards) => {
  loads.mockResolvedValueOnce(isLoaded);
  const view = renderHook(
    ({ isDrawn }: { isDrawn: boolean }) => ({
      start: useAudioStart(),
      player: useRealPlayback(isDrawn ? lesson : undefined, course),
    }),
    {
      wrapper: ({ children }: PropsWithChildren) => <World>{children}</World>,
      initialProps: { isDrawn: false },
    },
  );
  await act(async () => void view.result.current.start(lesson, course));
  expect(loads).toHaveBeenCalledTimes(1);
  await act(async () => view.rerender({ isDrawn: true }));
  expect(view.result.current.player.status).toBe(status);
  await act(async () => view.result.current.player.play());
  expect(view.result.current.player.status).toBe('playing');
  expect(loads).toHaveBeenCalledTimes(loadsAfterwards);
});

test.each([
  ['collection', undefined, undefined],
  ['url', course, () => (urls.audioUrl = undefined)],
  ['load', course, () => loads.mockResolvedValue(false)],
  ['unknown', course, () => loads.mockRejectedValue(new Error('broken'))],
])('a failure at "%s" is reported once, and playing tries again', async (stage, collection, spoil) => {
  spoil?.();
  const player = await open(collection);
  expect(player.current.status).toBe('error');
  act(() => jest.advanceTimersByTime(30_000));
  expect(jest.mocked(reportPlaybackFailure).mock.calls.map(([reported]) => reported)).toEqual([stage]);

  urls.audioUrl = 'https://media/a';
  loads.mockResolvedValue(true);
  await act(async () => player.current.play());
  expect(player.current.status).toBe(collection ? 'playing' : 'error');
});

test('a start that takes longer than twenty seconds has failed, and never sounds', async () => {
  loads.mockReturnValue(new Promise(() => {}));
  const player = await open(course);
  expect(player.current.isLoading).toBe(true);
  act(() => jest.advanceTimersByTime(20_000));
  expect(player.current.status).toBe('error');
  expect(reportPlaybackFailure).toHaveBeenCalledWith('timeout', { kind: 'audio', lessonId: 'a' });
  expect(destroyPlayer).toHaveBeenCalledTimes(1);
});

test.each([
  ['paused', 39.6, 0, true],
  ['paused', 39.4, 1000, false],
  ['buffering', 39, 2600, true],
  ['paused', 38, 5000, false],
] as const)('%s at %d s for %d ms of 40 s: ended is %s', async (state, position, wait, isEnded) => {
  const player = await open(course);
  act(() => stand(state, position));
  act(() => jest.advanceTimersByTime(wait));
  expect(player.current.isEnded).toBe(isEnded);
});
