/*
 * Joins the favourites of the profile with the lessons read for them into list items. A favourite
 * for which no lesson is found gets no row.
 */
import { use } from 'react';

import { getOwnLessons } from '@/api/lessons/ownLessons';
import { isExpertFavorite } from '@/api/profile/expertFavorites';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useRecords } from '@/hooks/useRecords';
import { expertLesson } from './expertLesson';
import { sessionItem } from './myList';

/** The member's favourite lessons, newest first. */
export function useRealSessionFavorites() {
  const { lessonFavorites = [] } = use(ProfileContext).currentProfile ?? {};
  // Ids of expert favourites are not requested here; their lessons come from expertLesson below.
  const { records: lessons, ...load } = useRecords(
    getOwnLessons,
    lessonFavorites.map(({ linkedContentId }) => linkedContentId).filter((id) => !isExpertFavorite(id)),
  );
  // The order handed to sessionItem is the place in the profile's list, counted before the
  // reversal.
  const items = lessonFavorites.flatMap((favorite, order) => {
    const lesson = lessons.get(favorite.linkedContentId) ?? expertLesson(favorite.linkedContentId);
    return lesson ? [sessionItem(favorite, lesson, order)] : [];
  });
  // Reverses in place, which is fine for the new array of flatMap but would disturb the profile if
  // done on lessonFavorites.
  return { ...load, items: items.reverse() };
}
