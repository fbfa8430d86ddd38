import { use, useState, useSyncExternalStore } from 'react';

import { refresh } from '@/api/answers';
import { getReflectionReplyCount } from '@/api/journal';
import { markReflectionQuestionsAsSeen } from '@/api/journal/days';
import { journalDayId, journalRecord } from '@/api/journal/journalRecord';
import { betweenTexts, unsavedAnswers } from '@/api/journal/unsavedAnswers';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useStore } from '@/utils/createStore';
import type { ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { useToday } from './useToday';

/** The backend needs about this long until an answer counts towards the level. */
const COUNTED_AFTER_MS = 2000;

type Asked = { key: string; responseKey: string; savedAnswer?: string; isOfDay?: boolean };

/** What the member answered to a reflection, and the way to answer it. `date` is the day that gets the answer. */
export function useReflectionAnswer({ key, responseKey, savedAnswer, isOfDay }: Asked, date?: Date) {
  const memberId = use(ProfileContext).currentProfile?.id ?? '';
  const { saveJournalingAnswers } = use(JournalingContext);
  const today = useToday();
  const [current, setCurrent] = useState(today);
  const day = date ?? new Date(current);
  const line = { questionType: 'reflection', questionKey: key, responseKey };
  const place = { ...line, dayId: journalDayId(day) };
  const onDay = useStore(journalRecord.store, () => journalRecord.textOf(memberId, place));
  const latest = useStore(journalRecord.store, () => journalRecord.latestTo(memberId, key));

  const getTyped = () => unsavedAnswers.get(memberId, place)?.text;
  const typed = useSyncExternalStore(unsavedAnswers.subscribe, getTyped);
  // Whoever is writing at midnight stays on their day.
  if (current !== today && !typed?.trim()) setCurrent(today);
  /** What a new text takes the place of. An answer of another day stays there. */
  const getShown = () => getTyped() ?? onDay ?? (isOfDay ? savedAnswer : undefined) ?? '';

  return {
    answer: onDay ?? (isOfDay ? undefined : latest) ?? savedAnswer ?? '',
    /** What was typed here or on another screen, and isn't saved: it was not submitted yet, or refused. */
    typed,
    type: (text: string) =>
      unsavedAnswers.type(memberId, { ...place, text, between: betweenTexts(), isDraft: true }, getShown()),
    /** When it was refused this gives the error; the member has been told by then. */
    async submit(text: string): Promise<ProjectError | undefined> {
      const error = await saveJournalingAnswers({ ...line, data: text, shown: getShown(), date: day });
      if (error) return error;
      if (memberId) markReflectionQuestionsAsSeen(memberId, [key]);
      setTimeout(() => {
        requestLevelRefresh();
        refresh(getReflectionReplyCount, key);
      }, COUNTED_AFTER_MS);
      return undefined;
    },
  };
}
