import { getJournalTabData } from '@/api/journal';
import type { JournalQuestion } from '@/api/journal/types';
import { reader } from '@/api/reader';
import { getStartOfLocalDay, sameDayOfLastYear } from '@/utils/dateFormat';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { useLoad } from './useLoad';

const getAnswers = reader(
  '[JOURNAL] The day of last year failed',
  [],
  async (midnight: number): Promise<readonly JournalQuestion[] | ProjectError> => {
    const day = await getJournalTabData.orError(sameDayOfLastYear(new Date(midnight)).toISOString());
    return isProjectError(day) ? day : (day?.journalQuestions ?? []);
  },
  { keptFor: Infinity, isWhole: () => true },
);

/** The journal of the same date a year before. It is asked for together with a day, and once. */
export const dayOfLastYear = {
  load: (date: Date) => void getAnswers(getStartOfLocalDay(date)),
  useDay(date: Date) {
    const midnight = getStartOfLocalDay(date);
    return useLoad(midnight, getAnswers, midnight);
  },
};
