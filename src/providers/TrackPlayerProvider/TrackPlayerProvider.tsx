import { type PropsWithChildren, use, useEffect, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { PROVIDER_PLAYER_PROGRESS_REFRESH_INTERVAL } from '@/defines';
import { watchAppPresence } from '@/device/appState';
import { audioEngine } from '@/device/audio';
import { repeatWhilePlaying } from '@/device/audio/heartbeat';
import { useStable } from '@/hooks/useStable';
import { renewAddress } from '@/playback/renewAddress';
import { SIGNING_OUT_EVENT } from '@/providers/AuthProvider/createSession';
import { useStore } from '@/utils/createStore';
import { createTrackPlayer } from './createTrackPlayer';

export function TrackPlayerProvider({ children }: PropsWithChildren) {
  const { currentProfile, updatePlaybackState } = use(ProfileContext);
  const { getContentGroupLearningPathIfExists } = use(TabsDataContext);

  const report = useStable(
    (lesson: Lesson, position: number, duration: number, collection?: ContentGroup) => {
      const learningPath = collection && getContentGroupLearningPathIfExists(collection);
      void updatePlaybackState(lesson, position, duration, collection, learningPath);
    },
  );
  const signedUrls = use(SignedUrlContext);
  const [player] = useState(() =>
    createTrackPlayer(
      audioEngine,
      {
        isOld: ({ lesson, isDownloaded }) => !isDownloaded && !signedUrls.getSignedUrlsObjectForId(lesson.id),
        renew: (track) => renewAddress(track, signedUrls),
      },
      report,
    ),
  );
  const currentlyPlaying = useStore(player.store, ({ current }) => current);
  const playerRate = useStore(player.store, ({ rate }) => rate);
  const hasFailed = useStore(player.store, (state) => state.hasFailed);

  useEffect(() => {
    void player.makeSurePlayerExists();
    const releases = [
      repeatWhilePlaying(player.onTick, PROVIDER_PLAYER_PROGRESS_REFRESH_INTERVAL),
      audioEngine.onState(player.onState),
      SIGNING_OUT_EVENT.listen(player.destroyPlayer),
      watchAppPresence((presence) => presence === 'background' && player.keepPlace()),
    ];
    return () => {
      releases.forEach((release) => release());
      player.destroyPlayer();
    };
  }, [player]);

  const isSignedIn = !!currentProfile?.id;
  useEffect(() => {
    if (!isSignedIn) player.destroyPlayer();
  }, [player, isSignedIn]);

  const value = {
    currentlyPlaying,
    playerRate,
    hasFailed,
    playerPlay: player.playerPlay,
    playerPause: player.playerPause,
    playerMove: player.playerMove,
    playerChangeRate: player.playerChangeRate,
    playerSeekToPosition: player.playerSeekToPosition,
    destroyPlayer: player.destroyPlayer,
    changeCurrentTrackAndPlay: player.changeCurrentTrackAndPlay,
    makeSurePlayerExists: player.makeSurePlayerExists,
  };
  return <TrackPlayerContext value={value}>{children}</TrackPlayerContext>;
}
