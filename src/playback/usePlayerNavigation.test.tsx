import { type PropsWithChildren } from 'react';
import { renderHook } from '@testing-library/react-native';

import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { recordDailySessionPlay } from '@/api/dailySessionPlays';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { DownloadContentContext, downloadContentDefaults } from '@/contexts/DownloadContentContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { SignedUrlContext, signedUrlDefaults } from '@/contexts/SignedUrlContext';
import { ToastContext, toastDefaults } from '@/contexts/ToastContext';
import { TrackPlayerContext, trackPlayerDefaults } from '@/contexts/TrackPlayerContext';
import { showAlert } from '@/device/dialogs';
import { files } from '@/device/files';
import { navigationRef } from '@/navigation/navigationRef';
import { PLAY_LESSON_REQUEST_EVENT, requestPlayLesson } from './playLessonRequest';
import { usePlayerNavigation } from './usePlayerNavigation';

jest.mock('@/api/contentGroup', () => ({ getAllCollectionsForLessonId: jest.fn(async () => []) }));
jest.mock('@/api/dailySessionPlays', () => ({ recordDailySessionPlay: jest.fn() }));
jest.mock('@/device/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: { navigate: jest.fn(), dispatch: jest.fn() },
}));

const lesson = { id: 'a', title: 'A', totalLength: 600, mediaType: 'audio' } as Lesson;
const daily = { id: 'days', type: 'collection', subType: 'dailyKelo' } as ContentGroup;
const saved = { progress: 12, totalLength: 600 } as LessonPlaybackState;
const showToast = jest.fn();
const destroyPlayer = jest.fn();
const fetchAndUpdateSignedUrls = jest.fn(async () => {});
const changeCurrentTrackAndPlay = jest.fn(async () => true);
let profile: Profile | undefined;
let urls: ReturnType<typeof signedUrlDefaults.getSignedUrlsObjectForId>;
let isDownloaded = false;
let overlay = false;

const wrapper = ({ children }: PropsWithChildren) => (
  <ToastContext value={{ ...toastDefaults, showToast }}>
    <ActivityIndicatorContext
      value={{ isLoading: false, setIsLoading: (isLoading) => (overlay = isLoading) }}
    >
      <SignedUrlContext
        value={{ ...signedUrlDefaults, fetchAndUpdateSignedUrls, getSignedUrlsObjectForId: () => urls }}
      >
        <ProfileContext
          value={{ ...profileDefaults, currentProfile: profile, getPlaybackStateByContentId: () => saved }}
        >
          <DownloadContentContext
            value={{ ...downloadContentDefaults, isLessonDownloaded: () => isDownloaded }}
          >
            <TrackPlayerContext value={{ ...trackPlayerDefaults, destroyPlayer, changeCurrentTrackAndPlay }}>
              {children}
            </TrackPlayerContext>
          </DownloadContentContext>
        </ProfileContext>
      </SignedUrlContext>
    </ActivityIndicatorContext>
  </ToastContext>
);

type Args = Parameters<ReturnType<typeof usePlayerNavigation>['initializePlayer']>;
const initialize = (...args: Args) =>
  renderHook(() => usePlayerNavigation(), { wrapper }).result.current.initializePlayer(...args);
const opened = () => jest.mocked(navigationRef.navigate).mock.lastCall as unknown[] | undefined;

beforeEach(() => {
  jest.clearAllMocks();
  profile = { id: 'nora' } as Profile;
  urls = { audioUrl: 'https://media/a', videoUrl: 'https://media/v' };
  isDownloaded = false;
});
afterEach(() => expect(overlay).toBe(false));

test('the daily session from home plays as the session of the day', async () => {
  await initialize({ ...lesson, isDailyLesson: true }, 'home', daily);
  const content = { id: 'a', contentUrl: 'https://media/a' };
  expect(changeCurrentTrackAndPlay).toHaveBeenCalledWith(
    expect.objectContaining({ lesson: expect.objectContaining(content) }),
    saved,
  );
  expect(opened()).toMatchObject([
    'Player',
    { screen: 'AudioPlayer', params: { content, isSessionOfTheDay: true, playbackStateBeforeOpen: saved } },
  ]);
  expect(recordDailySessionPlay).toHaveBeenCalledWith({ userId: 'nora', lessonId: 'a' });
});

test('a video stops the audio and starts by itself', async () => {
  await initialize({ ...lesson, mediaType: 'video' }, 'library', daily);
  expect(destroyPlayer).toHaveBeenCalled();
  expect(changeCurrentTrackAndPlay).not.toHaveBeenCalled();
  expect(opened()).toMatchObject([
    'Player',
    {
      screen: 'VideoPlayer',
      params: { content: { contentUrl: 'https://media/v' }, seekToPlaybackState: saved },
    },
  ]);
});

test('a downloaded lesson asks for no address', async () => {
  isDownloaded = true;
  jest.spyOn(files, 'beginning').mockResolvedValue('ID3');
  urls = undefined;
  expect(await initialize(lesson, 'library', daily)).toBe(true);
  expect(fetchAndUpdateSignedUrls).not.toHaveBeenCalled();
  expect(opened()).toMatchObject(['Player', { params: { isDownloaded: true } }]);
});

test.each([
  ['Cannot connect to Kelo content servers. Please try again later.', undefined],
  ['Cannot play Kelo content. Please try again later.', {}],
])('%s', async (text, held) => {
  urls = held;
  expect(await initialize(lesson, 'library', daily)).toBe(false);
  expect(showAlert).toHaveBeenCalledWith('Player Error', text);
  expect(opened()).toBeUndefined();
});

test('audio that can not be loaded opens no player', async () => {
  changeCurrentTrackAndPlay.mockResolvedValueOnce(false);
  expect(await initialize(lesson, 'onboarding', daily)).toBe(false);
  expect(showAlert).toHaveBeenCalled();
  expect(opened()).toBeUndefined();
});

test('audio that does not come is given up after twenty seconds', async () => {
  jest.useFakeTimers();
  changeCurrentTrackAndPlay.mockReturnValueOnce(new Promise(() => {}));
  const opening = initialize(lesson, 'library', daily);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await opening).toBe(false);
  const text = 'Cannot connect to Kelo content servers. Please try again later.';
  expect(showAlert).toHaveBeenCalledWith('Player Error', text);
  jest.useRealTimers();
});

test('of two lessons asked for at once the second one plays', async () => {
  const other = { ...lesson, id: 'b' };
  const answers = [initialize(lesson, 'library', daily), initialize(other, 'library', daily)];
  expect(await Promise.all(answers)).toEqual([false, true]);
  expect(changeCurrentTrackAndPlay).toHaveBeenCalledTimes(1);
  expect(opened()).toMatchObject(['Player', { params: { content: { id: 'b' } } }]);
  expect(showAlert).not.toHaveBeenCalled();
});

test('a lesson without a collection plays from the limited home only', async () => {
  await initialize(lesson, 'library');
  expect(showToast).toHaveBeenCalledWith('Access to content is restricted. Please try again.');
  expect(opened()).toBeUndefined();
  await initialize(lesson, 'limited_home_daily');
  expect(opened()).toMatchObject([
    'Player',
    { params: { contentGroup: { id: 'a', type: 'lesson', itemIds: ['a'] } } },
  ]);
  await initialize(lesson, 'onboarding', undefined, undefined, true);
  expect(jest.mocked(navigationRef.dispatch).mock.lastCall?.[0]).toMatchObject({ payload: { name: 'App' } });
  expect(getAllCollectionsForLessonId).toHaveBeenCalledTimes(3);
});

test('without a profile nothing opens', async () => {
  profile = undefined;
  await initialize(lesson, 'home', daily);
  expect(showToast).toHaveBeenCalledWith('Content library is initializing...');
  expect(opened()).toBeUndefined();
});

test('a lesson is handed to the redesigned shell only while that listens', () => {
  expect(requestPlayLesson(lesson)).toBe(false);
  const release = PLAY_LESSON_REQUEST_EVENT.listen((request) => (request.handled = true));
  expect(requestPlayLesson(lesson)).toBe(true);
  release();
});
