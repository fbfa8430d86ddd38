import { use } from 'react';
import { JournalingContext } from '@/contexts/JournalingContext';
import type { JournalLine } from './createDayEdits';

/** Shows a line of the day's journal everywhere, and writes it to that day. */
export function useSaveAnswer(date: Date) {
  const { updateJournalData, saveJournalingAnswers } = use(JournalingContext);
  return ({ questionKey, responseKey }: JournalLine, data: string) => {
    updateJournalData({ date, modifiedQuestionsAnswers: { [questionKey]: { [responseKey]: data } } });
    void saveJournalingAnswers({
      questionType: 'journal',
      questionKey,
      responseKey,
      data,
      date,
      comingFrom: 'journal',
    });
  };
}
