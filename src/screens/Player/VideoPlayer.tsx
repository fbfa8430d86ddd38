/*
 * Plays a video lesson and joins the video view, the hiding controls and the move to the next
 * lesson. A session made once holds the playback state in its store; the screen renders from that
 * store and sends presses back to the session. The native view reports through the session's
 * `handlers`, which closes the circle. Failures are kept apart, in local state, since recovering
 * from one means mounting a new view. Leaving the screen or the app puts the session to rest.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';

import { PLAYER_GO_BACKWARD_INTERVAL_S, PLAYER_GO_FORWARD_INTERVAL_S } from '@/defines';
import { watchAppPresence } from '@/device/appState';
import { showAlert } from '@/device/dialogs';
import { Inert } from '@/device/inert/Inert';
import { useKeepAwake } from '@/device/keepAwake';
import { BalancedText } from '@/device/text/BalancedText';
import { VideoView } from '@/device/video';
import type { PlayerParams } from '@/navigation/routes';
import { BUFFER_CONFIGS, NetworkQualityTier } from '@/playback/buffering';
import { collectionOf } from '@/playback/lessonCollections';
import { WENT_ON_ELSEWHERE_EVENT } from '@/playback/playbackStates';
import { playerRateValues } from '@/playback/rates';
import { isAtEnd, isContentFinished, isWeeklyRepComplete } from '@/playback/rules';
import { useAdaptiveBuffer } from '@/playback/useAdaptiveBuffer';
import { useVideoSessions, videoSourceOf } from '@/playback/useVideoSessions';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { useStore } from '@/utils/createStore';
import { PlayerControls } from './PlayerControls';
import { PlayerFrame } from './PlayerFrame';
import { PlayerPlaybackIcon } from './PlayerPlaybackIcon';
import { UpNextOverlay } from './UpNextOverlay';
import { useCollectionPlayback } from './useCollectionPlayback';
import { useHidingControls } from './useHidingControls';
import { useSessionCompletion } from './useSessionCompletion';
import { useWhenEnded } from './useWhenEnded';
import { videoErrorTexts } from './videoErrorTexts';

/** A video lesson full screen. */
export function VideoPlayer({ navigation, route }: StackScreenProps<PlayerParams, 'VideoPlayer'>) {
  const { content, onPlayerDismiss, isDownloaded = false, seekToPlaybackState: saved } = route.params;
  // Settled in the first render; later changes of the route's parameters don't alter it.
  const [contentGroup] = useState(() => route.params.contentGroup ?? collectionOf(content));
  // A lesson that was left at its end starts from 0, because resuming there would end it at once.
  // Without a saved state it starts from 0 too.
  const startAt = saved && !isAtEnd(saved.progress, saved.totalLength) ? saved.progress : 0;
  const opened = { lesson: content, collection: contentGroup, contentUrl: content.contentUrl ?? '', startAt };
  const createSession = useVideoSessions();
  // `attempt` is the video view's key. A failure turns { 0, false } into { 0, true }, and the next
  // press makes it { 1, false }, which mounts a new view.
  const [view, setView] = useState({ attempt: 0, hasFailed: false });
  const [session] = useState(() =>
    createSession({
      ...opened,
      isDownloaded,
      rates: playerRateValues,
      // This callback is made once, in the first render, so it takes `attempt` from the updater
      // and not from the `view` of that time.
      onFailed: ({ errorString }) => {
        setView(({ attempt }) => ({ attempt, hasFailed: true }));
        const { title, message } = videoErrorTexts(errorString);
        showAlert(title, message);
      },
    }),
  );
  const { attach, handlers, seekTo, cycleRate } = session;
  // Kept in state so that the view gets the same source object in every render.
  const [source] = useState(() => videoSourceOf(opened));
  const { paused, isBuffering, isLoaded, isEnded, position, duration, buffered, rate } = useStore(
    session.store,
    (state) => state,
  );
  const { currentBufferConfig } = useAdaptiveBuffer();
  const playback = useCollectionPlayback({
    content,
    contentGroup,
    onPlayerDismiss,
    playerType: 'video',
    navigation,
  });
  const finish = useSessionCompletion(content, contentGroup);
  const isFocused = useIsFocused();
  // The store's `paused` can still be false after a failure, so the failure itself has to count as
  // stopped. The button then offers play.
  const isStopped = paused || view.hasFailed;
  // Waiting counts only while the video is meant to play: a paused video that is still loading
  // shows the play icon and no spinner.
  const isWaiting = !isStopped && (isBuffering || !isLoaded);
  // True only while the picture really runs, neither stopped nor waiting.
  const controls = useHidingControls(!isStopped && !isWaiting);
  useKeepAwake();

  // A replayed video can end again. This keeps a second end from finishing the lesson twice.
  const isCompleted = useRef(false);
  // The controls come back first. Unless the weekly rep is complete, the collection is then asked
  // to go on, and a true answer ends the work here. In the other cases the lesson is finished.
  useWhenEnded(isEnded, async () => {
    controls.show();
    if (!isWeeklyRepComplete(position, duration) && (await playback.onPlaybackDidEnd())) return;
    if (!isCompleted.current) finish();
    isCompleted.current = true;
  });

  // Reads the store at the moment of leaving, and the newest `onPlayerDismiss`, without making
  // either a dependency of the effect below.
  const left = useEffectEvent(() => {
    const { position: at, duration: length } = session.store.get();
    if (isContentFinished(at, length)) onPlayerDismiss?.();
  });
  // The work is in the cleanup, which runs when focus is lost or when the focused screen is
  // removed. A screen that had already lost focus doesn't report a second time.
  useEffect(() => (isFocused ? () => left() : undefined), [isFocused]);
  // The session never changes, so this listens from mount to unmount. Going to the background
  // rests the session, and the event from elsewhere is handed to `session.follow`.
  useEffect(() => {
    const releases = [
      watchAppPresence((presence) => presence === 'background' && session.rest()),
      WENT_ON_ELSEWHERE_EVENT.listen(session.follow),
    ];
    // The listeners go first, so none of them can reach the session after its last rest.
    return () => {
      releases.forEach((release) => release());
      session.rest();
    };
  }, [session]);

  // The order of the checks matters: a failure comes before `paused`, which may still be false
  // then and would only lead to a pause.
  function toggle() {
    // After a failure a press opens the video anew.
    if (view.hasFailed) return setView(({ attempt }) => ({ attempt: attempt + 1, hasFailed: false }));
    if (!paused) return session.pause();
    // At the end there is nothing left to play, so the video goes back to 0 before it starts.
    if (isAtEnd(position, duration)) seekTo(0);
    return session.play();
  }

  // The video pauses before anything else. With the weekly rep complete, `finish` is called in
  // place of going back.
  function onBack() {
    session.pause();
    if (isWeeklyRepComplete(position, duration)) finish();
    else navigation.goBack();
  }

  // Only the way back is bounded here: from position 5, an interval of 10 would give -5, and 0 is
  // taken.
  const move = (direction: 'forward' | 'backward') =>
    seekTo(
      direction === 'forward'
        ? position + PLAYER_GO_FORWARD_INTERVAL_S
        : Math.max(0, position - PLAYER_GO_BACKWARD_INTERVAL_S),
    );

  // Later children lie on top: the video, the pressable that shows or hides the controls, the
  // controls, and the overlay. Hidden controls are merely transparent, so `Inert` has to take them
  // out of use as well. A downloaded video always gets the buffer settings of the best network
  // tier, whatever the connection is like.
  return (
    <PlayerFrame content={content} contentGroup={contentGroup} onBack={onBack}>
      <VideoView
        key={view.attempt}
        ref={attach}
        source={source}
        paused={paused}
        rate={rate}
        fit="cover"
        progressInterval={1000}
        bufferConfig={isDownloaded ? BUFFER_CONFIGS[NetworkQualityTier.EXCELLENT] : currentBufferConfig}
        inBackground
        {...handlers}
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        role="button"
        aria-label={controls.areShown ? 'Hide controls' : 'Show controls'}
        onPress={controls.toggle}
        style={StyleSheet.absoluteFill}
      />
      <Inert when={!controls.areShown} style={[styles.controls, !controls.areShown && styles.hidden]}>
        <View style={styles.scrim} />
        <BalancedText role="heading" aria-level={1} style={styles.title}>
          {content.title}
        </BalancedText>
        <PlayerControls
          content={content}
          isDownloaded={isDownloaded}
          progress={{ position, duration, buffered }}
          playback={playback}
          main={<PlayerPlaybackIcon isPlaying={!isStopped} isBuffering={isWaiting} onPress={toggle} />}
          rate={rate}
          onChangeRate={controls.using(cycleRate)}
          onMove={controls.using(move)}
          onSeekStarted={() => controls.setIsWinding(true)}
          onSeek={controls.using((seconds: number) => {
            // Ends the winding that `onSeekStarted` began, before the seek itself.
            controls.setIsWinding(false);
            seekTo(seconds);
          })}
        />
      </Inert>
      <UpNextOverlay playback={playback} />
    </PlayerFrame>
  );
}

/**
 * `box-none` lets presses that miss a control fall through to the pressable behind, and the scrim
 * takes none at all. Otherwise the layer would swallow the press that hides it.
 */
const styles = StyleSheet.create({
  controls: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
    transitionProperty: 'opacity',
    transitionDuration: '225ms',
  } as object,
  hidden: { opacity: 0 },
  scrim: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  title: { ...font.h2Bold, lineHeight: 32, marginHorizontal: 32, textAlign: 'center', color: COLORS.white },
});
