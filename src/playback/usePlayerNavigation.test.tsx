/*
 * Calls `initializePlayer` inside stubbed contexts and checks what it hands to navigation, what it
 * tells the member and what it returns. The stubbed `start` succeeds by default, and single tests
 * replace its next outcome to play failures. The wrapper reads the variables `profile` and `urls`
 * at render, so a test sets them before it calls `initialize`. After each test the loading overlay
 * has to be down again. The last test covers the request that hands a lesson to another shell.
 */
import { type PropsWithChildren } from 'react';
import { renderHook } from '@testing-library/react-native';

import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState, Profile } from '@/api/profile/types';
import { ActivityIndicatorContext, activityIndicatorDefaults } from '@/contexts/ActivityIndicatorContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { SignedUrlContext, signedUrlDefaults } from '@/contexts/SignedUrlContext';
import { ToastContext, toastDefaults } from '@/contexts/ToastContext';
import {
  TrackPlayerContext,
  trackPlayerDefaults,
  type StartedLesson,
  type StartOutcome,
} from '@/contexts/TrackPlayerContext';
import { showAlert } from '@/device/dialogs';
import { navigationRef } from '@/navigation/navigationRef';
import { PLAY_LESSON_REQUEST_EVENT, requestPlayLesson } from './playLessonRequest';
import { usePlayerNavigation } from './usePlayerNavigation';

// The lookup finds no collection, so a test that passes none gets as far as the fallback or the
// refusal.
jest.mock('@/api/contentGroup', () => ({ getAllCollectionsForLessonId: jest.fn(async () => []) }));
jest.mock('@/device/dialogs', () => ({ showAlert: jest.fn() }));
/**
 * Only a change during a call matters, not the value itself, so later tests work with whatever key
 * an earlier one left.
 */
let mockScreen = 'library';
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ index: 0, routes: [{ key: mockScreen }] }),
    navigate: jest.fn(),
    dispatch: jest.fn(),
  },
}));

const lesson = { id: 'a', title: 'A', totalLength: 600, mediaType: 'audio' } as Lesson;
const daily = { id: 'days', type: 'collection', subType: 'dailyKelo' } as ContentGroup;
/**
 * The progress is above 0, so the player is expected to receive this state; with 0 it would be
 * left out.
 */
const saved = { progress: 12, totalLength: 600 } as LessonPlaybackState;
const showToast = jest.fn();
/**
 * Gives back the lesson and group it was handed, as a start that succeeded.
 */
const start = jest.fn(async (content: Lesson, contentGroup = daily): Promise<StartOutcome> => ({
  started: { content, contentGroup, isDownloaded: false, saved } as StartedLesson,
}));
const destroyPlayer = jest.fn();
let profile: Profile | undefined;
/**
 * What the stub answers for a lesson's signed URLs. Undefined means that none are held, which
 * changes the text for a failure at the 'url' stage.
 */
let urls: ReturnType<typeof signedUrlDefaults.getSignedUrlsObjectForId>;
/**
 * Keeps the last value given to `setIsLoading`.
 */
let overlay = false;

const wrapper = ({ children }: PropsWithChildren) => (
  <ToastContext value={{ ...toastDefaults, showToast }}>
    <ActivityIndicatorContext
      value={{ ...activityIndicatorDefaults, setIsLoading: (isLoading) => (overlay = isLoading) }}
    >
      <SignedUrlContext value={{ ...signedUrlDefaults, getSignedUrlsObjectForId: () => urls }}>
        <ProfileContext value={{ ...profileDefaults, currentProfile: profile }}>
          <TrackPlayerContext value={{ ...trackPlayerDefaults, start, destroyPlayer }}>
            {children}
          </TrackPlayerContext>
        </ProfileContext>
      </SignedUrlContext>
    </ActivityIndicatorContext>
  </ToastContext>
);

type Args = Parameters<ReturnType<typeof usePlayerNavigation>['initializePlayer']>;
/**
 * Each call renders the hook anew, so it sees the profile and URLs as they are set at that moment.
 */
const initialize = (...args: Args) =>
  renderHook(() => usePlayerNavigation(), { wrapper }).result.current.initializePlayer(...args);
/**
 * Undefined as long as nothing was navigated to, which is how the tests state that no player
 * opened.
 */
const opened = () => jest.mocked(navigationRef.navigate).mock.lastCall as unknown[] | undefined;

beforeEach(() => {
  jest.clearAllMocks();
  profile = { id: 'nora' } as Profile;
  urls = { audioUrl: 'https://media/a', videoUrl: 'https://media/v' };
});
// This runs after failures and refusals too, so it proves for them as well that the overlay was
// taken down.
afterEach(() => expect(overlay).toBe(false));

// Both conditions are met here: the context is 'home' and the group's `subType` is 'dailyKelo'.
test('the daily session from home plays as the session of the day', async () => {
  await initialize(lesson, 'home', daily);
  expect(opened()).toMatchObject([
    'Player',
    {
      screen: 'AudioPlayer',
      params: { content: lesson, isSessionOfTheDay: true, playbackStateBeforeOpen: saved },
    },
  ]);
});

test('a video has a player of its own', async () => {
  // The video player takes the saved state under another name than the audio player, where it is
  // `playbackStateBeforeOpen`.
  await initialize({ ...lesson, mediaType: 'video' }, 'library', daily);
  expect(opened()).toMatchObject([
    'Player',
    { screen: 'VideoPlayer', params: { seekToPlaybackState: saved } },
  ]);
});

// The third column is what is held as URLs. At the 'url' stage undefined blames the connection,
// whereas an empty object counts as held and blames the content. A timeout blames the connection
// even with URLs held.
test.each([
  ['Cannot connect to Kelo content servers. Please try again later.', 'timeout', {}],
  ['Cannot connect to Kelo content servers. Please try again later.', 'url', undefined],
  ['Cannot play Kelo content. Please try again later.', 'url', {}],
  ['Cannot play Kelo content. Please try again later.', 'load', {}],
] as const)('%s (%s)', async (text, failedAt, held) => {
  urls = held;
  start.mockResolvedValueOnce({ failedAt });
  expect(await initialize(lesson, 'library', daily)).toBe(false);
  expect(showAlert).toHaveBeenCalledWith('Player Error', text);
  expect(opened()).toBeUndefined();
});

test('a lesson that gave way to another one opens no player', async () => {
  // An outcome with neither `started` nor `failedAt` must stay silent: no alert and no navigation.
  start.mockResolvedValueOnce({});
  expect(await initialize(lesson, 'library', daily)).toBe(false);
  expect([showAlert, navigationRef.navigate].map((call) => jest.mocked(call).mock.calls)).toEqual([[], []]);
});

test('no player opens over what the member has gone to meanwhile', async () => {
  // With a collection given there is no lookup to wait for, so the place is noted and the start is
  // under way before this line returns. The screen then changes during the start, and the player
  // that has started must be destroyed.
  const opening = initialize(lesson, 'library', daily);
  mockScreen = 'journal';
  expect(await opening).toBe(false);
  expect(opened()).toBeUndefined();
  expect(destroyPlayer).toHaveBeenCalled();
});

test('a lesson without a collection plays from the limited home only', async () => {
  await initialize(lesson, 'library');
  expect(showToast).toHaveBeenCalledWith('Access to content is restricted. Please try again.');
  expect(opened()).toBeUndefined();
  // For this context a group is made from the lesson itself, with the lesson's id and the type
  // 'lesson'.
  await initialize(lesson, 'limited_home_daily');
  expect(opened()).toMatchObject([
    'Player',
    { params: { contentGroup: { id: 'a', type: 'lesson', itemIds: ['a'] } } },
  ]);
  // The fifth argument asks to replace the screen. 'onboarding' gets no group made for it, so the
  // tabs open without a player.
  await initialize(lesson, 'onboarding', undefined, undefined, true);
  expect(jest.mocked(navigationRef.dispatch).mock.lastCall?.[0]).toMatchObject({ payload: { name: 'App' } });
  // None of the three calls passed a collection, so each one had to look it up.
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
  // The listener has to set `handled` while the request is being sent, because the result is read
  // right after.
  const release = PLAY_LESSON_REQUEST_EVENT.listen((request) => (request.handled = true));
  expect(requestPlayLesson(lesson)).toBe(true);
  // Removes the listener, which would otherwise go on answering requests.
  release();
});
