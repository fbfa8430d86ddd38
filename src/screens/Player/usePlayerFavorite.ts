/*
 * Tells whether a lesson is a favourite and offers one function that adds or removes it. The
 * direction comes from `isFavorite` as it was at the last render. Neither the change nor the
 * analytics event is waited for, so `toggle` returns at once and reports no failure.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { useFavorites } from '@/hooks/useFavorites';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

/** Whether the lesson is on the member's list, and the change. */
export function usePlayerFavorite(lesson: Lesson, group: ContentGroup) {
  const { addToFavorites, removeFromFavorites, isContentFavorite } = useFavorites();
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { sendEvent } = use(AnalyticsContext);
  const isFavorite = !!isContentFavorite(lesson.id);

  function toggle() {
    // Removing ends here: the event below is sent for additions only.
    if (isFavorite) return void removeFromFavorites(lesson.id);
    // The group is stored along with the lesson, so the entry keeps the collection it was saved
    // from.
    void addToFavorites({
      linkedContentId: lesson.id,
      linkedContentTitle: lesson.title,
      linkedGroupId: group.id,
    });
    void sendEvent(
      EVENTS.content_action({
        action: 'favorite',
        category: lesson.category,
        contentGroupId: group.id,
        contentGroupSubtype: group.subType,
        contentGroupTitle: group.title,
        contentGroupType: group.type,
        expertise: lesson.pillarExpertise,
        id: lesson.id,
        inALearningPath: contentGroupIsInAnyLearningPath(group),
        mediaType: lesson.mediaType ?? 'unknown',
        pillar: lesson.pillarType,
        title: lesson.title,
      }),
    );
    return undefined;
  }
  return { isFavorite, toggle };
}
