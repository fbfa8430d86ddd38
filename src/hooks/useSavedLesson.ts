import type { Lesson } from '@/api/lessons/types';
import { useFavorites } from './useFavorites';

/** Whether a lesson is on the member's list, and what changes it. */
export function useSavedLesson({ id: lessonId, title, favoriteId: id = lessonId }: Lesson) {
  const { isContentFavorite, addToFavorites, removeFromFavorites } = useFavorites();
  const isSaved = !!isContentFavorite(id);
  const save = () => void addToFavorites({ linkedContentId: id, linkedContentTitle: title });
  return { isSaved, save, toggle: () => (isSaved ? void removeFromFavorites(id) : save()) };
}
