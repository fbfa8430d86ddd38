import type { LearningPathSectionData } from '@/api/appData/types';
import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { clock } from '@/utils/clock';
import { counted } from '@/utils/counted';
import { addDaysToDate, parseDateToStringWithFormat } from '@/utils/dateFormat';

/** When the backend names no day, the next survey comes after a quarter. */
const QUARTER_DAYS = 91;
const DAY_SECONDS = 86_400;

const secondsTo = (target: number, now: number) => Math.trunc((target - now) / 1000);

/** Whether this lies in the future; a missing or unreadable time doesn't. */
export const isAhead = (target: number | string | null | undefined, now = clock.now()) =>
  !!target && secondsTo(new Date(target).getTime(), now) > 0;

/** "at 09:30 AM" within a day, else "in 3 days". */
export function getLearningPathTimeLeftText(target: number, now: number) {
  const days = secondsTo(target, now) / DAY_SECONDS;
  if (days < 1)
    return `at ${new Date(target).toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit' })}`;
  return `in ${counted(Math.round(days), 'day')}`;
}

type Path = LearningPath | RawLearningPath;

/** Where a path stands: what comes next for the current one, how an earlier one ended. */
export function getLearningPathProgressCardDateTexts(
  path: Path,
  reference: Pick<Path, 'id'>,
  itemData?: LearningPathSectionData,
) {
  if (reference.id !== path.id) {
    const { progress = 0, progressTotal, endDate } = path;
    return progressTotal === progress
      ? `Completed on ${parseDateToStringWithFormat(endDate ?? clock.now(), 'd MMM yyyy')}`
      : `${progressTotal - progress} collections to go!`;
  }
  // The section says it for the current path; the path itself may be older.
  const nextSurveyDate = itemData?.nextSurveyDate ?? path.nextSurveyDate;
  const nextSurveyId = itemData?.nextSurveyId ?? path.nextSurveyId;
  const nextSurveyType = itemData?.nextSurveyType ?? path.nextSurveyType;
  const now = clock.now();
  const next = new Date(nextSurveyDate || addDaysToDate(now, QUARTER_DAYS)).getTime();
  if (isAhead(next, now)) return `Next survey unlocks ${getLearningPathTimeLeftText(next, now)}`;
  return nextSurveyId && nextSurveyType ? 'New survey is available' : 'Next survey will be available soon';
}
