import { use } from 'react';
import { getPollResults } from '@/api/lessonPolls';
import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { isExpertFavorite } from '@/api/profile/expertFavorites';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';
import { expertLesson } from './expertLesson';
import { sessionItem } from './myList';

async function readLesson(lessonId: string) {
  const [lesson, poll] = await Promise.all([getLessonById.orError(lessonId), getPollResults(lessonId)]);
  return lesson && !isProjectError(lesson) && poll ? { ...lesson, poll } : lesson;
}

/** The member's favourite lessons, newest first, with their polls as they stand. */
export function useRealSessionFavorites() {
  const { id: profileId, lessonFavorites = [] } = use(ProfileContext).currentProfile ?? {};
  const lessonIds = lessonFavorites
    .map(({ linkedContentId }) => linkedContentId)
    .filter((id) => !isExpertFavorite(id));
  const key = lessonIds.length ? [profileId, ...lessonIds].join(',') : undefined;
  const { data, state, retry } = useLoad(key, async () => {
    const answers = await Promise.all(lessonIds.map(readLesson));
    const lessons = answers.filter((lesson): lesson is Lesson => !!lesson && !isProjectError(lesson));
    return lessons.length ? lessons : (answers.find(isProjectError) ?? lessons);
  });

  const held = useLastData(data, profileId);
  const lessons = new Map(held?.map((lesson) => [lesson.id, lesson]));
  const items = lessonFavorites.flatMap((favorite, order) => {
    const lesson = lessons.get(favorite.linkedContentId) ?? expertLesson(favorite.linkedContentId);
    return lesson ? [sessionItem(favorite, lesson, order)] : [];
  });
  const isMissing = key !== undefined && !held;
  return {
    items: items.reverse(),
    isLoading: isMissing && state === 'loading',
    hasFailed: isMissing && state === 'failed',
    retry,
  };
}
