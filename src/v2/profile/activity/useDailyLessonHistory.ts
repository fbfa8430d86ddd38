import { use } from 'react';

import { getPastDailyLessons } from '@/api/lessons';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { createShared } from '@/hooks/createShared';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { toHistory, type DailyLessonHistory } from './dailyLessonHistory';

const FIRST_PAGE = 62;
const LATER_PAGE = 128;
const LATER_PAGES = 8;
const FRESH_MS = 600_000;

const NOTHING = toHistory([]);

/** About three years. The last two months come first, the rest in pages that are read side by side. */
const histories = createShared<DailyLessonHistory, [SignedUrlReceiver]>({
  async read(_, receiveUrls) {
    const first = await getPastDailyLessons.orError({ size: FIRST_PAGE }, receiveUrls);
    if (isProjectError(first)) return first;
    const { initialCallAt = clock.now(), returnedLastPage } = first.pagination ?? {};
    const pages = returnedLastPage ? [] : Array.from({ length: LATER_PAGES }, (__, index) => index);
    const later = pages.map(async (index) => {
      const lastPublishedAt = initialCallAt - (FIRST_PAGE + LATER_PAGE * index) * DAY_MS;
      const { list } = await getPastDailyLessons(
        { size: LATER_PAGE, initialCallAt, lastPublishedAt },
        receiveUrls,
      );
      return (held: DailyLessonHistory) => (list.length ? toHistory([...held.list, ...list]) : held);
    });
    return { data: toHistory(first.list), later };
  },
  isEmpty: ({ list }) => !list.length,
  freshFor: () => FRESH_MS,
});

/** The daily sessions of the past, by the day on which they came out. */
export function useDailyLessonHistory() {
  const { saveSignedUrls } = use(SignedUrlContext);
  const profileId = use(ProfileContext).currentProfile?.id;
  const { data = NOTHING, isLoading, hasFailed, retry } = histories.useShared(profileId, saveSignedUrls);
  return { ...data, isLoading, hasError: hasFailed, retry };
}
