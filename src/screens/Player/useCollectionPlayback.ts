import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useLoad } from '@/hooks/useLoad';
import type { PlayerParams } from '@/navigation/routes';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { isFinishedLesson } from '@/playback/isFinishedLesson';
import { markOpened } from '@/playback/openLesson';
import { findPastSession } from '@/playback/pastSession';
import { playEvent } from '@/playback/playEvent';
import { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';

const COUNTDOWN_S = 5;

type Input = {
  content: Lesson;
  contentGroup: ContentGroup;
  onPlayerDismiss?: () => void;
  playerType: 'audio' | 'video';
  navigation: Pick<StackNavigationProp<PlayerParams>, 'replace' | 'setParams'>;
};

type FindLesson = () => Promise<Lesson | undefined>;

/**
 * What comes before and after a lesson, and the ways there. After a lesson that stands alone comes the newest past
 * daily session. Give every lesson its own by `key`.
 */
export function useCollectionPlayback({
  content,
  contentGroup,
  onPlayerDismiss,
  playerType,
  navigation,
}: Input) {
  const profile = use(ProfileContext);
  const player = use(TrackPlayerContext);
  const { saveSignedUrls, fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { sendEvent } = use(AnalyticsContext);
  const { resolveContentUrl } = useLessonPlaybackResolver();
  const isAutoplayOn = useAutoplayEnabled();

  const { itemIds } = contentGroup;
  const index = itemIds.indexOf(content.id);
  const isInCollection = index >= 0 && itemIds.length > 1;
  const nextId = isInCollection ? itemIds[index + 1] : undefined;
  const isLast = isInCollection && !nextId;

  const readLesson = (id: string) => getLessonById(id, fetchAndUpdateSignedUrls);
  const findNext: FindLesson = async () => {
    if (nextId) return readLesson(nextId);
    const { playbackStatesObjectRef, currentProfileRef } = profile;
    const isHeard = (id: string) =>
      id === content.id ||
      isFinishedLesson(id, playbackStatesObjectRef.current, currentProfileRef.current?.finishedLessons);
    return findPastSession(isHeard, saveSignedUrls);
  };
  const next = useLoad(isLast ? undefined : content.id, findNext);
  const hasNext = !!nextId || (!isLast && (next.state === 'loading' || !!next.data));

  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  async function open(lesson: Lesson) {
    const isVideo = lesson.mediaType === 'video';
    const { contentUrl, isDownloaded } = await resolveContentUrl(
      lesson,
      contentGroup,
      isVideo ? 'video' : 'audio',
    );
    if (!contentUrl || !isHere.current) return !!contentUrl;
    const saved = markOpened(lesson, contentGroup, profile);
    const params = { content: { ...lesson, contentUrl }, contentGroup, onPlayerDismiss, isDownloaded };
    if (isVideo) {
      player.destroyPlayer();
      navigation.replace('VideoPlayer', {
        ...params,
        seekToPlaybackState: saved?.progress ? saved : undefined,
      });
    } else {
      await player.makeSurePlayerExists();
      const track = { lesson: params.content, collection: contentGroup, isDownloaded };
      if (!(await player.changeCurrentTrackAndPlay(track, saved))) return false;
      if (playerType === 'audio') navigation.setParams({ ...params, showDismissButton: false });
      else navigation.replace('AudioPlayer', params);
    }
    const inALearningPath = contentGroupIsInAnyLearningPath(contentGroup);
    void sendEvent(
      playEvent({
        lesson,
        collection: contentGroup,
        profile: profile.currentProfile,
        saved,
        inALearningPath,
      }),
    );
    return true;
  }

  const [move, setMove] = useState<{ find: FindLesson; hasFailed: boolean }>();
  const [countdown, setCountdown] = useState<number>();

  async function moveTo(find: FindLesson) {
    setCountdown(undefined);
    setMove({ find, hasFailed: false });
    let hasMoved = false;
    try {
      const lesson = await find();
      hasMoved = !!lesson && (await open(lesson));
    } catch (error) {
      log('[COLLECTION_PLAYBACK]', 'Error navigating to lesson:', error);
    }
    if (!hasMoved) setMove({ find, hasFailed: true });
  }

  const toNext: FindLesson = async () => next.data ?? findNext();

  const report = (action: string, nextLessonId?: string) =>
    void sendEvent(
      EVENTS.collection_autoplay({
        action,
        contentGroupId: contentGroup.id,
        contentGroupTitle: contentGroup.title,
        contentGroupType: contentGroup.type,
        currentLessonId: content.id,
        currentLessonTitle: content.title,
        nextLessonId,
        nextLessonTitle: next.data?.title,
      }),
    );

  const tick = useEffectEvent(() => {
    if (!countdown) return;
    if (countdown > 1) {
      setCountdown(countdown - 1);
      return;
    }
    report('autoplay', next.data?.id);
    void moveTo(toNext);
  });
  useEffect(() => {
    if (countdown === undefined) return undefined;
    const timer = setTimeout(() => tick(), 1000);
    return () => clearTimeout(timer);
  }, [countdown]);

  return {
    hasNext,
    hasPrevious: index > 0,
    countdown,
    nextTitle: next.data?.title,
    isMoving: !!move && !move.hasFailed,
    hasFailed: !!move?.hasFailed,
    playNext() {
      if (!hasNext) return;
      report('skip_next', nextId ?? next.data?.id);
      void moveTo(toNext);
    },
    playPrevious() {
      if (index <= 0) return;
      const previousId = itemIds[index - 1];
      report('skip_previous', previousId);
      void moveTo(() => readLesson(previousId));
    },
    playNow: () => void moveTo(toNext),
    retry: () => move && void moveTo(move.find),
    cancelCountdown() {
      report('autoplay_cancelled');
      setCountdown(undefined);
    },
    /** True when the countdown to the next lesson has begun; otherwise the screen goes on by itself. */
    async onPlaybackDidEnd() {
      if (countdown !== undefined || !isHere.current) return true;
      if (!hasNext || !isAutoplayOn || !(await toNext())) return false;
      if (isHere.current) setCountdown(COUNTDOWN_S);
      return true;
    },
  };
}

export type CollectionPlayback = ReturnType<typeof useCollectionPlayback>;
