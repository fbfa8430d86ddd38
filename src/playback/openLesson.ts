import type { ContentGroup } from '@/api/contentGroup/types';
import { recordDailySessionPlay } from '@/api/dailySessionPlays';
import type { Lesson, MediaType } from '@/api/lessons/types';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import { reportPlaybackFailure, type PlaybackFailure, type PlaybackFailureStage } from './playbackFailure';
import type { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** One start of one lesson. It fails at most once, and not after it was closed. */
export type Attempt = ReturnType<typeof createAttempt>;

export function createAttempt(
  lessonId: string,
  kind: MediaType,
  onFailed: (stage: PlaybackFailureStage) => void,
) {
  let isOpen = true;
  return {
    isOpen: () => isOpen,
    close: () => {
      isOpen = false;
    },
    fail: (stage: PlaybackFailureStage, details?: Partial<PlaybackFailure>): undefined => {
      if (!isOpen) return;
      isOpen = false;
      reportPlaybackFailure(stage, { kind, lessonId, ...details });
      onFailed(stage);
    },
  };
}

type Opened = Pick<
  ProfileContextValue,
  'currentProfile' | 'getPlaybackStateByContentId' | 'initializePlaybackState'
>;
export type LessonOpener = Opened & ReturnType<typeof useLessonPlaybackResolver>;

/** Notes that a lesson is being played, and gives how far the member was before. */
export function markOpened(lesson: Lesson, collection: ContentGroup, profile: Opened) {
  const saved = profile.getPlaybackStateByContentId(lesson.id);
  void profile.initializePlaybackState(lesson, collection);
  if (lesson.isDailyLesson)
    void recordDailySessionPlay({ userId: profile.currentProfile?.id, lessonId: lesson.id });
  return saved;
}

/** Finds what a lesson plays within and from what address. Gives nothing once the attempt has failed or was closed. */
export async function openLesson(
  lesson: Lesson,
  kind: MediaType,
  givenCollection: ContentGroup | undefined,
  opener: ReturnType<typeof useLessonPlaybackResolver>,
  attempt: Attempt,
  onCollection?: (collection: ContentGroup) => void,
) {
  // So that both travel side by side.
  if (!givenCollection) opener.prefetchSignedUrl(lesson);
  const collection = await opener.resolveCollection(lesson, givenCollection);
  if (!collection) return attempt.fail('collection');
  if (!attempt.isOpen()) return undefined;
  onCollection?.(collection);
  const { contentUrl, isDownloaded } = await opener.resolveContentUrl(lesson, collection, kind);
  if (!contentUrl) return attempt.fail('url', { isDownloaded });
  return attempt.isOpen() ? { collection, contentUrl, isDownloaded } : undefined;
}

export const messageOf = (error: unknown) => (error as Error | undefined)?.message ?? String(error);
