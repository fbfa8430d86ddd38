/*
 * Takes a lesson from a press to an open player: finds its group, starts the sound, then navigates
 * to the audio or video screen. The place the member was in is noted at the beginning and checked
 * after each wait, so a slow answer does not open a player over another screen. Both waits show
 * the loading overlay. A failed start ends in an alert, and a lesson without a group ends in a
 * toast or, when replacing, in the plain tabs.
 */
import { use } from 'react';
import { StackActions } from '@react-navigation/native';

import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { ToastContext } from '@/contexts/ToastContext';
import {
  TrackPlayerContext,
  type PlaybackFailureStage,
  type StartedLesson,
} from '@/contexts/TrackPlayerContext';
import { showAlert } from '@/device/dialogs';
import { navigationRef } from '@/navigation/navigationRef';
import type { PlayerParams, RootParams } from '@/navigation/routes';
import { stay } from '@/navigation/whereabouts';
import { collectionOf } from './lessonCollections';
import { useLessonStart } from './useLessonStart';

const CANNOT_ACCESS_CONTENT = 'Access to content is restricted. Please try again.';
/**
 * In these places a lesson without a collection may still play, as a group of its own. They also
 * count as onboarding for analytics.
 */
const LIMITED_HOME = ['limited_home_daily', 'limited_home_selected'];
const FROM_ONBOARDING = ['onboarding', 'onboarding-checklist', ...LIMITED_HOME];

/**
 * The mapped type is indexed by its own keys, which gives a union that ties each screen to its own
 * params; a video screen with audio params does not compile.
 */
type Target = {
  [Screen in keyof PlayerParams]: { screen: Screen; params: PlayerParams[Screen] };
}[keyof PlayerParams];

/** The player of a lesson that was started, with what it is to know. */
function playerOf(started: StartedLesson, context?: string, onPlayerDismiss?: () => void): Target {
  // `saved` is taken out because each player receives it under a name of its own.
  const { saved, ...opened } = started;
  const common = { ...opened, onPlayerDismiss };
  // A progress of 0 or none counts as not begun and gives undefined, whereas 12 passes the saved
  // state on.
  const begun = saved?.progress ? saved : undefined;
  if (opened.content.mediaType === 'video')
    return { screen: 'VideoPlayer', params: { ...common, seekToPlaybackState: begun } };
  return {
    screen: 'AudioPlayer',
    params: {
      ...common,
      showDismissButton: context === 'onboarding',
      playbackStateBeforeOpen: begun,
      isSessionOfTheDay: context === 'home' && opened.contentGroup.subType === 'dailyKelo',
    },
  };
}

/** What analytics hears of the place where a play started. */
const startedFrom = (lesson: Lesson, context?: string) => ({
  ...(context && { fromOnboarding: FROM_ONBOARDING.includes(context) }),
  ...(context === 'onboarding' && {
    source: 'onboarding',
    onboardingVersion: '4.0',
    onboardingLessonId: lesson.id,
    onboardingLessonTitle: 'the_unlock',
  }),
  ...(context === 'session_completion' && { context }),
});

/**
 * The overlay goes down also when the work rejects, and the error still reaches the caller. The
 * `await` inside `try` is needed: without it `finally` would hide the overlay before the work is
 * done.
 */
async function during<T>(work: () => Promise<T>, show: (isLoading: boolean) => void) {
  show(true);
  try {
    return await work();
  } finally {
    show(false);
  }
}

/** Opens a lesson in the older full-screen players, from wherever it is called. */
export function usePlayerNavigation() {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { getSignedUrlsObjectForId } = use(SignedUrlContext);
  const { showToast } = use(ToastContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { destroyPlayer } = use(TrackPlayerContext);
  const start = useLessonStart();

  const behindOverlay = <T>(work: () => Promise<T>) => during(work, setIsLoading);

  function tellFailure(lesson: Lesson, stage: PlaybackFailureStage) {
    // A failure at the 'url' stage blames the connection only if no URLs are held for the lesson;
    // with some held, the content is named instead. A timeout always means the connection.
    const isOutOfReach = stage === 'timeout' || (stage === 'url' && !getSignedUrlsObjectForId(lesson.id));
    const reason = isOutOfReach ? 'Cannot connect to Kelo content servers.' : 'Cannot play Kelo content.';
    showAlert('Player Error', `${reason} Please try again later.`);
  }

  /**
   * `context` names where the play started. With `replace` the tabs take the screen's place, and open the player.
   * True only when a player opened; otherwise the member was told why not, or has started another lesson meanwhile.
   */
  async function initializePlayer(
    lesson: Lesson,
    context?: string,
    collection?: ContentGroup,
    onPlayerDismiss?: () => void,
    replace?: boolean,
  ): Promise<boolean> {
    if (!currentProfile) {
      showToast('Content library is initializing...');
      // The text passed along names the caller, for example 'initializePlayer-home', or just
      // 'initializePlayer' without a context. The refresh is not awaited, so the lesson does not
      // open by itself afterwards.
      void refreshProfile(['initializePlayer', context].filter(Boolean).join('-'));
      return false;
    }
    // Must come before the first wait, since it notes the place that the later checks compare
    // with.
    const isHere = stay();
    // A given collection saves the lookup. Otherwise the first one found is used, and an empty
    // list gives undefined.
    const found = collection ?? (await behindOverlay(() => getAllCollectionsForLessonId(lesson.id)))[0];
    const group = found ?? (context && LIMITED_HOME.includes(context) ? collectionOf(lesson) : undefined);
    if (!group) {
      // When replacing, the tabs open even though nothing can play, and no toast is shown.
      if (replace) navigationRef.dispatch(StackActions.replace('App'));
      else showToast(CANNOT_ACCESS_CONTENT);
      return false;
    }
    // If the member left during the lookup, nothing has started yet, so there is nothing to stop.
    if (!isHere()) return false;
    const { started, failedAt } = await behindOverlay(() =>
      start(lesson, group, startedFrom(lesson, context)),
    );
    if (failedAt) tellFailure(lesson, failedAt);
    // An outcome with neither a start nor a failure belongs to a lesson that gave way to another
    // one, and ends without a message.
    if (!started) return false;
    if (!isHere()) {
      // The member has left, and no player opens: the sound would go on without a button to stop it.
      destroyPlayer();
      return false;
    }
    const player = playerOf(started, context, onPlayerDismiss);
    if (replace) navigationRef.dispatch(StackActions.replace('App', { playerParams: player }));
    else navigationRef.navigate('Player', player as RootParams['Player']);
    return true;
  }

  return { initializePlayer };
}
