import { getJournalTabData } from '@/api/journal';
import type { JournalQuestion } from '@/api/journal/types';
import { getStartOfLocalDay, sameDayOfLastYear } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { createShared } from './createShared';

const journals = createShared<readonly JournalQuestion[], [Date]>({
  async read(_, date) {
    const day = await getJournalTabData.orError(sameDayOfLastYear(date).toISOString());
    return isProjectError(day) ? day : { data: day?.journalQuestions ?? [] };
  },
  isEmpty: () => false,
  freshFor: () => Infinity,
});

const keyOf = (date: Date) => String(getStartOfLocalDay(date));

/** The journal of the same date a year before. It is asked for together with a day, and once. */
export const dayOfLastYear = {
  load: (date: Date) => void journals.loadUnlessFresh(keyOf(date), date),
  useDay: (date: Date) => journals.useShared(keyOf(date), date),
};
