/*
 * Connects a video session to the contexts it reports to. The hook returns a function that binds
 * one lesson and its collection to a new session, so the session can report bare numbers and
 * failures. Places go to the profile, a finished lesson to the health store, and failures to
 * analytics and the failure report before the caller hears of them. A separate helper turns the
 * same opened lesson into the source for the view.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { HealthContext } from '@/contexts/HealthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import type { VideoFailure, VideoSource } from '@/device/video/types';
import { useStable } from '@/hooks/useStable';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { createVideoSession } from './createVideoSession';
import { reportPlaybackFailure, safeUrl } from './playbackFailure';

/**
 * `startAt` is in seconds, and both the source and the session are given it.
 */
type Opened = { lesson: Lesson; collection: ContentGroup; contentUrl: string; startAt: number };

/**
 * The source counts in milliseconds, so a start at 120 s becomes 120 000. An empty title or author
 * falls back to the application's name, while the large image is used only where the small one is
 * null or undefined.
 */
export const videoSourceOf = ({ lesson, collection, contentUrl, startAt }: Opened): VideoSource => ({
  uri: contentUrl,
  startPosition: startAt * 1000,
  metadata: {
    title: lesson.title || 'Kelo',
    artist: collection.authorInfo?.name || 'Kelo',
    description: collection.description,
    imageUri: lesson.thumbImageUrl ?? lesson.imageUrl,
  },
});

/**
 * What the session needs beyond the source. The source can be made from the first part alone.
 */
type Wanted = Opened & {
  isDownloaded: boolean;
  rates: readonly number[];
  /** Called after the failure was reported. */
  onFailed: (failure: VideoFailure) => void;
};

/** Makes the sessions of video lessons, which report to the member's profile, the health store and analytics. */
export function useVideoSessions() {
  const { updatePlaybackState } = use(ProfileContext);
  const { getContentGroupLearningPathIfExists } = use(TabsDataContext);
  const { saveDataToHealth } = use(HealthContext);
  const { sendEvent } = use(AnalyticsContext);

  // The learning path is looked up at each write, so a session that runs for long does not keep
  // the path from its beginning.
  const write = useStable((lesson: Lesson, position: number, duration: number, collection: ContentGroup) => {
    const path = getContentGroupLearningPathIfExists(collection);
    void updatePlaybackState(lesson, position, duration, collection, path);
  });
  const saveToHealth = useStable(({ id, title, totalLength }: Lesson) =>
    saveDataToHealth(id, title, totalLength),
  );
  const send = useStable(sendEvent);

  return ({ lesson, collection, contentUrl, isDownloaded, startAt, rates, onFailed }: Wanted) =>
    createVideoSession({
      lesson,
      collection,
      startAt,
      rates,
      // The session knows only position and duration; lesson and collection are fixed here for its
      // whole life.
      report: (position, duration) => write(lesson, position, duration, collection),
      saveToHealth: () => void saveToHealth(lesson),
      onFailed: (failure) => {
        // Both may be missing. Analytics gets fallback words in their place, while the failure
        // report further down gets them as they came.
        const { errorCode, errorString } = failure;
        void send(
          EVENTS.video_play_error({
            error: errorString || 'kelo_unknown_error',
            errorCode: errorCode || 'kelo_unknown_error_code',
            errorString,
            contentTitle: lesson.title ?? '',
            contentUrl: safeUrl(contentUrl) ?? '',
            isDownloaded,
          }),
        );
        reportPlaybackFailure('stream', {
          kind: 'video',
          lessonId: lesson.id,
          code: errorCode,
          message: errorString,
          isDownloaded,
          url: contentUrl,
        });
        onFailed(failure);
      },
    });
}
