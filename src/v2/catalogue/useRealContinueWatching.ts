import { use } from 'react';

import { getContinueWatching } from '@/api/catalogueStats';
import type { ContinueWatchingRequest } from '@/api/catalogueStats/types';
import { getLessonsByIds } from '@/api/lessons';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError } from '@/utils/errors';

/** The courses that the member began, each with the lesson to go on with. Read anew at each showing. */
export function useRealContinueWatching(request: ContinueWatchingRequest = {}) {
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { state, data, retry } = useLoad(JSON.stringify(request), async () => {
    const items = await getContinueWatching.orError(request);
    if (isProjectError(items)) return items;
    // The signed addresses are fetched as well, so that a lesson plays at once when it is pressed.
    const lessons = await getLessonsByIds(
      items.map(({ lessonId }) => lessonId),
      fetchAndUpdateSignedUrls,
    );
    return items.map((item) => ({ ...item, lesson: lessons.find(({ id }) => id === item.lessonId) }));
  });
  const entries = data ?? [];
  return {
    entries,
    isLoading: state === 'loading',
    hasRealData: entries.length > 0,
    hasFailed: state === 'failed',
    retry,
  };
}
