import type { LessonFavorite } from './types';

/**
 * Videos of the onboarding have no document: a member who saves one keeps all that is known of it in the favourite's
 * id, after its key.
 */
const PREFIX = 'onboarding_expert_';

export type SavedExpertVideo = {
  id: number;
  key: string;
  title: string;
  expertName: string;
  expertAvatar: string;
  thumbnail: string;
  videoUrl: string;
  views: number;
  relatedIntent: string;
};

/** Throws for texts with letters that `btoa` doesn't know. */
export const expertFavoriteId = ({
  id,
  key,
  title,
  expertName,
  expertAvatar,
  thumbnail,
  videoUrl,
  views,
  relatedIntent,
}: SavedExpertVideo) =>
  `${PREFIX}${key}_${btoa(
    JSON.stringify({ id, key, title, expertName, expertAvatar, thumbnail, videoUrl, views, relatedIntent }),
  )}`;

export const isExpertVideoSaved = (favorites: readonly LessonFavorite[] = [], key: string) =>
  favorites.some(({ linkedContentId }) => linkedContentId.startsWith(`${PREFIX}${key}`));

/** What a favourite holds, where it is one of these videos. Such an id never becomes part of a document's path. */
export function readExpertFavorite(id: string): SavedExpertVideo | undefined {
  if (!id.startsWith(PREFIX)) return undefined;
  try {
    return JSON.parse(atob(id.slice(id.lastIndexOf('_') + 1)));
  } catch {
    return undefined;
  }
}

export const isExpertFavorite = (id: string) => id.startsWith(PREFIX);

/** Short, and safe in a path. */
export const expertFavoriteKey = (key: string) => `${PREFIX}${key.replace(/\W/g, '')}`;
