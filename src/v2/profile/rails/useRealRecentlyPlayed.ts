/*
 * Shows the played lessons through a window that grows from the start, and loads the records for
 * the ids inside it.
 */
import { use, useState } from 'react';

import { getOwnLessons } from '@/api/lessons/ownLessons';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useRecords } from '@/hooks/useRecords';
import { lessonEntry, playedLessons } from './lessonEntries';

/** What the member played last, a page at a time. */
export function useRealRecentlyPlayed(pageSize = 20) {
  const { playbackStates } = use(ProfileContext);
  const [count, setCount] = useState(pageSize);
  const played = playedLessons(playbackStates);
  const shown = played.slice(0, count);
  const { records: lessons, ...load } = useRecords(
    getOwnLessons,
    shown.map(({ linkedContentId }) => linkedContentId),
  );
  // `hasMore` counts states, not entries. A lesson without a record still takes a place, so a page
  // of 20 can show fewer.
  return {
    ...load,
    entries: shown.flatMap((each) => {
      const lesson = lessons.get(each.linkedContentId);
      return lesson ? [lessonEntry(lesson, each)] : [];
    }),
    hasMore: played.length > count,
    // Two calls before a render add two pages.
    loadMore: () => setCount((held) => held + pageSize),
  };
}
