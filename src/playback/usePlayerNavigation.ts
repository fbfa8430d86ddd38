import { use } from 'react';
import { StackActions } from '@react-navigation/native';

import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { showAlert } from '@/device/dialogs';
import { navigationRef } from '@/navigation/navigationRef';
import type { PlayerParams, RootParams } from '@/navigation/routes';
import { collectionOf } from './lessonCollections';
import { markOpened } from './openLesson';
import { playEvent } from './playEvent';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

const CANNOT_ACCESS_CONTENT = 'Access to content is restricted. Please try again.';
const LIMITED_HOME = ['limited_home_daily', 'limited_home_selected'];
const FROM_ONBOARDING = ['onboarding', 'onboarding-checklist', ...LIMITED_HOME];

type Target = {
  [Screen in keyof PlayerParams]: { screen: Screen; params: PlayerParams[Screen] };
}[keyof PlayerParams];

/** Opens a lesson in the older full-screen players, from wherever it is called. */
export function usePlayerNavigation() {
  const profile = use(ProfileContext);
  const player = use(TrackPlayerContext);
  const { getSignedUrlsObjectForId } = use(SignedUrlContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { showToast } = use(ToastContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { sendEvent } = use(AnalyticsContext);
  const { resolveContentUrl } = useLessonPlaybackResolver();

  async function behindOverlay<T>(work: () => Promise<T>) {
    setIsLoading(true);
    try {
      return await work();
    } finally {
      setIsLoading(false);
    }
  }

  function show(target: Target, replace?: boolean) {
    if (replace) navigationRef.dispatch(StackActions.replace('App', { playerParams: target }));
    else navigationRef.navigate('Player', target as RootParams['Player']);
  }

  async function openPlayer(
    lesson: Lesson,
    collection: ContentGroup,
    context?: string,
    onPlayerDismiss?: () => void,
    replace?: boolean,
  ) {
    const isVideo = lesson.mediaType === 'video';
    if (isVideo) player.destroyPlayer();
    else player.makeSurePlayerExists();

    const isSigned = () => !!getSignedUrlsObjectForId(lesson.id);
    const resolve = () => resolveContentUrl(lesson, collection, lesson.mediaType);
    const { contentUrl, isDownloaded } = await (isSigned() ? resolve() : behindOverlay(resolve));
    if (!contentUrl) {
      const reason = isSigned() ? 'Cannot play Kelo content.' : 'Cannot connect to Kelo content servers.';
      showAlert('Player Error', `${reason} Please try again later.`);
      return false;
    }

    const saved = markOpened(lesson, collection, profile);
    const begun = saved?.progress ? saved : undefined;
    const content = { ...lesson, contentUrl };
    const common = { content, contentGroup: collection, onPlayerDismiss, isDownloaded };
    if (isVideo) {
      show({ screen: 'VideoPlayer', params: { ...common, seekToPlaybackState: begun } }, replace);
    } else {
      const track = { lesson: content, collection, isDownloaded };
      if (!(await behindOverlay(() => player.changeCurrentTrackAndPlay(track, saved)))) {
        showAlert('Player Error', 'Cannot play Kelo content. Please try again later.');
        return false;
      }
      const params = {
        ...common,
        showDismissButton: context === 'onboarding',
        playbackStateBeforeOpen: begun,
        isSessionOfTheDay: context === 'home' && collection.subType === 'dailyKelo',
      };
      show({ screen: 'AudioPlayer', params }, replace);
    }

    const { currentProfile } = profile;
    const inALearningPath = contentGroupIsInAnyLearningPath(collection);
    sendEvent(
      playEvent(
        { lesson, collection, profile: currentProfile, saved, inALearningPath },
        {
          ...(context && { fromOnboarding: FROM_ONBOARDING.includes(context) }),
          ...(context === 'onboarding' && {
            source: 'onboarding',
            onboardingVersion: '4.0',
            onboardingLessonId: lesson.id,
            onboardingLessonTitle: 'the_unlock',
          }),
          ...(context === 'session_completion' && { context }),
        },
      ),
    );
    return true;
  }

  /**
   * `context` names where the play started. With `replace` the tabs take the screen's place, and open the player.
   * True only when a player opened; otherwise the member was told why not.
   */
  async function initializePlayer(
    lesson: Lesson,
    context?: string,
    collection?: ContentGroup,
    onPlayerDismiss?: () => void,
    replace?: boolean,
  ): Promise<boolean> {
    if (!profile.currentProfile) {
      showToast('Content library is initializing...');
      profile.refreshProfile(['initializePlayer', context].filter(Boolean).join('-'));
      return false;
    }
    const found = collection ?? (await behindOverlay(() => getAllCollectionsForLessonId(lesson.id)))[0];
    const group = found ?? (context && LIMITED_HOME.includes(context) ? collectionOf(lesson) : undefined);
    if (group) return openPlayer(lesson, group, context, onPlayerDismiss, replace);
    if (replace) navigationRef.dispatch(StackActions.replace('App'));
    else showToast(CANNOT_ACCESS_CONTENT);
    return false;
  }

  return { initializePlayer };
}
