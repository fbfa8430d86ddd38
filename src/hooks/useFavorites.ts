import { use } from 'react';

import type { LessonFavorite } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ToastContext } from '@/contexts/ToastContext';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLessonScoring } from './useLessonScoring';

type NewFavorite = Pick<LessonFavorite, 'linkedContentId' | 'linkedContentTitle' | 'linkedGroupId'>;

const oncePerLesson = (favorites: readonly LessonFavorite[]) =>
  favorites.filter(
    ({ linkedContentId }, index) =>
      favorites.findIndex((other) => other.linkedContentId === linkedContentId) === index,
  );

/** The member's favourite lessons. A refused change is put back, and said, by the profile. */
export function useFavorites() {
  const { currentProfileRef, currentProfile, updateFavoritesList } = use(ProfileContext);
  const { showToast } = use(ToastContext);
  const { saveLessonActionScore } = useLessonScoring();

  async function change(favorites: readonly LessonFavorite[], message: string) {
    const error = await updateFavoritesList(oncePerLesson(favorites));
    if (!error) showToast(message);
    return !error;
  }

  return {
    async addToFavorites({ linkedContentId, linkedContentTitle, linkedGroupId }: NewFavorite) {
      // Read from the ref: a second tap may come before the screen is drawn with the first one's change.
      const favorites = currentProfileRef.current?.lessonFavorites;
      if (!favorites || favorites.some((favorite) => favorite.linkedContentId === linkedContentId)) return;
      if (!linkedContentTitle) {
        // An entry without a title would make the whole profile unreadable.
        showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
        return;
      }
      const now = clock.date();
      const favorite: LessonFavorite = {
        createdAtDate: now,
        updatedAtDate: now,
        linkedContentId,
        linkedContentType: 'lesson',
        linkedContentTitle,
        linkedGroupId,
      };
      if (await change([...favorites, favorite], 'Saved to your list'))
        void saveLessonActionScore({
          lessonId: linkedContentId,
          action: 'addFavorite',
          lessonTitle: linkedContentTitle,
        });
    },
    async removeFromFavorites(lessonId: string) {
      const favorites = currentProfileRef.current?.lessonFavorites;
      if (favorites)
        await change(
          favorites.filter(({ linkedContentId }) => linkedContentId !== lessonId),
          'Removed from your list',
        );
    },
    /** Null while there is no profile. */
    isContentFavorite: (lessonId: string) =>
      currentProfile?.lessonFavorites.some(({ linkedContentId }) => linkedContentId === lessonId) ?? null,
  };
}
