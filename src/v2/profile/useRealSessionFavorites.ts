import { use, useState } from 'react';

import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { isExpertFavorite } from '@/api/profile/expertFavorites';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';
import { expertLesson } from './expertLesson';
import { sessionItem } from './myList';

/** The member's favourite lessons, newest first. */
export function useRealSessionFavorites() {
  const { id: profileId, lessonFavorites = [] } = use(ProfileContext).currentProfile ?? {};
  const lessonIds = lessonFavorites
    .map(({ linkedContentId }) => linkedContentId)
    .filter((id) => !isExpertFavorite(id));
  const key = lessonIds.length ? [profileId, ...lessonIds].join(',') : undefined;
  // The list may be long, and one more bookmark asks for one more lesson.
  const [known] = useState(() => new Map<string, Lesson>());
  const { data, state, retry } = useLoad(key, async () => {
    const lessons = await getLessonsByIds.orError(lessonIds.filter((id) => !known.has(id)));
    if (isProjectError(lessons)) return lessons;
    for (const lesson of lessons) known.set(lesson.id, lesson);
    return lessonIds.flatMap((id) => known.get(id) ?? []);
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
    hasFailed: state === 'failed' && lessonIds.some((id) => !lessons.has(id)),
    retry,
  };
}
