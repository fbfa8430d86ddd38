import { use } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import type { JournalLine } from './createDayEdits';

/** Shows a line of the day's journal everywhere, and writes it to that day. */
export function useSaveAnswer(date: Date, comingFrom = 'journal') {
  const { updateJournalData, saveJournalingAnswers } = use(JournalingContext);
  return ({ questionKey, responseKey, questionType = 'journal' }: JournalLine, data: string) => {
    updateJournalData({ date, modifiedQuestionsAnswers: { [questionKey]: { [responseKey]: data } } });
    void saveJournalingAnswers({
      questionType,
      questionKey,
      responseKey,
      data,
      date,
      comingFrom,
    });
  };
}
