/*
 * Joins the profile model, the playback states and the app's events into the one value of
 * ProfileContext. The model is made once and keeps the profile in its store, from which this
 * component draws. Effects start the model's weekly watch and have the profile read again when the
 * app comes to the front, a day begins, another page changes it, or a waiting call or write is
 * answered. Playback runs beside it and gets the member from the model's ref at the time of each
 * call.
 */
import { use, useEffect, useRef, useState, type PropsWithChildren } from 'react';

import type { Profile } from '@/api/profile/types';
import { CALL_TAKEN_EVENT } from '@/api/unsentCalls';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext, type ProfileContextValue } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { watchAppPresence } from '@/device/appState';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { useStable } from '@/hooks/useStable';
import { useProviderPlaybackStates } from '@/playback/useProviderPlaybackStates';
import { currentUser } from '@/services/auth';
import { watchOtherPages } from '@/services/documents';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { useStore } from '@/utils/createStore';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { createProfile } from './createProfile';

/**
 * Asks for the account at each call, so it can differ from the shown profile, for example before
 * that has been read. A missing email becomes ''.
 */
function getUserDetails() {
  const user = currentUser();
  return user ? { email: user.email ?? '', id: user.uid } : null;
}

/** `initialUser`: the profile that start-up read. */
type Props = PropsWithChildren<{ initialUser?: Profile | null }>;

export function ProfileProvider({ initialUser, children }: Props) {
  const analytics = use(AnalyticsContext);
  const tabsData = use(TabsDataContext);
  const { showToast } = use(ToastContext);
  const { getWeeklyStrategicRepsTarget } = use(RemoteConfigContext);
  // The two need each other: playback counts weekly reps in the profile, and the profile is made with the playback
  // states.
  const countRep = useRef<(lessonId: string) => void>(undefined);
  // The ref is looked up when a rep is counted, not now. It is filled by the first effect below,
  // and until then a rep is passed over.
  const playback = useProviderPlaybackStates((lessonId) => countRep.current?.(lessonId));
  const helpers = {
    sendEvent: useStable(analytics.sendEvent),
    setUserProperty: useStable(analytics.setUserProperty),
    updateFirstInteractionProperties: useStable(analytics.updateFirstInteractionProperties),
    refreshData: useStable(tabsData.refreshData),
    clearTabsData: useStable(tabsData.clearTabsData),
    showToast: useStable(showToast),
    weeklyTarget: useStable(getWeeklyStrategicRepsTarget),
    setPlaybackStates: playback.setPlaybackStatesForProfile,
    // The model keeps the helpers of the first render for good. Reading the ref at call time gives
    // it the present states, where a captured list would stay as it was at first.
    playbackStates: () => playback.playbackStatesRef.current,
    // Asked anew each time, because the model compares the account before and after a read to
    // notice a sign-out.
    userId: () => currentUser()?.uid,
  };
  // The initialiser runs once, so a later `initialUser` has no effect. A start-up profile is taken
  // only if its id is that of the signed-in account; otherwise the model begins empty.
  const [profile] = useState(() =>
    createProfile(helpers, initialUser && initialUser.id === currentUser()?.uid ? initialUser : undefined),
  );
  const currentProfile = useStore(profile.store, (state) => state.currentProfile);
  const previousProfile = useStore(profile.store, (state) => state.previousProfile);
  const weeklyReps = useStore(profile.store, (state) => state.weeklyReps);

  // `start` returns the function that ends the watch, and React calls it on unmount.
  useEffect(() => {
    countRep.current = profile.operations.incrementWeeklyReps;
    return profile.start();
  }, [profile]);
  useEffect(() => watchAppPresence((presence) => presence === 'active' && profile.comeBack()), [profile]);
  // A streak or a week may have ended.
  useOnNewDay(profile.comeBack);
  // The effect depends on the id, not on the profile, so that saved changes do not renew the
  // listener but a change of member does.
  const profileId = currentProfile?.id;
  useEffect(
    () =>
      profileId
        ? watchOtherPages(`profiles/${profileId}`, () => void profile.operations.refreshProfile('otherPage'))
        : undefined,
    [profile, profileId],
  );

  useEffect(
    () =>
      CALL_TAKEN_EVENT.listen(() => {
        void profile.operations.refreshProfile('callTaken');
        // The read above is not awaited, so the level is asked for without waiting for the new
        // profile.
        requestLevelRefresh();
      }),
    [profile],
  );
  // This change waited for a connection and was shown as saved. It was refused, so the profile is read again.
  useEffect(
    () =>
      WRITE_REFUSED_EVENT.listen(({ write, isAwaited }) => {
        // Writes to other documents or other members' profiles are left out. So are awaited ones,
        // since their caller gets the failure and can put the old value back.
        if (!isAwaited && write.path === `profiles/${profile.ref.current?.id}`)
          void profile.operations.refreshProfile('writeRefused');
      }),
    [profile],
  );

  const value: ProfileContextValue = {
    ...profile.operations,
    currentProfile,
    currentProfileRef: profile.ref,
    previousProfile,
    weeklyReps,
    getUserDetails,
    playbackStates: playback.playbackStates,
    playbackStatesObjectRef: playback.playbackStatesObjectRef,
    getPlaybackStateByContentId: playback.getPlaybackStateByContentId,
    async initializePlaybackState(lesson, collection) {
      // Another device may have gone on with the lesson, and its place would be overwritten.
      await profile.whenRead();
      // Taken after the wait, because the read may have replaced the profile.
      const member = profile.ref.current;
      if (await playback.initializePlaybackStateWithProfile(lesson, collection, member))
        void helpers.refreshData('initializePlaybackState', true);
      // Looked up by the lesson's id, also when a collection was given.
      return playback.getPlaybackStateByContentId(lesson.id);
    },
    async updatePlaybackState(content, progress, totalLength, contentGroup, learningPath) {
      const hasFinished = await playback.updatePlaybackStateWithProfile(
        content,
        progress,
        totalLength,
        contentGroup,
        learningPath,
        profile.ref.current,
      );
      // Ordinary progress ends here. Otherwise each report during playback would read the profile
      // and the tabs again.
      if (!hasFinished) return;
      void profile.operations.refreshProfile('finishedLessonOrCollection');
      void helpers.refreshData('updatePlaybackState', true);
    },
  };
  return <ProfileContext value={value}>{children}</ProfileContext>;
}
