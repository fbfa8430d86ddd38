/*
 * Creates one track player and joins it to the profile, the signed addresses, the home data and
 * the audio engine. The player receives `library` for lookups and reports; ticks, engine states
 * and events reach it through the subscriptions of an effect, and its store feeds the context
 * value. Playback is ended on unmount and when the profile has no id.
 */
import { type PropsWithChildren, use, useEffect, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { recordDailySessionPlay } from '@/api/dailySessionPlays';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext, type CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import { PROVIDER_PLAYER_PROGRESS_REFRESH_INTERVAL } from '@/defines';
import { watchAppPresence } from '@/device/appState';
import { audioEngine } from '@/device/audio';
import { repeatWhilePlaying } from '@/device/audio/heartbeat';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { WENT_ON_ELSEWHERE_EVENT } from '@/playback/playbackStates';
import { renewAddress } from '@/playback/renewAddress';
import { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { SIGNING_OUT_EVENT } from '@/providers/AuthProvider/createSession';
import { useStore } from '@/utils/createStore';
import { createTrackPlayer } from './createTrackPlayer';

export function TrackPlayerProvider({ children }: PropsWithChildren) {
  const {
    currentProfile,
    getPlaybackStateByContentId,
    initializePlaybackState,
    updatePlaybackState,
    refreshProfile,
  } = use(ProfileContext);
  const { getContentGroupLearningPathIfExists } = use(TabsDataContext);
  const signedUrls = use(SignedUrlContext);

  // The player keeps this object from the first render, so the handlers must stay stable yet reach
  // the present context values; plain closures would go on using the first profile.
  const library = useStableHandlers({
    ...useLessonPlaybackResolver(),
    // A downloaded track never counts as old. A streamed one does as soon as no usable address is
    // held for its lesson, for example 12.1 hours after it was saved.
    isOld: ({ lesson, isDownloaded }: CurrentlyPlayingTrack) =>
      !isDownloaded && !signedUrls.getSignedUrlsObjectForId(lesson.id),
    renew: (track: CurrentlyPlayingTrack) => renewAddress(track, signedUrls),
    getSaved: getPlaybackStateByContentId,
    onOpened(lesson: Lesson, collection: ContentGroup) {
      // Another device may be further in this lesson. Its place is read first, because the new entry would replace it.
      void refreshProfile('playedOn').then(() => initializePlaybackState(lesson, collection));
      if (lesson.isDailyLesson)
        void recordDailySessionPlay({ userId: currentProfile?.id, lessonId: lesson.id });
    },
    report(lesson: Lesson, position: number, duration: number, collection?: ContentGroup) {
      // Looked up at each report, so a learning path that changed during playback is used. Without
      // a collection there is none.
      const learningPath = collection && getContentGroupLearningPathIfExists(collection);
      void updatePlaybackState(lesson, position, duration, collection, learningPath);
    },
    lookElsewhere: () => void refreshProfile('playedOn'),
  });
  const [player] = useState(() => createTrackPlayer(audioEngine, library));
  const currentlyPlaying = useStore(player.store, ({ current }) => current);
  const playerRate = useStore(player.store, ({ rate }) => rate);
  const hasFailed = useStore(player.store, (state) => state.hasFailed);
  const starting = useStore(player.store, (state) => state.starting);

  useEffect(() => {
    const releases = [
      repeatWhilePlaying(player.onTick, PROVIDER_PLAYER_PROGRESS_REFRESH_INTERVAL),
      audioEngine.onState(player.onState),
      WENT_ON_ELSEWHERE_EVENT.listen(player.follow),
      SIGNING_OUT_EVENT.listen(player.destroyPlayer),
      watchAppPresence((presence) => presence === 'background' && player.keepPlace()),
    ];
    // The subscriptions end first, so that no later tick or event reaches a player that is already
    // destroyed.
    return () => {
      releases.forEach((release) => release());
      player.destroyPlayer();
    };
  }, [player]);

  // A boolean, so a new profile object for a signed-in member does not run the effect again.
  const isSignedIn = !!currentProfile?.id;
  useEffect(() => {
    // Also runs on a first render without a profile, and in addition to the sign-out event, so
    // `destroyPlayer` has to bear being called when nothing plays.
    if (!isSignedIn) player.destroyPlayer();
  }, [player, isSignedIn]);

  const value = {
    currentlyPlaying,
    starting,
    playerRate,
    hasFailed,
    start: player.start,
    giveUp: player.giveUp,
    playerPlay: player.playerPlay,
    playerPause: player.playerPause,
    playerJump: player.playerJump,
    playerMove: player.playerMove,
    playerChangeRate: player.playerChangeRate,
    playerSeekToPosition: player.playerSeekToPosition,
    getProgress: player.getProgress,
    destroyPlayer: player.destroyPlayer,
  };
  return <TrackPlayerContext value={value}>{children}</TrackPlayerContext>;
}
