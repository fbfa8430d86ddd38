/*
 * Assembles the player screen for one lesson and owns the playback store its parts share. Either
 * `LessonAudio` or `LessonVideo` publishes into that store, and the transport row, seek bar,
 * lyrics and page logic are handed the store instead of positions as props. Drawing is staged by
 * nested `Later`s: the frame and the audio come first, then the main panel, then the pages with
 * takeaways, poll, next lesson and discussion. Parts keyed by `lesson.id` start afresh when the
 * lesson changes while the player stays open.
 */
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { parseLrc } from '@/api/lessons/lrc';
import type { Lesson } from '@/api/lessons/types';
import { ShellContext } from '@/contexts/ShellContext';
import { useSystemBack } from '@/device/back';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { useIsDrawn } from '@/hooks/useIsDrawn';
import { useLessonWords } from '@/hooks/useLessonWords';
import { useSavedLesson } from '@/hooks/useSavedLesson';
import { CANNOT_PLAY } from '@/playback/playbackFailure';
import { useStore } from '@/utils/createStore';
import { presentUrls } from '@/v2/lib/presentUrls';
import { colorForPillarType } from '@/v2/theme/pillarColors';
import { ActionRow } from './ActionRow';
import { Later } from './Later';
import { LessonAudio } from './LessonAudio';
import { LessonDownload } from './LessonDownload';
import { LessonReactions } from './LessonReactions';
import { LessonVideo } from './LessonVideo';
import { LyricsWindow } from './LyricsWindow';
import { NotesField } from './NotesField';
import { NowPanel } from './NowPanel';
import { createPlayback } from './playback';
import { PlayerFrame } from './PlayerFrame';
import { PlayerPage } from './PlayerPage';
import { PlayerPollCard } from './PlayerPollCard';
import { RealDiscussionCard } from './RealDiscussionCard';
import { SeekBar } from './SeekBar';
import { TakeawaysCard } from './TakeawaysCard';
import { TransportRow } from './TransportRow';
import type { PlayerScreenProps } from './types';
import { UpNextCard } from './UpNextCard';
import { upNextMeta } from './upNextMeta';
import { useLessonChanges } from './useLessonChanges';
import { usePlayerPages } from './usePlayerPages';
import { useSelfHidingControls } from './useSelfHidingControls';

/** The player of a lesson, heard or seen. */
export function LessonPlayer(props: PlayerScreenProps & { realLesson: Lesson }) {
  const { realLesson: lesson, playContext, onClose, onOpenDiscussion } = props;
  const { say } = use(ShellContext);
  // The function is passed, not called, so React uses it for the initial state only. The store
  // then stays the same object while the player is mounted, also when the lesson changes.
  const [playback] = useState(createPlayback);
  const [isScrubbing, setScrubbing] = useState(false);
  // Serves as the `key` of `LessonVideo`. A retry turns 0 into 1, so React drops the failed
  // component with all its state and mounts a new one.
  const [videoAttempt, setVideoAttempt] = useState(0);
  const saved = useSavedLesson(lesson);
  const words = useLessonWords(lesson);

  const isVideo = lesson.mediaType === 'video';
  const color = colorForPillarType(lesson.pillarType);
  // The collection the lesson was opened with, if there was one. It also decides about the
  // discussion at the end: a collection with an `authorId` leaves that card out, even if the
  // lesson has a post.
  const collection = playContext?.contentGroup;
  // If the lesson was opened without a collection, the playback itself looks for one.
  const playedWithin = useStore(playback, (state) => state.collection);

  // One result feeds both the transport row and the up-next card, so the two share the same next
  // lesson and the same countdown.
  const changes = useLessonChanges(playback, props);
  const { next, countdown } = changes;
  const { nextLesson } = next;
  // Reads the countdown store at the moment of closing, not while drawing, so a pause made just
  // before is still reported.
  const close = () => onClose({ autoplayPaused: countdown.store.get().userPaused });
  // `useIsDrawn` adds this handler after the shell's, so it is asked first. The shell would close the player as well,
  // but without telling whether autoplay is paused.
  useSystemBack(close, useIsDrawn());

  // Reduced to a boolean because the effect below depends on it: the message is said when the
  // status turns to `error`, and not again with every new position.
  const hasFailed = useStore(playback, ({ status }) => status === 'error');
  useEffect(() => {
    if (hasFailed) say(CANNOT_PLAY);
  }, [hasFailed, say]);

  const poll = useDailySessionPoll(lesson.id, lesson.rozadPostId);
  // False while there are no results and also for a poll without options. The page logic gets this
  // same value that decides below whether the poll page is drawn, so the two agree.
  const hasPoll = !!poll.results?.options.length;
  const pages = usePlayerPages({ playback, lesson, hasPoll, isScrubbing });
  // Runs for audio as well, since a hook can't be called conditionally; only a video hands the
  // result to `NowPanel`.
  const controls = useSelfHidingControls(playback, isVideo, lesson.id);

  // `LessonAudio` stands outside `Later`, so it mounts with the first render. `LessonVideo` is
  // keyed by attempt and not by lesson, so it stays mounted over a change of lesson. The download
  // button waits until a collection with an id is known, and its key joins both ids so that a
  // change of either one resets it.
  return (
    <PlayerFrame
      title={lesson.title}
      color={color}
      pages={pages}
      isSaved={saved.isSaved}
      onPressSave={saved.toggle}
      onBack={close}
      isVideo={isVideo}
      areControlsShown={controls.isShown}
    >
      {!isVideo && <LessonAudio lesson={lesson} collection={collection} playback={playback} />}
      <Later>
        <NowPanel
          pages={pages}
          videoControls={isVideo ? controls : undefined}
          buttons={
            <>
              <TransportRow playback={playback} isVideo={isVideo} changes={changes} />
              <SeekBar key={lesson.id} playback={playback} isVideo={isVideo} onScrubbing={setScrubbing} />
              <ActionRow playback={playback} title={lesson.title} isVideo={isVideo}>
                <LessonReactions key={lesson.id} lessonId={lesson.id} isVideo={isVideo} />
                {playedWithin?.id && (
                  <LessonDownload
                    key={`${playedWithin.id}/${lesson.id}`}
                    lesson={lesson}
                    collection={playedWithin}
                    isVideo={isVideo}
                  />
                )}
              </ActionRow>
            </>
          }
        >
          {isVideo ? (
            <>
              <LessonVideo
                key={videoAttempt}
                lesson={lesson}
                collection={collection}
                playback={playback}
                color={color}
                areControlsShown={controls.isShown}
                onToggleControls={controls.toggle}
                onRetry={() => setVideoAttempt(videoAttempt + 1)}
              />
              <View style={styles.free} />
            </>
          ) : (
            <LyricsWindow
              key={lesson.id}
              lines={parseLrc(words)}
              playback={playback}
              color={color}
              imageUrls={presentUrls(lesson.imageUrl, lesson.thumbImageUrl)}
            />
          )}
        </NowPanel>
        <Later>
          <PlayerPage {...pages.pageProps('takeaways')}>
            <TakeawaysCard takeaways={lesson.keyTakeaways ?? []}>
              <NotesField key={lesson.id} lesson={lesson} {...pages.writing} />
            </TakeawaysCard>
          </PlayerPage>
          {poll.results && hasPoll && (
            <PlayerPage {...pages.pageProps('poll')}>
              <PlayerPollCard
                key={lesson.id}
                results={poll.results}
                answeredOptionIndex={poll.answeredOptionIndex}
                isSubmitting={poll.isSubmitting}
                onSubmit={poll.submitAnswer}
              />
            </PlayerPage>
          )}
          <PlayerPage isLast {...pages.pageProps('tail')}>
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
            {lesson.rozadPostId && !collection?.authorId && (
              <RealDiscussionCard
                key={lesson.id}
                postId={lesson.rozadPostId}
                onOpenDiscussion={onOpenDiscussion}
                onRevealInput={pages.writing.onRevealInput}
              />
            )}
          </PlayerPage>
        </Later>
      </Later>
    </PlayerFrame>
  );
}

/**
 * Takes up the room in the panel that the absolutely placed video doesn't claim in the layout.
 * Without `pointerEvents: 'none'` it would catch the taps meant for the video's show and hide
 * area.
 */
const styles = StyleSheet.create({ free: { flex: 1, pointerEvents: 'none' } });
