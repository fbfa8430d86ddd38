import { useState } from 'react';

import { buildMyList } from './myList';
import { useRealMyList } from './useRealMyList';
import { useRealSessionFavorites } from './useRealSessionFavorites';

/** All that the member keeps, as one list. Groups of a mentor of the directory count as experts. */
export function useMyList(mentorAuthorIds: readonly string[]) {
  const sessions = useRealSessionFavorites();
  const groups = useRealMyList();
  const sources = [sessions, groups];
  const isLoading = sources.some((source) => source.isLoading);
  // The list is shown once both sources are read. Otherwise rows would change their places while the member reads.
  const [isWhole, setWhole] = useState(!isLoading);
  if (!isWhole && !isLoading) setWhole(true);
  return {
    myList: isWhole ? buildMyList(sessions.items, groups.items, new Set(mentorAuthorIds)) : [],
    /** How far the reading of the list has come. */
    myListLoad: {
      isLoading,
      hasFailed: sources.some(({ hasFailed }) => hasFailed),
      retry: () => sources.filter(({ hasFailed }) => hasFailed).forEach(({ retry }) => retry()),
    },
    removeFromList: groups.removeFromList,
  };
}
