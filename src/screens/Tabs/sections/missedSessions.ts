import type { Lesson } from '@/api/lessons/types';
import type { Profile } from '@/api/profile/types';
import { clock } from '@/utils/clock';
import { addDaysToDate, getDifferenceInDays, getStartOfLocalDay } from '@/utils/dateFormat';

const MOST = 5;

type Heard = Pick<Profile, 'finishedLessons' | 'lessonPlaybackStates' | 'createdAtDate'>;

/** What the member has not even begun. Nobody misses a session of the days before they came. */
export function missedSessions(lessons: readonly Lesson[], profile: Heard | undefined) {
  if (!profile) return lessons;
  const { finishedLessons, lessonPlaybackStates = [], createdAtDate } = profile;
  const known = new Set([
    ...(finishedLessons ?? []),
    ...lessonPlaybackStates.map(({ linkedContentId }) => linkedContentId),
  ]);
  const joined = createdAtDate ? getStartOfLocalDay(createdAtDate) : 0;
  return lessons
    .filter(
      ({ id, publishedAtDate }) =>
        !known.has(id) && (!publishedAtDate || getStartOfLocalDay(publishedAtDate) >= joined),
    )
    .slice(0, MOST);
}

/** Counts whole days since then: what came out yesterday at noon is "Today" until noon. */
export function formatRelativeDate(date: Date) {
  const days = getDifferenceInDays(clock.now(), date);
  const passed = addDaysToDate(date, days).getTime() > clock.now() ? days - 1 : days;
  if (passed <= 0) return 'Today';
  return passed === 1 ? 'Yesterday' : `${passed} days ago`;
}
