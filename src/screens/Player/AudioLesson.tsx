import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StackActions, useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';

import { CustomImage } from '@/components/CustomImage';
import { HealthContext } from '@/contexts/HealthContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { LESSON_CELL_DAILY_KELO_FIRST_TEXT } from '@/defines';
import { audioEngine } from '@/device/audio';
import { useSystemBack } from '@/device/back';
import { BlurView } from '@/device/blur/BlurView';
import { showAlert } from '@/device/dialogs';
import { useKeepAwake } from '@/device/keepAwake';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { navigationRef } from '@/navigation/navigationRef';
import type { PlayerParams } from '@/navigation/routes';
import { useCustomPlaybackState, useCustomProgress } from '@/playback/audioEngineHooks';
import { collectionOf } from '@/playback/lessonCollections';
import { isContentFinished, isWeeklyRepComplete } from '@/playback/rules';
import { COLORS } from '@/theme/colors';
import { getProjectErrorForCode } from '@/utils/errors';
import { DailySessionPollSheet } from './DailySessionPollSheet';
import { LessonCover } from './LessonCover';
import { PlayerControls } from './PlayerControls';
import { PlayerFrame } from './PlayerFrame';
import { AudioPlayerPlaybackIcon } from './PlayerPlaybackIcon';
import { UpNextOverlay } from './UpNextOverlay';
import { useCollectionPlayback } from './useCollectionPlayback';
import { useSessionCompletion } from './useSessionCompletion';
import { useWhenEnded } from './useWhenEnded';

export function AudioLesson({ navigation, route }: StackScreenProps<PlayerParams, 'AudioPlayer'>) {
  const { content, onPlayerDismiss, showDismissButton, isDownloaded, isSessionOfTheDay } = route.params;
  const [contentGroup] = useState(() => route.params.contentGroup ?? collectionOf(content));
  const { playerPause, playerMove, playerRate, playerChangeRate, playerSeekToPosition } =
    use(TrackPlayerContext);
  const { saveDataToHealth } = use(HealthContext);
  const { playerProgress, forceUpdate } = useCustomProgress();
  const state = useCustomPlaybackState();
  const isFocused = useIsFocused();
  const playback = useCollectionPlayback({
    content,
    contentGroup,
    onPlayerDismiss,
    playerType: 'audio',
    navigation,
  });
  const poll = useDailySessionPoll(
    isSessionOfTheDay ? content.id : undefined,
    isSessionOfTheDay ? content.rozadPostId : undefined,
  );
  const [isPollShown, setIsPollShown] = useState(false);
  const finish = useSessionCompletion(content, contentGroup);
  /** What has been done already: each of these may happen only once. */
  const done = useRef({ dismissal: false, completion: false, health: false });
  useKeepAwake();

  const isRepComplete = () => {
    const { position, duration } = audioEngine.getProgress();
    return isWeeklyRepComplete(position, duration);
  };

  /** Ends a player that was opened from within something else. `onPlayerDismiss` lets that go on. */
  function dismiss() {
    if (done.current.dismissal) return;
    done.current.dismissal = true;
    playerPause();
    onPlayerDismiss?.();
  }

  function complete() {
    if (done.current.completion) return;
    done.current.completion = true;
    if (isSessionOfTheDay && poll.results) setIsPollShown(true);
    else finish();
  }

  useWhenEnded(state === 'ended', async () => {
    if (showDismissButton) dismiss();
    else if (isRepComplete() || !(await playback.onPlaybackDidEnd())) complete();
  });

  function onBack() {
    if (showDismissButton) {
      navigation.goBack();
      dismiss();
    } else if (isRepComplete()) {
      playerPause();
      finish();
    } else navigation.goBack();
  }
  useSystemBack(onBack, !!showDismissButton);

  const left = useEffectEvent(() => {
    const { position, duration } = audioEngine.getProgress();
    if (audioEngine.getTrack()?.id !== content.id || !isContentFinished(position, duration)) return;
    if (!showDismissButton) onPlayerDismiss?.();
    if (!done.current.health) void saveDataToHealth(content.id, content.title, content.totalLength);
    done.current.health = true;
  });
  useEffect(() => (isFocused ? () => left() : undefined), [isFocused]);

  /**
   * After a failure the player closes and says why. While another screen lies over it, it stays, and waits for a press
   * on "Play".
   */
  const leaveAfter = useEffectEvent((code: string) => {
    if (!isFocused) return false;
    navigation.goBack();
    const isUnreadable = code === 'playback-source';
    const error = getProjectErrorForCode(isUnreadable ? 'playerInvalidContentUrl' : 'playerGenericTryAgain');
    showAlert('Player Error', error.getUserMessage());
    return true;
  });
  useEffect(() => {
    let isLeft = false;
    return audioEngine.onFailure(({ code }) => {
      if (!isLeft) isLeft = leaveAfter(code);
    });
  }, []);

  const picture = content.imageUrl ?? contentGroup.imageUrl;
  const place = contentGroup.itemIds.indexOf(content.id) + 1 || 1;
  return (
    <>
      <PlayerFrame
        content={content}
        contentGroup={contentGroup}
        onBack={onBack}
        isDismissable={showDismissButton}
        backdrop={
          <>
            <CustomImage url={picture} color={COLORS.black} style={StyleSheet.absoluteFill} />
            <BlurView intensity={60} tint="dark" style={StyleSheet.absoluteFill} />
            <View style={styles.shade} />
          </>
        }
      >
        <View style={styles.content}>
          <LessonCover
            content={content}
            picture={picture}
            chapter={isSessionOfTheDay ? LESSON_CELL_DAILY_KELO_FIRST_TEXT : `Lesson ${place}`}
            positionMs={playerProgress.position * 1000}
          />
          <PlayerControls
            content={content}
            isDownloaded={isDownloaded}
            progress={playerProgress}
            playback={playback}
            main={<AudioPlayerPlaybackIcon />}
            rate={playerRate}
            onChangeRate={() => playerChangeRate()}
            onMove={playerMove}
            onSeek={(seconds) => {
              playerSeekToPosition(seconds);
              forceUpdate();
            }}
          />
        </View>
        <UpNextOverlay playback={playback} />
      </PlayerFrame>
      <DailySessionPollSheet
        visible={isPollShown}
        results={poll.results}
        post={poll.post}
        answeredOptionIndex={poll.answeredOptionIndex}
        submittingOptionIndex={poll.submittingOptionIndex}
        onSubmitAnswer={(index) => void poll.submitAnswer(index)}
        onDone={() => {
          setIsPollShown(false);
          finish();
        }}
        onViewDiscussion={(postId) => {
          setIsPollShown(false);
          navigationRef.dispatch(StackActions.popTo('App', { screen: 'Network', params: { postId } }));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The words stay readable over a bright picture.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.blues.veryDarkTransparent },
  content: { flex: 1 },
});
