/*
 * Loads the past daily lessons and gives them out reduced to one a day. The first page answers the
 * load by itself; if more exist, the later pages are requested together and each adds its lessons
 * to the kept answer as it arrives. They may arrive in any order, because toHistory sorts the
 * whole list and drops doubles at each render.
 */
import { use } from 'react';

import { change } from '@/api/answers';
import { getPastDailyLessons } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { reader } from '@/api/reader';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { clock } from '@/utils/clock';
import { DAY_MS } from '@/utils/dateFormat';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { toHistory } from './dailyLessonHistory';

/**
 * Counted in lessons and taken as one a day: 62 + 8 × 128 = 1086 days.
 */
const FIRST_PAGE = 62;
const LATER_PAGE = 128;
const LATER_PAGES = 8;
const FRESH_MS = 600_000;

const NOTHING: readonly Lesson[] = [];

/** About three years. The last two months come first, the rest in pages that are read side by side. */
const getHistory = reader(
  '[ACTIVITY] The past sessions failed',
  undefined,
  async (receiveUrls: SignedUrlReceiver): Promise<readonly Lesson[] | ProjectError> => {
    const first = await getPastDailyLessons.orError({ size: FIRST_PAGE }, receiveUrls);
    if (isProjectError(first)) return first;
    const { initialCallAt = clock.now(), returnedLastPage } = first.pagination ?? {};
    const readPage = async (index: number) => {
      // The start is reckoned, not read from the page before, which is what lets the pages run
      // side by side: page 0 starts 62 days before the first call, page 1 190 days, page 7 958
      // days.
      const lastPublishedAt = initialCallAt - (FIRST_PAGE + LATER_PAGE * index) * DAY_MS;
      const { list } = await getPastDailyLessons(
        { size: LATER_PAGE, initialCallAt, lastPublishedAt },
        receiveUrls,
      );
      // Appends to what is held at that moment, so that pages ending one after another don't
      // overwrite each other.
      if (list.length) change(getHistory, [receiveUrls], (held) => [...held, ...list]);
    };
    // Not awaited, so the first page is returned without waiting for these.
    if (!returnedLastPage) Array.from({ length: LATER_PAGES }, (_, index) => void readPage(index));
    return first.list;
  },
  { keptFor: FRESH_MS, isWhole: (list) => list.length > 0, lastAs: 'past-sessions' },
);

/** The daily sessions of the past, by the day on which they came out. */
export function useDailyLessonHistory() {
  const { saveSignedUrls } = use(SignedUrlContext);
  const profileId = use(ProfileContext).currentProfile?.id;
  const { data = NOTHING, state, retry } = useLoad(profileId, getHistory, saveSignedUrls);
  useOnNewDay(retry);
  return {
    ...toHistory(data),
    isLoading: !!profileId && state === 'loading',
    hasError: state === 'failed',
    retry,
  };
}
