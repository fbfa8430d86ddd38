/*
 * Gives back a function that reports the opening and then goes to the form without waiting for the
 * report. The questions only serve to work out the reported progress; the form itself gets the
 * date and the question's key.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { JournalQuestion } from '@/api/journal/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { progressOf } from './answers';

/** Opens a day's form at one of its questions. */
export function useOpenForm(comingFrom: 'home' | 'journal') {
  const { sendEvent } = use(AnalyticsContext);
  const { navigate } = useNavigation();
  return (initialQuestionKey: string, date: Date, questions: readonly JournalQuestion[]) => {
    void sendEvent(EVENTS.form_action({ action: 'open', ...progressOf(questions) }));
    navigate('JournalForm', { date, initialQuestionKey, comingFrom });
  };
}
