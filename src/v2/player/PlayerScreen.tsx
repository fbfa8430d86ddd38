import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { Gradient } from '@/device/gradient/Gradient';
import { Inert } from '@/device/inert/Inert';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { useStable } from '@/hooks/useStable';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { useNextSession } from '@/playback/useNextSession';
import { useStore } from '@/utils/createStore';
import { parseLrc } from '@/v2/lib/lrc';
import { useIsDrawn } from '@/v2/feed/cards/useIsDrawn';
import { ActionRow } from '@/v2/player/ActionRow';
import { DEFAULT_PLAYER_COMMENTS, DEFAULT_PLAYER_POLL } from '@/v2/player/demoContent';
import { DEMO_LINES, DemoPlayback } from '@/v2/player/DemoPlayback';
import { MockDiscussionCard, RealDiscussionCard } from '@/v2/player/DiscussionCard';
import { LessonAudio } from '@/v2/player/LessonAudio';
import { LessonVideo } from '@/v2/player/LessonVideo';
import { LyricsWindow } from '@/v2/player/LyricsWindow';
import { DemoNotesField, NotesField } from '@/v2/player/NotesField';
import { createPlayback } from '@/v2/player/playback';
import { PlayerHeader } from '@/v2/player/PlayerHeader';
import { DemoPollCard, PlayerPollCard } from '@/v2/player/PlayerPollCard';
import { SeekBar } from '@/v2/player/SeekBar';
import { TakeawaysCard } from '@/v2/player/TakeawaysCard';
import { TransportRow } from '@/v2/player/TransportRow';
import { upNextMeta } from '@/v2/player/upNextMeta';
import { UpNextCard } from '@/v2/player/UpNextCard';
import { usePlayerPages } from '@/v2/player/usePlayerPages';
import { useSelfHidingControls } from '@/v2/player/useSelfHidingControls';
import { useUpNextCountdown } from '@/v2/player/useUpNextCountdown';
import type { PlayerScreenProps } from '@/v2/screenProps';
import { colorForPillarType, pillarColors } from '@/v2/theme/pillarColors';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** So much of the next page can always be seen. */
const PEEK = 88;
/** Lower than this the controls have no room. */
const MIN_PANEL = 380;

const present = (urls: (string | undefined)[]) => urls.filter((url): url is string => !!url);

/** The full player. With a lesson it plays; without one it shows the card alone. */
export default function PlayerScreen({
  card,
  realLesson: lesson,
  playContext,
  onChangeLesson,
  historyPrevLesson,
  playedLessonIds,
  feedLessons,
  onClose,
  initialAutoplayPaused,
  onOpenDiscussion,
  onToast,
}: PlayerScreenProps) {
  const { palette, scheme } = useV2Theme();
  const { bottom } = useSafeAreaInsets();
  const [playback] = useState(createPlayback);
  const [isScrubbing, setScrubbing] = useState(false);
  const [videoAttempt, setVideoAttempt] = useState(0);

  const lessonId = lesson?.id;
  const isVideo = lesson?.mediaType === 'video';
  const title = lesson?.title ?? card.title;
  const color = lesson ? colorForPillarType(lesson.pillarType) : card.color;
  const { c1, darkGradient } = pillarColors(color);
  const topColor = scheme === 'dark' ? darkGradient[0] : c1;
  const pageColor = scheme === 'dark' ? palette.playerCardBg : '#EEF4F9';
  const lines = lesson ? parseLrc(lesson.lrcTranscript ?? '') : DEMO_LINES;

  const canChangeLesson = !!onChangeLesson;
  const next = useNextSession({
    realLesson: lesson,
    playContext,
    canChangeLesson,
    playedLessonIds,
    feedLessons,
  });
  const { nextLesson } = next;
  const previousLesson = (canChangeLesson && historyPrevLesson) || next.prevLesson;
  const isAutoplayOn = useAutoplayEnabled();
  const countdown = useUpNextCountdown(playback, {
    enabled: !!nextLesson && isAutoplayOn,
    onElapsed: goToNext,
    initialPaused: initialAutoplayPaused,
  });

  function goToNext() {
    if (!nextLesson) return;
    countdown.cancel();
    if (next.nextSource === 'path') onChangeLesson?.(nextLesson);
    else onChangeLesson?.(nextLesson, { clearContext: true, contentGroup: next.nextContentGroup });
  }
  function goToPrevious() {
    if (!previousLesson) return playback.get().controls.restart();
    countdown.cancel();
    onChangeLesson?.(previousLesson, { back: true });
  }
  const close = () => onClose({ autoplayPaused: countdown.store.get().userPaused });
  // Asked before the shell, which also closes the player but knows nothing of the pause.
  useSystemBack(close, useIsDrawn());

  const { prefetchSignedUrl } = useLessonPlaybackResolver();
  const prefetch = useStable(() => nextLesson && prefetchSignedUrl(nextLesson));
  useEffect(() => void prefetch(), [prefetch, nextLesson?.id]);

  const hasFailed = useStore(playback, ({ status }) => status === 'error');
  const tellFailure = useStable(() => onToast?.("Couldn't play this lesson. Please try again."));
  useEffect(() => {
    if (hasFailed) tellFailure();
  }, [hasFailed, tellFailure]);

  const poll = useDailySessionPoll(lessonId, lesson?.rozadPostId);
  const hasPoll = !lesson || !!poll.results?.options.length;
  const pages = usePlayerPages({ playback, lesson, hasPoll, isScrubbing });
  const controls = useSelfHidingControls(playback, isVideo, lessonId);
  const panelHeight = Math.max(MIN_PANEL, pages.viewport - PEEK - bottom);
  const collection = playContext?.contentGroup;

  const writing = { onRevealInput: pages.revealInput, onFocusChange: pages.setWriting };
  const header = (
    <PlayerHeader title={title} color={color} lesson={lesson} isOverVideo={isVideo} onBack={close} />
  );

  return (
    <View role="region" aria-label="Player" style={[styles.screen, { backgroundColor: pageColor }]}>
      <Gradient angle={180} colors={[topColor, pageColor]} style={StyleSheet.absoluteFill} />
      {!isVideo && <View style={styles.narrow}>{header}</View>}
      <View style={styles.column}>
        <ScrollView {...pages.columnProps}>
          <View style={[{ height: panelHeight }, !isVideo && styles.panel]}>
            {!lesson && <DemoPlayback playback={playback} />}
            {lesson && !isVideo && (
              <LessonAudio lesson={lesson} collection={collection} playback={playback} />
            )}
            {lesson && isVideo && (
              <LessonVideo
                key={videoAttempt}
                lesson={lesson}
                collection={collection}
                playback={playback}
                pageColor={pageColor}
                ink={scheme === 'dark' ? pageColor : '#0A1420'}
                areControlsShown={controls.isShown}
                onToggleControls={controls.toggle}
                onRetry={() => setVideoAttempt(videoAttempt + 1)}
              />
            )}
            {isVideo ? (
              <View style={styles.free} />
            ) : (
              <LyricsWindow
                key={lessonId}
                lines={lines}
                playback={playback}
                color={color}
                imageUrls={lesson ? present([lesson.imageUrl, lesson.thumbImageUrl]) : (card.imageUrls ?? [])}
              />
            )}
            <Animated.View style={[styles.fading, !controls.isShown && styles.hidden]}>
              <Inert
                when={!controls.isShown}
                onTouchStart={controls.keep}
                style={[
                  styles.narrow,
                  styles.chrome,
                  isVideo && { paddingBottom: bottom + (scheme === 'dark' ? 8 : 32) },
                ]}
              >
                <TransportRow
                  playback={playback}
                  countdown={countdown}
                  isVideo={isVideo}
                  hasLesson={!!lesson}
                  hasPrevious={!!previousLesson}
                  hasNext={!!nextLesson}
                  onPrevious={goToPrevious}
                  onNext={goToNext}
                />
                <SeekBar key={lessonId} playback={playback} isVideo={isVideo} onScrubbing={setScrubbing} />
                <ActionRow
                  playback={playback}
                  lesson={lesson}
                  title={title}
                  isVideo={isVideo}
                  onToast={onToast}
                />
              </Inert>
            </Animated.View>
          </View>

          <View {...pages.pageProps('takeaways')}>
            <View style={[styles.narrow, styles.page]}>
              <TakeawaysCard takeaways={(lesson ? lesson.keyTakeaways : card.takes) ?? []}>
                {lesson ? (
                  <NotesField key={lessonId} lesson={lesson} {...writing} />
                ) : (
                  <DemoNotesField {...writing} />
                )}
              </TakeawaysCard>
            </View>
          </View>
          {hasPoll && (
            <View {...pages.pageProps('poll')}>
              <View style={[styles.narrow, styles.page]}>
                {poll.results ? (
                  <PlayerPollCard
                    key={lessonId}
                    results={poll.results}
                    answeredOptionIndex={poll.answeredOptionIndex}
                    isSubmitting={poll.isSubmitting}
                    onSubmit={poll.submitAnswer}
                  />
                ) : (
                  <DemoPollCard poll={card.poll.opts.length ? card.poll : DEFAULT_PLAYER_POLL} />
                )}
              </View>
            </View>
          )}
          <View {...pages.pageProps('tail')}>
            <View style={[styles.narrow, styles.page, { paddingBottom: bottom + 28 }]}>
              {nextLesson && (
                <UpNextCard
                  countdown={countdown}
                  autoplay={isAutoplayOn}
                  title={nextLesson.title}
                  meta={upNextMeta(next)}
                  color={colorForPillarType(nextLesson.pillarType)}
                  imageUrls={present([nextLesson.thumbImageUrl, nextLesson.imageUrl])}
                  onPlayNow={goToNext}
                />
              )}
              {lesson?.rozadPostId && !collection?.authorId && (
                <RealDiscussionCard
                  key={lessonId}
                  postId={lesson.rozadPostId}
                  onOpenDiscussion={onOpenDiscussion}
                  onToast={onToast}
                  onRevealInput={pages.revealInput}
                />
              )}
              {!lesson && (
                <MockDiscussionCard
                  comments={card.cmts.length ? card.cmts : DEFAULT_PLAYER_COMMENTS}
                  onOpenDiscussion={onOpenDiscussion}
                  onRevealInput={pages.revealInput}
                />
              )}
            </View>
          </View>
        </ScrollView>
        {!isVideo && (
          <Animated.View style={[styles.edge, !pages.isScrolled && styles.hidden]}>
            <Gradient angle={180} colors={[topColor, `${topColor}00`]} style={[styles.narrow, styles.free]} />
          </Animated.View>
        )}
      </View>
      {isVideo && (
        <Animated.View
          style={[
            styles.floating,
            pages.isScrolled ? { backgroundColor: topColor } : !controls.isShown && styles.hidden,
          ]}
        >
          <Inert when={!controls.isShown && !pages.isScrolled}>{header}</Inert>
        </Animated.View>
      )}
    </View>
  );
}

const FADE = { transitionProperty: 'opacity', transitionDuration: 220 } as object;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flex: 1 },
  /** Cards fade away under the header instead of being cut off. */
  edge: { position: 'absolute', top: 0, left: 0, right: 0, height: 18, pointerEvents: 'none', ...FADE },
  narrow: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  panel: { paddingBottom: 12 },
  free: { flex: 1, pointerEvents: 'none' },
  fading: FADE,
  hidden: { opacity: 0 },
  chrome: { gap: 18, paddingHorizontal: 20 },
  page: { gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, ...FADE },
});
