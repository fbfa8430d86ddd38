import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { Gradient } from '@/device/gradient/Gradient';
import { Inert } from '@/device/inert/Inert';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { DEFAULT_PLAYER_COMMENTS, DEFAULT_PLAYER_POLL } from './demoContent';
import { MockDiscussionCard } from './MockDiscussionCard';
import { DemoNotesField, NotesField } from './NotesField';
import { NowPanel } from './NowPanel';
import { createPlayback } from './playback';
import { PlayerHeader } from './PlayerHeader';
import { DemoPollCard, PlayerPollCard } from './PlayerPollCard';
import { playerStyles } from './playerStyles';
import { presentUrls } from '@/v2/lib/presentUrls';
import { RealDiscussionCard } from './RealDiscussionCard';
import { TakeawaysCard } from './TakeawaysCard';
import { upNextMeta } from './upNextMeta';
import { UpNextCard } from './UpNextCard';
import { useLessonChanges } from './useLessonChanges';
import { usePlayerPages } from './usePlayerPages';
import { useSelfHidingControls } from './useSelfHidingControls';
import type { PlayerScreenProps } from './types';
import { colorForPillarType, pillarColors } from '@/v2/theme/pillarColors';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** So much of the next page can always be seen. */
const PEEK = 88;
/** Lower than this the controls have no room. */
const MIN_PANEL = 380;

/** The full player. With a lesson it plays; without one it shows the card alone. */
export default function PlayerScreen(props: PlayerScreenProps) {
  const { card, realLesson: lesson, playContext, onClose, onOpenDiscussion, onToast } = props;
  const { palette, scheme } = useV2Theme();
  const { bottom } = useSafeAreaInsets();
  const [playback] = useState(createPlayback);
  const [isScrubbing, setScrubbing] = useState(false);

  const lessonId = lesson?.id;
  const isVideo = lesson?.mediaType === 'video';
  const title = lesson?.title ?? card.title;
  const color = lesson ? colorForPillarType(lesson.pillarType) : card.color;
  const { c1, darkGradient } = pillarColors(color);
  const topColor = scheme === 'dark' ? darkGradient[0] : c1;
  const pageColor = scheme === 'dark' ? palette.playerCardBg : '#EEF4F9';
  const collection = playContext?.contentGroup;

  const changes = useLessonChanges(playback, props);
  const { next, countdown } = changes;
  const { nextLesson } = next;
  const close = () => onClose({ autoplayPaused: countdown.store.get().userPaused });
  // Asked before the shell, which also closes the player but knows nothing of the pause.
  useSystemBack(close, useIsDrawn());

  const hasFailed = useStore(playback, ({ status }) => status === 'error');
  const tellFailure = useStable(() => onToast?.("Couldn't play this lesson. Please try again."));
  useEffect(() => {
    if (hasFailed) tellFailure();
  }, [hasFailed, tellFailure]);

  const poll = useDailySessionPoll(lessonId, lesson?.rozadPostId);
  const hasPoll = !lesson || !!poll.results?.options.length;
  const pages = usePlayerPages({ playback, lesson, hasPoll, isScrubbing });
  const controls = useSelfHidingControls(playback, isVideo, lessonId);
  const writing = { onRevealInput: pages.revealInput, onFocusChange: pages.setWriting };

  const header = (
    <PlayerHeader
      title={title}
      color={color}
      lesson={lesson}
      isOverVideo={isVideo && !pages.isScrolled}
      onBack={close}
    />
  );
  const page = [playerStyles.narrow, styles.page];

  return (
    <View role="region" aria-label="Player" style={[styles.screen, { backgroundColor: pageColor }]}>
      <Gradient angle={180} colors={[topColor, pageColor]} style={StyleSheet.absoluteFill} />
      {!isVideo && <View style={playerStyles.narrow}>{header}</View>}
      <View style={styles.screen}>
        <ScrollView {...pages.columnProps}>
          <NowPanel
            card={card}
            lesson={lesson}
            collection={collection}
            title={title}
            color={color}
            pageColor={pageColor}
            height={Math.max(MIN_PANEL, pages.viewport - PEEK - bottom)}
            bottomInset={bottom}
            playback={playback}
            changes={changes}
            controls={controls}
            onScrubbing={setScrubbing}
            peek={pages.isScrolled ? undefined : PEEK}
            onToast={onToast}
          />
          <View {...pages.pageProps('takeaways')}>
            <View style={page}>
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
              <View style={page}>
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
            <View style={[page, { paddingBottom: bottom + 28 }]}>
              {nextLesson && (
                <UpNextCard
                  countdown={countdown}
                  autoplay={changes.isAutoplayOn}
                  title={nextLesson.title}
                  meta={upNextMeta(next)}
                  color={colorForPillarType(nextLesson.pillarType)}
                  imageUrls={presentUrls(nextLesson.thumbImageUrl, nextLesson.imageUrl)}
                  onPlayNow={changes.goToNext}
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
          <Animated.View style={[styles.edge, playerStyles.fading, !pages.isScrolled && playerStyles.hidden]}>
            <Gradient
              angle={180}
              colors={[topColor, `${topColor}00`]}
              style={[playerStyles.narrow, styles.screen]}
            />
          </Animated.View>
        )}
      </View>
      {isVideo && (
        <Animated.View
          style={[
            styles.floating,
            playerStyles.fading,
            pages.isScrolled ? { backgroundColor: topColor } : !controls.isShown && playerStyles.hidden,
          ]}
        >
          <Inert when={!controls.isShown && !pages.isScrolled}>{header}</Inert>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
  /** Cards fade away under the header instead of being cut off. */
  edge: { position: 'absolute', top: 0, left: 0, right: 0, height: 18, pointerEvents: 'none' },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
});
