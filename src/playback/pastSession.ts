import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { clock } from '@/utils/clock';
import { checkIsSameDay } from '@/utils/dateFormat';
import { loadNextPage, pastDailyLessons } from './pastDailyLessons';

/** The newest daily session of an earlier day that the member hasn't heard yet. */
export async function findPastSession(
  isHeard: (lessonId: string) => boolean,
  receiveUrls: SignedUrlReceiver,
) {
  for (;;) {
    const { lessons, isDone } = pastDailyLessons();
    const found = lessons.find(
      ({ id, publishedAtDate }) => !checkIsSameDay(publishedAtDate, clock.now()) && !isHeard(id),
    );
    if (found || isDone || !(await loadNextPage(receiveUrls))) return found;
  }
}
