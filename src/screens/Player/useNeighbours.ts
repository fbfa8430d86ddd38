import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { isFinishedLesson } from '@/playback/isFinishedLesson';
import { findPastSession } from '@/playback/pastSession';

export type FindLesson = () => Promise<Lesson | undefined>;

/**
 * The lessons before and after one in its collection. After a lesson that stands alone, and after a daily session,
 * comes the newest past daily session that was not heard yet.
 */
export function useNeighbours(lesson: Lesson, { itemIds, subType }: ContentGroup) {
  const { playbackStatesObjectRef, currentProfileRef } = use(ProfileContext);
  const { saveSignedUrls, fetchAndUpdateSignedUrls } = use(SignedUrlContext);

  const index = itemIds.indexOf(lesson.id);
  const isInCourse = index >= 0 && itemIds.length > 1 && subType !== 'dailyKelo';
  const nextId = isInCourse ? itemIds[index + 1] : undefined;
  const isLast = isInCourse && !nextId;
  const previousId = index > 0 ? itemIds[index - 1] : undefined;

  const read = (id: string) => getLessonById(id, fetchAndUpdateSignedUrls);
  const isHeard = (id: string) =>
    id === lesson.id ||
    isFinishedLesson(id, playbackStatesObjectRef.current, currentProfileRef.current?.finishedLessons);
  const findNext: FindLesson = async () => (nextId ? read(nextId) : findPastSession(isHeard, saveSignedUrls));
  const next = useLoad(isLast ? undefined : lesson.id, findNext);

  return {
    next: next.data,
    nextId: nextId ?? next.data?.id,
    /** Also true while the next lesson is still being looked for. */
    hasNext: !!nextId || (!isLast && (next.state === 'loading' || !!next.data)),
    toNext: async () => next.data ?? findNext(),
    previousId,
    toPrevious: async () => (previousId ? read(previousId) : undefined),
  };
}
