import { getJournalTabData } from '@/api/journal';
import type { JournalTabData } from '@/api/journal/types';
import { reader } from '@/api/reader';
import { getStartOfLocalDay, sameDayOfLastYear } from '@/utils/dateFormat';
import type { ProjectError } from '@/utils/errors';
import { useLoad } from './useLoad';

const getDay = reader(
  '[JOURNAL] The day of last year failed',
  undefined,
  async (midnight: number): Promise<JournalTabData | undefined | ProjectError> =>
    getJournalTabData.orError(sameDayOfLastYear(new Date(midnight)).toISOString()),
  { keptFor: Infinity, isWhole: () => true },
);

/** The journal of the same date a year before. It is asked for together with a day, and once. */
export const dayOfLastYear = {
  load: (date: Date) => void getDay(getStartOfLocalDay(date)),
  useDay(date: Date) {
    const midnight = getStartOfLocalDay(date);
    return useLoad(midnight, getDay, midnight);
  },
};
