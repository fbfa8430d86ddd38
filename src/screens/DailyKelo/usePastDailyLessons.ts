import { use } from 'react';

import { filterSameDayLessons } from '@/api/appData/dailyLessons';
import type { Lesson } from '@/api/lessons/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { usePages } from '@/hooks/usePages';
import { useToday } from '@/hooks/useToday';
import { loadNextPage, pastDailyLessons } from '@/playback/pastDailyLessons';
import { getProjectErrorForCode } from '@/utils/errors';

/** The daily sessions before today's, newest first. Those that the player has read already are there at once. */
export function usePastDailyLessons() {
  const { saveSignedUrls } = use(SignedUrlContext);

  async function readPage(from = 0) {
    const isShort = () => !pastDailyLessons().isDone && pastDailyLessons().lessons.length <= from;
    // At midnight `pastDailyLessons` starts again with an empty list: then all pages up to this one are read again.
    while (isShort())
      if (!(await loadNextPage(saveSignedUrls))) return getProjectErrorForCode('genericTryAgain');
    const { lessons, isDone } = pastDailyLessons();
    return {
      items: lessons.slice(from),
      next: isDone ? undefined : lessons.length,
    };
  }
  const { items, ...pages } = usePages<Lesson, number>('past', readPage, ({ id }) => id);
  return { ...pages, items: filterSameDayLessons(items, useToday()) };
}
