import { buildMyList } from '@/v2/profile/myList';
import { useRealMyList } from '@/v2/profile/useRealMyList';
import { useRealSessionFavorites } from '@/v2/profile/useRealSessionFavorites';

/** All that the member keeps, as one list. Groups of a mentor of the directory count as experts. */
export function useMyList(mentorAuthorIds: readonly string[]) {
  const { items: sessions } = useRealSessionFavorites();
  const { items: groups, removeFromList } = useRealMyList();
  return { myList: buildMyList(sessions, groups, new Set(mentorAuthorIds)), removeFromList };
}
