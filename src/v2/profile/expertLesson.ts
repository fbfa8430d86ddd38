import type { Lesson } from '@/api/lessons/types';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { expertFavoriteKey, readExpertFavorite } from '@/api/profile/expertFavorites';

/** A video that was saved in the onboarding, made a lesson from what its favourite's id holds. */
export function expertLesson(favoriteId: string): Lesson | undefined {
  const video = readExpertFavorite(favoriteId);
  if (!video) return undefined;
  const imageUrl = parseImageUrlFromImagePath(video.thumbnail);
  const unknown = new Date(0);
  return {
    id: expertFavoriteKey(video.key),
    favoriteId,
    title: video.title,
    totalLength: 0,
    createdAt: 0,
    updatedAt: 0,
    createdAtDate: unknown,
    updatedAtDate: unknown,
    publishedAtDate: unknown,
    imageUrl,
    thumbImageUrl: imageUrl,
    mediaType: 'video',
    isDailyLesson: false,
    contentUrl: parseImageUrlFromImagePath(video.videoUrl),
  };
}
