import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson, MediaType } from '@/api/lessons/types';
import type { PlaybackFailureStage, StartedLesson, StartOutcome } from '@/contexts/TrackPlayerContext';
import { reportPlaybackFailure, type PlaybackFailure } from './playbackFailure';
import type { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

const LIMIT_MS = 20_000;

export const kindOf = ({ mediaType }: Lesson): MediaType => (mediaType === 'video' ? 'video' : 'audio');

/** One start of one lesson. It has one outcome, after twenty seconds at the latest. */
export type Attempt = ReturnType<typeof createAttempt>;

export function createAttempt(lesson: Lesson) {
  let isOpen = true;
  let settle: (outcome: StartOutcome) => void = () => {};
  const outcome = new Promise<StartOutcome>((resolve) => (settle = resolve));
  const limit = setTimeout(() => fail('timeout'), LIMIT_MS);

  function end(how: StartOutcome) {
    isOpen = false;
    clearTimeout(limit);
    settle(how);
  }

  function fail(failedAt: PlaybackFailureStage, details?: Partial<PlaybackFailure>): undefined {
    if (!isOpen) return;
    reportPlaybackFailure(failedAt, { kind: kindOf(lesson), lessonId: lesson.id, ...details });
    end({ failedAt });
  }

  return {
    outcome,
    isOpen: () => isOpen,
    succeed: (started: StartedLesson) => end({ started }),
    fail,
    /** Something else was asked for. */
    giveUp: () => end({}),
  };
}

/** Finds what a lesson plays within and from what address. Gives nothing once the attempt has ended. */
export async function openLesson(
  lesson: Lesson,
  given: ContentGroup | undefined,
  resolver: ReturnType<typeof useLessonPlaybackResolver>,
  attempt: Attempt,
  onCollection: (collection: ContentGroup) => void,
) {
  // Asks for the address now, so that it comes while the collection is being found.
  if (!given) resolver.prefetchSignedUrl(lesson);
  const collection = await resolver.resolveCollection(lesson, given);
  if (!collection) return attempt.fail('collection');
  if (!attempt.isOpen()) return undefined;
  onCollection(collection);
  const { contentUrl, isDownloaded } = await resolver.resolveContentUrl(lesson, collection, kindOf(lesson));
  if (!contentUrl) return attempt.fail('url', { isDownloaded });
  return attempt.isOpen() ? { lesson: { ...lesson, contentUrl }, collection, isDownloaded } : undefined;
}
