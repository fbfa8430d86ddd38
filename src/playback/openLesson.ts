import type { ContentGroup } from '@/api/contentGroup/types';
import { recordDailySessionPlay } from '@/api/dailySessionPlays';
import type { Lesson, MediaType } from '@/api/lessons/types';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import { reportPlaybackFailure, type PlaybackFailure, type PlaybackFailureStage } from './playbackFailure';
import type { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** One start of one lesson. It fails at most once, and not after it was closed. */
export type Attempt = ReturnType<typeof createAttempt>;

export function createAttempt(lessonId: string, kind: MediaType, onFailed: () => void) {
  let isOpen = true;
  return {
    isOpen: () => isOpen,
    close: () => {
      isOpen = false;
    },
    fail: (stage: PlaybackFailureStage, details?: Partial<PlaybackFailure>) => {
      if (!isOpen) return;
      isOpen = false;
      reportPlaybackFailure(stage, { kind, lessonId, ...details });
      onFailed();
    },
  };
}

export type LessonOpener = Pick<
  ProfileContextValue,
  'currentProfile' | 'getPlaybackStateByContentId' | 'initializePlaybackState'
> &
  ReturnType<typeof useLessonPlaybackResolver>;

/**
 * Finds what a lesson plays within, from what address and from where on, and notes that it was opened. Gives
 * nothing once the attempt has failed or was closed.
 */
export async function openLesson(
  lesson: Lesson,
  kind: MediaType,
  givenCollection: ContentGroup | undefined,
  opener: LessonOpener,
  attempt: Attempt,
  onCollection: (collection: ContentGroup) => void,
) {
  opener.prefetchSignedUrl(lesson);
  const collection = await opener.resolveCollection(lesson, givenCollection);
  if (!collection) return attempt.fail('collection');
  if (!attempt.isOpen()) return undefined;
  onCollection(collection);
  const { contentUrl, isDownloaded } = await opener.resolveContentUrl(lesson, collection, kind);
  if (!contentUrl) return attempt.fail('url', { isDownloaded });
  if (!attempt.isOpen()) return undefined;

  // Read before the lesson counts as opened.
  const saved = opener.getPlaybackStateByContentId(lesson.id);
  opener.initializePlaybackState(lesson, collection);
  if (lesson.isDailyLesson)
    recordDailySessionPlay({ userId: opener.currentProfile?.id, lessonId: lesson.id });
  return { collection, contentUrl, isDownloaded, saved };
}

export const messageOf = (error: unknown) => (error as Error | undefined)?.message ?? String(error);
